/*
 * Builds the questions section of a week: the reader's own questions above, those of others as a
 * paged list, and a button with a sheet for asking a new one. One request feeds both groups: the
 * list hook keeps the rows, and the page callback picks out the own questions. After a question is
 * sent, both are read again.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { isRecord, rowsOf, same } from '@/base/text';
import { campApi } from '@/services/endpoints';
import { usePagedList } from '@/services/usePagedList';
import { useCommentBox } from '@/shared/comments/useCommentBox';
import { CampNoData } from '@/ui/CampNoData';
import { PullTheBox } from '@/ui/InputSheets';
import { SearchField } from '@/ui/SearchField';
import { Text } from '@/ui/Text';
import { FootButton } from '../../parts/FootButton';
import { QuestionCard, type Question } from './QuestionCard';

import type { Id } from '@/services/routeTypes';
import type { Section, Study } from './section';

/** 问题反馈: questions about the week, and the assistants' answers. */
export function useQuestions({ plan, isOpen }: Study): Section<Question> {
  // Kept with the id of its week, so that questions of the week before are not shown under a new
  // one while that is still loading.
  const [own, setOwn] = useState<{ of: Id; questions: Question[] }>();
  const { rows, view, update } = usePagedList<Question>({
    url: campApi.feedbacklist,
    params: page => ({ ...page, plan_id: plan.id }),
    of: plan.id,
    paused: !isOpen,
    // A missing my_feedback becomes an empty list, which is what lets the section say that there
    // are none; before the first answer it says nothing.
    onPage: data => {
      const { my_feedback } = data as { my_feedback?: Question[] };
      setOwn({ of: plan.id, questions: rowsOf(my_feedback).filter(question => isRecord(question)) });
    },
  });
  // The week's id is handed over when the box is opened and comes back as plan_id, so the question
  // belongs to the week it was begun in.
  const { open, box } = useCommentBox<Id>({
    write: (question, plan_id) => [campApi.addfeedback, { plan_id, question }],
    titleFor: () => '问题反馈',
    blank: '写下您的学习反馈！',
    thanks: '问题反馈提交成功！',
    onSent: () => void update(),
  });

  // The heading and search field for others' questions appear once there is at least one row.
  return {
    above: own && same(own.of, plan.id) && (
      <>
        <Text look="heading" style={styles.title}>
          我的提问
        </Text>
        {own.questions.map(question => (
          <QuestionCard key={question.id} item={question} />
        ))}
        {own.questions.length === 0 && <CampNoData emptymsg="暂无问题反馈" />}
        {rows.length > 0 && (
          <View style={styles.others}>
            <Text look="heading">学友的提问</Text>
            <SearchField hint="先搜搜看有没有你想问的问题" onSearch={Keyboard.dismiss} />
          </View>
        )}
      </>
    ),
    list: view,
    row: question => <QuestionCard item={question} />,
    below: <FootButton title="我要反馈问题" onPress={() => open(plan.id)} />,
    sheets: <PullTheBox {...box} placeholder="写下您的学习反馈..." btnTit="提交" />,
    reload: update,
  };
}

const styles = StyleSheet.create({
  title: { marginTop: scaleSize(28), marginHorizontal: margin },
  others: { gap: scaleSize(20), marginTop: scaleSize(40), marginHorizontal: margin },
});
