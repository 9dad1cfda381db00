import { StyleSheet, View } from 'react-native';

import { scaleSize } from '@/base/scale';
import { beginningOf, same, textOf } from '@/base/text';
import { BusyPressable } from '@/ui/BusyPressable';
import { Card } from '@/ui/Card';
import { SmallButton } from '@/ui/SmallButton';
import { Span, Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';

export type Kind = 'waiting' | 'answered' | 'refused' | 'draft' | 'collected';

export type MyQuestion = {
  askid: Id;
  type?: Id;
  question?: string;
  /** What a collected question says. */
  content?: string;
  add_time?: string;
  time?: string;
  isanswer?: Id;
  /** Why it was refused. */
  del_reason?: string;
  viewnums?: Id;
  commentnums?: Id;
  likenums?: Id;
  /** 1 while a long question is unfolded. */
  isshow?: 0 | 1;
};

const FOLD = 90;

type Props = {
  row: MyQuestion;
  kind: Kind;
  onFold: () => void;
  onDetail: () => void;
  /** Removes it from the collection or from the drafts. */
  onTakeOut: () => void;
};

/** A question in one of the learner's lists, with what can be done about it there. */
export const MyQuestionCard = ({ row, kind, onFold, onDetail, onTakeOut }: Props) => (
  <Card>
    <View style={styles.line}>
      <Text look="note" style={styles.grow}>
        {kind === 'collected' ? '收藏时间' : '提问时间'} {row.add_time || row.time}
      </Text>
      {(kind === 'collected' || kind === 'draft') && (
        <BusyPressable onPress={onTakeOut} hitSlop={12} accessibilityRole="button">
          <Text look="note" style={styles.link}>
            {kind === 'collected' ? '取消收藏' : '删除'}
          </Text>
        </BusyPressable>
      )}
    </View>
    {kind === 'collected' ? <Text>{row.content}</Text> : <Question row={row} kind={kind} onFold={onFold} />}
    {kind === 'refused' && row.del_reason ? (
      <Text look="small" color="honey">
        原因：{row.del_reason}
      </Text>
    ) : null}
    <View style={[styles.line, styles.foot]}>
      <Text look="note" style={styles.grow}>
        {row.viewnums || 0}阅读 {row.commentnums || 0}评论 {row.likenums || 0}赞同
      </Text>
      {kind !== 'waiting' && kind !== 'refused' && <SmallButton title="查看详情" onPress={onDetail} />}
    </View>
  </Card>
);

/** A long question shows its beginning; while it waits for its answer it can be unfolded. */
function Question({ row, kind, onFold }: Pick<Props, 'row' | 'kind' | 'onFold'>) {
  const { isanswer, isshow } = row;
  const question = textOf(row.question);
  if (question.length <= FOLD) return <Text>{question}</Text>;
  const unfolds = kind !== 'draft' && same(isanswer, 0);
  return (
    <Text>
      {isshow ? `${question} ` : `${beginningOf(question, FOLD)}${unfolds ? '' : '...'}`}
      {unfolds && (
        <Span color={isshow ? 'muted' : 'honey'} onPress={onFold} accessibilityRole="button">
          {isshow ? '收起' : '...展开'}
        </Span>
      )}
    </Text>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20), marginBottom: scaleSize(16) },
  grow: { flex: 1 },
  link: { textDecorationLine: 'underline' },
  foot: { marginTop: scaleSize(20), marginBottom: 0 },
});
