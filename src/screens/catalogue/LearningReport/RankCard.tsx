/*
 * Shows the learner's place among the others over the last seven days. rankOf does the judging and
 * has three outcomes: nothing to tell, no study in these days, or a place with its figures. The
 * card follows them with no output at all, an encouraging note, or two boxes under a heading with
 * the change.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Card } from '@/ui/Card';
import { Heading } from '@/ui/Heading';
import { Text, Span } from '@/ui/Text';
import { rankOf, type ReportOverview } from './report';

/** How the last seven days compare with everybody else's. */
export function RankCard({ overview }: { overview: ReportOverview }) {
  const place = rankOf(overview);
  if (!place) return null;
  // 'none' is a non-empty string and so gets past the check above. It must be dealt with before
  // the figures are taken out of place, since a string has no rank, beaten or change.
  if (place === 'none') {
    return (
      <Card title="近7日学习表现" marked="under">
        <View style={styles.box}>
          <Text bold center>
            近7日还没有学习记录
          </Text>
          <Text look="note" center>
            今天学一节，就能重新进入学习排名
          </Text>
        </View>
      </Card>
    );
  }
  // change brings its own text, colour and ground, so whether it went up or down isn't decided
  // here.
  const { rank, beaten, change } = place;
  return (
    <Card>
      <View style={styles.head}>
        <Heading text="近7日学习表现" />
        <Text look="tiny" style={[styles.pill, { color: change.color, backgroundColor: change.ground }]}>
          {change.text}
        </Text>
      </View>
      <View style={styles.boxes}>
        <View style={[styles.box, styles.half]}>
          <Text look="small" center>
            第{' '}
            <Span bold style={[styles.figure, styles.rank]}>
              {rank}
            </Span>{' '}
            名
          </Text>
          <Text look="note" center>
            近7日学习
          </Text>
        </View>
        <View style={[styles.box, styles.half]}>
          <Text look="figure" center style={styles.beaten}>
            {beaten}
          </Text>
          <Text look="note" center>
            战胜学友
          </Text>
        </View>
      </View>
    </Card>
  );
}

/**
 * Two halves of 48% leave 4% between them. Their contents sit at the bottom, so the captions stay
 * level though the figures above differ in size.
 */
const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: scaleSize(16),
    marginBottom: scaleSize(20),
  },
  pill: {
    flexShrink: 1,
    paddingVertical: scaleSize(4),
    paddingHorizontal: scaleSize(18),
    borderRadius: corner.small,
    overflow: 'hidden',
  },
  boxes: { flexDirection: 'row', justifyContent: 'space-between' },
  box: { paddingVertical: scaleSize(24), borderRadius: corner.small, backgroundColor: colors.ground },
  half: { width: '48%', justifyContent: 'flex-end' },
  figure: { fontSize: scaleSize(44) },
  rank: { color: '#B27500' },
  beaten: { color: '#E75722' },
});
