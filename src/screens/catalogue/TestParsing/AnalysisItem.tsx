/*
 * Shows one question of a finished sheet with the given answer, in one of two forms: right, with a
 * bar for the points, or wrong, with the correct answer beneath. The academy's own verdict decides
 * between them; nothing is compared here.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { ConvertToChinaNum, isOne, wholeNumber } from '@/base/text';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Span, Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';

/**
 * Every field but question may steer or fill the result below, and all may be missing.
 */
export type AnalysisRow = {
  question?: string;
  /**
   * One means several choices; anything else, even a missing value, is labelled as single choice.
   */
  question_type?: Id;
  /** What was answered, and what is right, as the academy words it. */
  option?: string;
  correct_option?: string;
  /**
   * Only one counts as right, so a row without this field is shown as wrong.
   */
  is_correct?: Id;
  points?: Id;
};

/**
 * place counts from zero: 0 is shown as 01 and 9 as 10.
 */
type Props = { row: AnalysisRow; place: number };

/** A question of a sheet that was handed in, with its answer. */
export const AnalysisItem = ({ row, place }: Props) => (
  <View style={styles.item}>
    <Text look="heading">
      {String(place + 1).padStart(2, '0')} 第{ConvertToChinaNum(place + 1)}题
    </Text>
    <View style={styles.box}>
      <Text>
        {row.question}
        <Span whole>{isOne(row.question_type) ? '（多选）' : '（单选）'}</Span>
        <Span style={styles.worth}>分值20</Span>
      </Text>
      {isOne(row.is_correct) ? <Right row={row} /> : <Wrong row={row} />}
    </View>
  </View>
);

/**
 * Gets the whole row but uses only the answer and its points, since the right answer would repeat
 * what was given.
 */
const Right = ({ row: { option, points } }: { row: AnalysisRow }) => {
  // The bar's width in percent, kept within 0 and 100 so it can't leave its track: 20 points fill
  // a fifth, 120 the whole. The text beside it shows the points without this limit.
  const share = Math.min(Math.max(wholeNumber(points), 0), 100);
  return (
    <>
      <Text look="small">您的回答：{option}</Text>
      <View style={styles.result}>
        <View style={styles.track}>
          <View style={[styles.fill, { width: `${share}%` }]} />
        </View>
        <Text look="note">
          回答正确 <Span color="honey">+{wholeNumber(points)}分</Span>
        </Text>
      </View>
    </>
  );
};

/**
 * Points of the row are not read here; a wrong answer shows +0.
 */
const Wrong = ({ row: { option, correct_option } }: { row: AnalysisRow }) => (
  <>
    <View style={styles.result}>
      <Text look="small" style={styles.answer}>
        您的回答：{option}
      </Text>
      <View style={styles.verdict}>
        <Text look="note" color="red">
          错误
        </Text>
        <View style={styles.divider} />
        <Text look="note" color="honey">
          +0分
        </Text>
      </View>
    </View>
    <Text look="small">正确回答：{correct_option}</Text>
  </>
);

/**
 * The track may shrink and hides what overflows, so the text beside it keeps its room and the
 * filled part keeps the rounded ends.
 */
const styles = StyleSheet.create({
  item: { gap: scaleSize(16) },
  box: { gap: scaleSize(16), padding: scaleSize(24), borderRadius: corner.small, backgroundColor: colors.sand },
  worth: { fontSize: scaleSize(22), color: colors.muted },
  result: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: scaleSize(20) },
  track: {
    flexShrink: 1,
    width: scaleSize(348),
    height: scaleSize(20),
    borderRadius: corner.round,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  fill: { height: '100%', borderRadius: corner.round, backgroundColor: colors.brand },
  answer: { maxWidth: '70%' },
  verdict: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(12) },
  divider: { width: 1, height: scaleSize(24), backgroundColor: colors.faint },
});
