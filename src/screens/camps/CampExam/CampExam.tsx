/*
 * Loads a paper and lets the learner answer it, save it as a draft or hand it in. readPaper turns
 * the reply into questions that carry their own answers, and these live in the record alone: a
 * card reports a change, change rewrites the record, and the cards are drawn from it again. Both
 * buttons go through press, which puts them under one guard, and both send through handIn, where
 * only is_draft tells them apart.
 */
import { useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { same } from '@/base/text';
import { campApi } from '@/services/endpoints';
import { emit } from '@/services/events';
import { push } from '@/services/navigation';
import { send } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { useRecord } from '@/services/useRecord';
import { useStable } from '@/services/useStable';
import { useUnsaved } from '@/services/unsaved';
import { ActionBar } from '@/ui/ActionBar';
import { cardPage } from '@/ui/Card';
import { confirm } from '@/ui/confirm';
import { Loaded } from '@/ui/Loaded';
import { MainButton } from '@/ui/MainButton';
import { useAsksToLeave } from '@/ui/useAsksToLeave';
import { NoticeLine } from '../parts/NoticeLine';
import { toastTime } from '../parts/toastTime';
import { answersOf, isAnswered, readPaper, type Paper, type Question } from './paper';
import { QuestionCard } from './QuestionCard';

import type { Id, ScreenProps } from '@/services/routeTypes';

const OPEN_QUESTIONS = '请完成答题后再提交答案！';

type Action = 'save' | 'submit';

/** An exam of a class. All its questions are on one page; what is answered can be kept for later, or handed in. */
export default function CampExam({ route, navigation }: ScreenProps<'CampExam'>) {
  const typeId = route.params.id;
  // Date.now is handed over uncalled, so React calls it on the first render only. costTime is
  // counted from there in seconds with fractions: 90500 ms are sent as 90.5.
  const [starttime] = useState(Date.now);
  const paper = useRecord<Parameters<typeof readPaper>[0], Paper>({
    url: campApi.questionList,
    params: { typeId },
    read: readPaper,
  });
  // Empty while the paper loads, but also when it holds no question of a known type, so save and
  // submit must both cope with an empty list.
  const questions = paper.record?.list ?? [];
  // Set only while a request runs. It shows one button as busy, disables the other and lets the
  // page rest.
  const [sending, setSending] = useState<Action>();
  // Covers an action from the press to its end, including the alert and the wait after the toast,
  // which sending does not.
  const once = useBusy();
  useAsksToLeave(!!sending);
  const [isUnsaved, setUnsaved] = useState(false);
  useUnsaved(isUnsaved);

  // next gets the question out of the list that paper.change passes in, so a card need not send
  // back a copy it drew earlier. The other questions stay the same objects.
  const { change } = useStable({
    change: (id: Id, next: (question: Question) => Question) => {
      setUnsaved(true);
      paper.change(({ list }) => ({ list: list.map(each => (same(each.id, id) ? next(each) : each)) }));
    },
  });

  const handIn = async (action: Action, answers: ReturnType<typeof answersOf>) => {
    setSending(action);
    const reply = await send<{ answerId?: Id }>(campApi.answer, {
      typeId,
      answers: JSON.stringify(answers),
      costTime: (Date.now() - starttime) / 1000,
      is_draft: action === 'save' ? 1 : 0,
    });
    // Cleared before the reply is looked at, so the buttons work again after a failure too.
    setSending(undefined);
    // After a failure the answers still count as unsaved.
    if (reply) setUnsaved(false);
    return reply;
  };

  const save = async () => {
    if (questions.length === 0) CONST.WToast('没有需要保存的内容！');
    else if (await handIn('save', answersOf(questions))) CONST.WToast('保存成功！');
  };

  const submit = async () => {
    // Each attempt sets every mark anew, so questions answered since the last one lose theirs. The
    // next line can go on using the questions of this render, because only error has changed.
    paper.change(({ list }) => ({ list: list.map(each => ({ ...each, error: !isAnswered(each) })) }));
    // every() is true for an empty list, so without the length check a paper with no questions
    // could be handed in.
    if (questions.length === 0 || !questions.every(isAnswered)) return CONST.WToast(OPEN_QUESTIONS);
    if (!(await confirm('提示', '是否确认提交考卷吗？'))) return;
    const reply = await handIn('submit', answersOf(questions));
    if (!reply) return;
    CONST.WToast('提交成功！');
    // Makes the exam list in CampIndex read itself again, so that it shows this exam as answered.
    emit('changeDom', '111');
    await toastTime();
    // Whoever has left meanwhile stays where they are.
    if (navigation.isFocused()) push('CampViewExam', { id: reply.data?.answerId ?? 0 });
  };

  const press = (action: () => Promise<unknown>) => {
    Keyboard.dismiss();
    once(action);
  };

  return (
    <View style={styles.screen}>
      <NoticeLine text="您好，请在退出页面前务必点击下方“保存草稿”按钮，否则您答案将不会被保存" />
      <Loaded {...paper.view}>
        <ScrollView
          contentContainerStyle={[cardPage, styles.page, sending && styles.resting]}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="interactive"
          automaticallyAdjustKeyboardInsets
        >
          {questions.map(question => (
            <QuestionCard key={question.number} question={question} onChange={change} />
          ))}
        </ScrollView>
      </Loaded>
      <ActionBar>
        <MainButton
          title="保存草稿"
          look="plain"
          busy={sending === 'save'}
          disabled={!paper.record || sending === 'submit'}
          onPress={() => press(save)}
          style={styles.button}
        />
        <MainButton
          title="提交"
          busy={sending === 'submit'}
          disabled={!paper.record || sending === 'save'}
          onPress={() => press(submit)}
          style={styles.button}
        />
      </ActionBar>
    </View>
  );
}

/**
 * resting also stops touches, so the answers on the page cannot be changed by hand while they are
 * being sent.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.ground },
  page: { paddingTop: scaleSize(24) },
  resting: { opacity: 0.6, pointerEvents: 'none' },
  button: { flex: 1 },
});
