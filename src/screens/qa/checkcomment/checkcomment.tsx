/*
 * Shows what waits for an auditor in two tabs, questions and comments, and removes each row once
 * it is judged. One paged list serves both tabs; the tab decides its address, its parameters,
 * where the rows are found and how they are identified. The decisions are made by two hooks, which
 * call back with what was judged and supply the props of the sheets at the bottom. A question can
 * also be judged on its own page, which reports back through `refresh`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { askApi } from '@/services/endpoints';
import { navigate } from '@/services/navigation';
import { usePagedList } from '@/services/usePagedList';
import { cardPage } from '@/ui/Card';
import { PullTheBox } from '@/ui/InputSheets';
import { PagedList } from '@/ui/PagedList';
import { Screen } from '@/ui/Screen';
import { TabLine } from '@/ui/TabLine';
import { AssistantTransferSheet } from '../parts/AssistantTransferSheet';
import { useQuestionAudit } from '../parts/useQuestionAudit';
import { CommentCard, idOfComment, QuestionCard, type PendingComment, type PendingQuestion } from './PendingCards';
import { useCommentAudit } from './useCommentAudit';

/**
 * These are ids of tabs; neither is sent to the server.
 */
const QUESTIONS = 1;
const COMMENTS = 2;
const TABS = [
  { id: QUESTIONS, label: '提问' },
  { id: COMMENTS, label: '评论' },
];
/** The questions that wait for an auditor, among all lists of questions. */
const PENDING = 4;

/**
 * Has the fields of both kinds, so that one list can hold either. Which card fits is decided by
 * the tab, not by looking at the row.
 */
type Pending = PendingQuestion & PendingComment;
type Page = { list?: Pending[]; commentList?: Pending[] };

// What learners wrote and an auditor has yet to judge
export default function CheckComment() {
  const [type, setType] = useState(QUESTIONS);
  const asksQuestions = type === QUESTIONS;
  const list = usePagedList<Pending>({
    url: asksQuestions ? askApi.listAsk : askApi.pendingComments,
    // Only questions need a `type`, as their address serves other lists too; comments have an
    // address of their own.
    params: page => (asksQuestions ? { ...page, type: PENDING } : page),
    // The answers name their rows differently, `list` for questions and `commentList` for
    // comments.
    rows: (data: Page) => (asksQuestions ? data.list : data.commentList),
    of: type,
    idOf: asksQuestions ? undefined : idOfComment,
    waitsWhenRefused: true,
  });
  // Questions are removed by their plain id, since their list has no `idOf`.
  const questions = useQuestionAudit(id => list.remove(id));
  // Has to build the same key as the list's `idOf`. A comment of type 2 with id 8 is removed as
  // "2-8", which leaves "1-8" in place.
  const comments = useCommentAudit(comment => list.remove(idOfComment(comment)));

  // The page that opens gets a callback among its params and names the judged question by `askid`;
  // the row then leaves without the list being read again.
  const openQuestion = ({ id }: PendingQuestion) =>
    navigate('temaskd', { askid: id, refresh: ({ askid }) => list.remove(askid) });

  return (
    <Screen title="审核评论">
      <TabLine tabs={TABS} current={type} onChange={setType} onAgain={() => void list.refresh()} />
      <View style={styles.list}>
        <PagedList
          {...list.view}
          isshowempy
          emptymsg="暂无信息"
          contentStyle={[cardPage, styles.rows]}
          renderItemView={row =>
            asksQuestions ? (
              <QuestionCard
                row={row}
                onOpen={() => openQuestion(row)}
                onPass={() => questions.pass(row.id)}
                onRefuse={() => questions.transfer(row.id)}
              />
            ) : (
              <CommentCard
                row={row}
                onOpen={() => navigate('QDetail', { id: row.askid })}
                onPass={() => comments.pass(row)}
                onRefuse={() => comments.refuse(row)}
              />
            )
          }
        />
      </View>
      <AssistantTransferSheet {...questions.sheet} />
      <PullTheBox {...comments.sheet} />
    </Screen>
  );
}

/**
 * `rows` comes after `cardPage` in the list's content style, so its top padding wins over one set
 * there.
 */
const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: colors.ground },
  rows: { paddingTop: scaleSize(20) },
});
