import { Pressable, StyleSheet, View } from 'react-native';

import { colors, type ColorName } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { isOne, same } from '@/base/text';
import { navigate } from '@/services/navigation';
import { Asker } from '../parts/Asker';
import { QuestionLabels } from '../parts/QuestionLabels';
import { Card } from '@/ui/Card';
import { Icon, type IconName } from '@/ui/Icon';
import { Stars } from '@/ui/Stars';
import { Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';

export type AnsweredRow = {
  id: Id;
  head?: string;
  nickname?: string;
  add_time?: string;
  question?: string;
  labels?: string[];
  /** 1 for a spoken answer. */
  answer_type?: Id;
  answer?: string;
  answer_voices?: unknown[];
  answer_time?: string;
  /** How the learner rated the answer, and why. */
  stars?: Id;
  suggestion?: string;
  viewnums?: Id;
  commentnums?: Id;
  likenums?: Id;
};

/** Ratings as the staff read them, the best first. */
export const LEVELS: { stars: number; word: string; icon: IconName; color: ColorName }[] = [
  { stars: 5, word: '非常满意', icon: 'happy', color: 'amber' },
  { stars: 4, word: '满意', icon: 'happy-outline', color: 'amber' },
  { stars: 3, word: '一般', icon: 'remove-circle-outline', color: 'muted' },
  { stars: 2, word: '不满意', icon: 'sad-outline', color: 'orange' },
  { stars: 1, word: '极不满意', icon: 'sad', color: 'red' },
];

type Props = { row: AnsweredRow; onReason: () => void };

export function AnsweredCard({ row, onReason }: Props) {
  const handleDetail = () => navigate('QDetail', { id: row.id });
  const answer = isOne(row.answer_type) ? row.answer_voices?.length && '[语音文件]' : row.answer;
  return (
    <Card style={styles.card}>
      <Asker asker={row} time={row.add_time} />
      {row.question ? <Text onPress={handleDetail}>{row.question}</Text> : null}
      <QuestionLabels labels={row.labels} />
      {answer ? (
        <View style={styles.answer}>
          <Text look="note">回答时间：{row.answer_time}</Text>
          <Text look="small" lines={6} onPress={handleDetail}>
            {answer}
          </Text>
          {Number(row.stars) > 0 && <Rating row={row} onReason={onReason} />}
        </View>
      ) : null}
      <Text look="note">
        {row.viewnums || 0}阅读 {row.commentnums || 0}评论 {row.likenums || 0}赞同
      </Text>
    </Card>
  );
}

function Rating({ row: { stars, suggestion }, onReason }: Props) {
  const level = LEVELS.find(each => same(each.stars, stars));
  return (
    <View style={styles.rating}>
      {level && (
        <>
          <Icon name={level.icon} size={36} color={colors[level.color]} />
          <Text look="note" color="ink">
            {level.word}
          </Text>
        </>
      )}
      <Stars count={Number(stars)} size={24} />
      {suggestion ? (
        <Pressable style={styles.reason} onPress={onReason} hitSlop={10} accessibilityRole="button">
          <Text look="note" color="honey">
            查看原因
          </Text>
        </Pressable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: scaleSize(20) },
  answer: { gap: scaleSize(8), padding: scaleSize(20), borderRadius: corner.small, backgroundColor: colors.ground },
  rating: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(10) },
  reason: { marginLeft: 'auto' },
});
