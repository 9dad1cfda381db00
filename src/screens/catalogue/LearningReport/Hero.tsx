/*
 * Draws the head of the report: a coloured band with the learner's picture, name and days of
 * study, and under it a row of figures. What it shows of the learner comes from one overview
 * through helper functions, so this component only lays out what they return. The one piece of
 * state is whether the picture failed to load.
 */
import { useState } from 'react';
import { Image as Shipped, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner, fitted, margin } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { STAGE_COLORS } from '@/shared/studyPath/palette';
import { Icon } from '@/ui/Icon';
import { Image } from '@/ui/Image';
import { Span, Text } from '@/ui/Text';
import { firstPresent } from '../parts/courseFigures';
import { getReportStats, learnerName, learnerPicture, type ReportOverview } from './report';

/** Who has learned, for how long and how much. */
export function Hero({ overview }: { overview: ReportOverview }) {
  // Set when the picture does not load; the leaf then takes its place for as long as this Hero
  // stays mounted.
  const [isBroken, setIsBroken] = useState(false);
  // May be empty, in which case no load is tried and the leaf shows at once.
  const picture = learnerPicture(overview);
  // Shipped is React Native's own Image, used for the leaf that comes with the app; the Image from
  // the ui folder shows the learner's picture. The explicit blanks around the number of days are
  // needed because JSX drops spaces at a line break. Each figure is keyed by its label, so labels
  // must differ.
  return (
    <View style={styles.card}>
      <View style={styles.band}>
        <View style={styles.learner}>
          <View style={styles.head}>
            {picture && !isBroken ? (
              <Image source={pictureUrl(picture)} style={styles.picture} onError={() => setIsBroken(true)} />
            ) : (
              <Shipped source={require('@/assets/images/leaf.png')} style={styles.leaf} />
            )}
          </View>
          <View style={styles.words}>
            <Text look="title" color="white" lines={1}>
              {learnerName(overview)}
            </Text>
            <Text look="note" color="white">
              您的每一步积累，都会让未来的
              <Span bold color="butter">
                自己更从容
              </Span>
              。
            </Text>
          </View>
        </View>
        <View style={styles.days}>
          <Text color="white" center>
            已坚持学习中医{' '}
            <Span bold color="brand" style={styles.number}>
              {firstPresent(overview, ['totalStudyDay'])}
            </Span>{' '}
            天
          </Text>
        </View>
      </View>
      <View style={styles.stats}>
        {getReportStats(overview).map(({ label, num, unit, icon, color }, i) => (
          <View key={label} style={[styles.stat, i > 0 && styles.next]}>
            <View style={styles.icon}>
              <Icon name={icon} size={36} color={color} />
            </View>
            <Text look="note" lines={1} style={styles.figure}>
              <Span bold style={{ color, fontSize: scaleSize(fitted(num, 34, 100)) }}>
                {num}
              </Span>
              {unit}
            </Text>
            <Text look="tiny">{label}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * The card's hidden overflow cuts the corners of the coloured band, and `head` does the same to
 * make the square picture round. A stat takes 25% of the width, so four fill the row and a fifth
 * would run past the edge.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: margin,
    borderRadius: corner.card,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  band: { padding: scaleSize(28), gap: scaleSize(24), backgroundColor: STAGE_COLORS.理 },
  learner: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20) },
  head: {
    width: scaleSize(72),
    height: scaleSize(72),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    overflow: 'hidden',
    backgroundColor: '#FFF9ED',
  },
  picture: { width: '100%', height: '100%' },
  leaf: { width: scaleSize(44), height: scaleSize(44) },
  words: { flex: 1 },
  days: { paddingVertical: scaleSize(12), borderRadius: corner.small, backgroundColor: 'rgba(255,255,255,0.12)' },
  number: { fontSize: scaleSize(44) },
  stats: { flexDirection: 'row', paddingVertical: scaleSize(28) },
  stat: { width: '25%', alignItems: 'center', gap: scaleSize(6), paddingHorizontal: scaleSize(8) },
  next: { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: colors.edge },
  // High enough for the largest number, so that a smaller one stands on the same line.
  figure: { lineHeight: scaleSize(46) },
  icon: {
    width: scaleSize(60),
    height: scaleSize(60),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.cream,
  },
});
