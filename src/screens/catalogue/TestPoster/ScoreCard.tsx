/*
 * Lays out the poster for a score without a certificate, as a view that `Poster` hands over for
 * capture. The ground and the QR code are marked as needed; the portrait is not, and has the
 * default avatar as its fallback. Name, subtitle and share are shortened by the helpers in
 * `poster`, so a missing share reads 0% and a long name cannot fill the sentence.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { wholeNumber } from '@/base/text';
import { settings } from '@/base/settings';
import { Poster, PosterPicture } from '@/shared/sharing/Poster';
import { Span, Text } from '@/ui/Text';
import { percentile, shortName, shortSubtitle, type PosterProps } from './poster';

/**
 * The path is joined without a slash, so `siteHost` has to end in one.
 */
const GROUND = `${settings.siteHost}static/images/questionnaire/bg00.jpg`;

/** For every score below a certificate's: what was reached, and how many it leaves behind. */
export const ScoreCard = ({ info, ewm, poster }: PosterProps) => {
  // Cut once and used twice, so the large figure and the sentence agree. 79.9 reads 79 and does
  // not look like the 80 that earns a certificate.
  const score = wholeNumber(info.score);
  return (
    <View style={styles.shadow}>
      <Poster of={poster} style={styles.card}>
        <PosterPicture source={GROUND} isNeeded style={StyleSheet.absoluteFill} resizeMode="stretch" />
        <PosterPicture
          source={info.head && pictureUrl(info.head)}
          fallback={pictureUrl(settings.defaultAvatar)}
          style={styles.head}
        />
        <Text center style={styles.score}>
          {score}
        </Text>
        <Text center style={styles.words}>
          {shortName(info.name)}在本节自测练习中获得{score}分当前分数超过了
          <Span style={styles.percent}>{percentile(info.percent)}</Span>的学员
        </Text>
        <View style={styles.panel}>
          <View style={styles.study}>
            <Text look="small">我正在学习{shortSubtitle(info.subtitle)}</Text>
            <Text look="tiny" style={styles.motto}>
              {'薪火相传 点亮中医 '}
            </Text>
          </View>
          <PosterPicture source={ewm} isNeeded style={styles.code} />
        </View>
      </Poster>
    </View>
  );
};

/**
 * Shared by the score and the share of learners, which are meant to stand out alike.
 */
const ORANGE = '#FF5400';

/**
 * The card has a fixed size and clips the stretched ground at its round corners. The portrait's
 * radius is half its width, which makes it a circle. `panel` is placed from the bottom edge, so it
 * stays put however many lines the sentence above takes.
 */
const styles = StyleSheet.create({
  shadow: { borderRadius: scaleSize(12), boxShadow: '0 6px 24px rgba(138, 90, 0, 0.18)' },
  card: {
    width: scaleSize(596),
    height: scaleSize(794),
    alignItems: 'center',
    paddingTop: scaleSize(145),
    borderRadius: scaleSize(12),
    overflow: 'hidden',
    backgroundColor: colors.cream,
  },
  head: { width: scaleSize(119), height: scaleSize(119), borderRadius: scaleSize(60) },
  // A phone without this font takes its own. The ground draws a ring around the portrait.
  score: {
    marginTop: scaleSize(20),
    fontSize: scaleSize(110),
    lineHeight: scaleSize(127),
    fontFamily: 'DINEngschriftStd',
    fontWeight: 'bold',
    color: ORANGE,
  },
  words: { width: scaleSize(442), fontSize: scaleSize(29), lineHeight: scaleSize(44), color: '#231D0F' },
  percent: { color: ORANGE },
  panel: {
    position: 'absolute',
    bottom: scaleSize(20),
    width: scaleSize(556),
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(16),
    padding: scaleSize(20),
    borderRadius: scaleSize(19),
    backgroundColor: '#F9C23A',
  },
  study: { flex: 1 },
  motto: { color: '#7F5F0F' },
  code: { width: scaleSize(103), height: scaleSize(103) },
});
