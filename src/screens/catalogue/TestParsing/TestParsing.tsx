/*
 * Shows the score of one sheet above a list of its answers, which a switch narrows to the wrong
 * ones, and offers the next tests in a bar below. The chosen index decides which of two requests
 * runs and whose view fills the list, while the score comes from the result request throughout.
 * The bar waits for the sheet or for its failure, since the number of buttons depends on the
 * reply.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { LinearGradient } from 'expo-linear-gradient';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { isOne, rowsOf, wholeNumber } from '@/base/text';
import { coreApi } from '@/services/endpoints';
import { navigate, push } from '@/services/navigation';
import { useRecord } from '@/services/useRecord';
import { ActionBar } from '@/ui/ActionBar';
import { CampNoData } from '@/ui/CampNoData';
import { Card } from '@/ui/Card';
import { Image } from '@/ui/Image';
import { Loaded } from '@/ui/Loaded';
import { MainButton } from '@/ui/MainButton';
import { Span, Text } from '@/ui/Text';
import { useIsExamined } from '../parts/useIsExamined';
import { AnalysisItem, type AnalysisRow } from './AnalysisItem';

import type { Id, ScreenProps } from '@/services/routeTypes';

/**
 * Each field may be absent, and a number may come as a string, so figures are given a fallback or
 * made whole before they are shown.
 */
type ExamScore = { score?: Id; totalscore?: Id; num?: Id; total?: Id; hasAdvanced?: Id };
type ExamResult = { answer?: ExamScore; list?: AnalysisRow[]; banner?: string };

/** All questions, or those that were answered wrong. */
const TYPES = ['全部题目', '错题集'];

// One sheet of a self-test that was handed in: its score, and every answer
export default function TestParsing({ route }: ScreenProps<'TestParsing'>) {
  // `answerId` picks the sheet; `typeId` and `name` are also handed on to the tests and the
  // history.
  const { typeId, answerId, name } = route.params;
  // Index into TYPES: 0 reads from `result`, 1 from `errors`. The two `paused` conditions rely on
  // there being just these values; with a third label, index 2 would pause both requests.
  const [type, setType] = useState(0);
  const isExamined = useIsExamined();
  // Each is asked for anew when it is chosen.
  const result = useRecord({
    url: coreApi.examresult,
    params: { answerId },
    paused: type !== 0,
    // A reply whose `answer` is missing or has no fields counts as no record, even when it brings
    // a list. So whatever reads the record can rely on `answer` being there; the rest of the
    // reply, list and banner, is passed along unchanged.
    read: ({ answer = {}, ...rest }: ExamResult) => (Object.keys(answer).length ? { answer, ...rest } : undefined),
  });
  // Paused until the wrong answers are chosen, so opening a sheet asks for the result alone. There
  // is no `read` here: an empty list is a valid reply and leads to the empty notice, not to a
  // missing record.
  const errors = useRecord<{ list?: AnalysisRow[] }>({
    url: coreApi.errorQuestions,
    params: { answerId, typeId },
    paused: type !== 1,
  });
  // Without a record, as after a failed request, this is false and the bar holds two buttons
  // instead of three.
  const hasAdvanced = isOne(result.record?.answer.hasAdvanced);
  // Pushed, so that going back from the test returns to this sheet. The history link uses
  // `navigate` instead, which goes back to a history that is already open below.
  const test = (pattern: 0 | 1) => push('TestIndex', { typeId, pattern, name });
  // The outer `Loaded` follows the sheet and the inner one the chosen list, so waiting for the
  // wrong answers, or failing to get them, leaves score and switch in place. `place` is the index
  // within the list shown: a question that is second among all answers can be first among the
  // wrong ones.
  return (
    <View style={styles.screen}>
      <Loaded {...result.view}>
        {({ banner, answer }) => (
          <ScrollView contentContainerStyle={[styles.page, !banner && styles.withoutBanner]}>
            {banner ? <Image source={pictureUrl(banner)} style={styles.banner} contentFit="fill" /> : null}
            <ScoreCard
              answer={answer}
              onHistory={isExamined ? undefined : () => navigate('TestHistory', { typeId, name })}
            />
            <Card style={styles.analysis}>
              <LinearGradient colors={[colors.cream, colors.white]} style={styles.band} />
              <View style={styles.head}>
                <Text look="heading">答案解析</Text>
                <Switch type={type} onChange={setType} />
              </View>
              <Loaded {...(type ? errors : result).view}>
                {({ list }) =>
                  rowsOf(list).length > 0 ? (
                    rowsOf(list).map((row, place) => <AnalysisItem key={place} row={row} place={place} />)
                  ) : (
                    <CampNoData nodatastyle={styles.empty} />
                  )
                }
              </Loaded>
            </Card>
          </ScrollView>
        )}
      </Loaded>
      {/* What can be done next is known with the sheet: no button becomes another one. */}
      {(result.record || result.view.hasFailed) && (
        <ActionBar isNarrow={!hasAdvanced}>
          <MainButton title="再次测试" onPress={() => test(0)} style={styles.button} />
          {hasAdvanced && <MainButton title="进阶测试" look="plain" onPress={() => test(1)} style={styles.button} />}
          <MainButton title="他题测试" look="plain" onPress={() => navigate('Study')} style={styles.button} />
        </ActionBar>
      )}
    </View>
  );
}

/**
 * Leaving out `onHistory` is how the history link is hidden.
 */
type ScoreProps = { answer: ExamScore; onHistory?: () => void };

/**
 * Without `onHistory` the link's text is undefined too, so the text and what it does come and go
 * together. Score and total are cut to whole numbers, 86.5 of '100' being 86/100, while the counts
 * are shown as they came.
 */
const ScoreCard = ({ answer, onHistory }: ScoreProps) => (
  <Card title="成绩单" link={onHistory && '历史成绩'} onLink={onHistory}>
    <View style={styles.figures}>
      <Figure label="您的得分" value={wholeNumber(answer.score)} of={wholeNumber(answer.totalscore)} />
      <Figure label="答对提数" value={answer.num} of={answer.total} />
    </View>
  </Card>
);

/**
 * A count that is undefined reads 0, so an answer without `num` and `total` shows 0/0.
 */
const Figure = ({ label, value = 0, of = 0 }: { label: string; value?: Id; of?: Id }) => (
  <View style={styles.figure}>
    <Text look="small">{label}</Text>
    <Text look="small">
      <Span style={styles.value}>{value}</Span>/{of}
    </Text>
  </View>
);

/**
 * Keeps no state of its own: the index of the pressed label goes to the screen, which hands it
 * back as `type`. The chosen segment is disabled, so pressing it again changes nothing.
 */
const Switch = ({ type, onChange }: { type: number; onChange: (type: number) => void }) => (
  <View style={styles.switch} accessibilityRole="tablist">
    {TYPES.map((label, each) => (
      <Pressable
        key={label}
        style={[styles.segment, each === type && styles.current]}
        onPress={() => onChange(each)}
        disabled={each === type}
        accessibilityRole="tab"
        aria-selected={each === type}
      >
        <Text look="note" color={each === type ? 'ink' : 'muted'}>
          {label}
        </Text>
      </Pressable>
    ))}
  </View>
);

/**
 * `band` is taken out of the layout and drawn before the heading, so it lies behind it, and
 * `analysis` clips it at the card's edge. `withoutBanner` adds the space at the top that a banner
 * would otherwise fill. `button` gives two or three buttons equal shares of the bar.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.ground },
  page: { gap: scaleSize(24), paddingBottom: scaleSize(48) },
  withoutBanner: { paddingTop: scaleSize(24) },
  banner: { width: '100%', height: scaleSize(300), backgroundColor: colors.sand },
  figures: { flexDirection: 'row', gap: scaleSize(24) },
  figure: {
    flex: 1,
    height: scaleSize(152),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.small,
    backgroundColor: colors.sand,
  },
  value: { fontSize: scaleSize(40), fontWeight: 'bold', color: colors.honey },
  analysis: { gap: scaleSize(32), overflow: 'hidden' },
  band: { position: 'absolute', left: 0, right: 0, top: 0, height: scaleSize(122) },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  switch: {
    flexDirection: 'row',
    padding: scaleSize(4),
    borderRadius: corner.round,
    backgroundColor: colors.white,
  },
  segment: {
    width: scaleSize(140),
    height: scaleSize(52),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
  },
  current: { backgroundColor: colors.brand },
  empty: { height: scaleSize(600), justifyContent: 'center' },
  button: { flex: 1, paddingHorizontal: 0 },
});
