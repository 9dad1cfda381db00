import { useState } from 'react';

import { CONST } from '@/base/CONST';
import { same } from '@/base/text';
import { coreApi } from '@/services/endpoints';
import { send } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { useRecord } from '@/services/useRecord';
import { decisionText, sendDecision, type Decision, type Kind } from '../../parts/chapterComments';
import { canPostChapterComment, isCourseCommentAdmin, type CourseRecord } from '../records';
import { readThread, type Thread, type ThreadData } from './thread';

import type { Id } from '@/services/routeTypes';

/** All that is ever shown of a chapter's comments. */
const PAGE = { page: 1, page_size: 50 };

/** What learners say to each other about one chapter, and all that a viewer may do about it. */
export function useChapterComments(course: CourseRecord, chapterId: Id) {
  const about = { course_id: course.id, chapter_id: chapterId };
  const isAdmin = isCourseCommentAdmin(course);
  const { record, load, view } = useRecord<ThreadData, Thread>({
    url: isAdmin ? coreApi.courseChapterCommentAdminList : coreApi.courseChapterCommentList,
    params: { ...about, ...PAGE },
    read: readThread,
  });
  const [isLoading, setLoading] = useState(false);

  // A comment that was begun is still there when the panel opens again; a reply is not.
  const [comment, setComment] = useState('');
  const [isCommenting, setCommenting] = useState(false);
  const [reply, setReply] = useState<{ to: Id; text: string }>();
  const [isSending, setSending] = useState(false);
  const once = useBusy(setSending);

  const submitChapterComment = async () => {
    const content = comment.trim();
    if (!content) return CONST.WToast('请输入交流内容');
    const agreed = await send(coreApi.courseChapterCommentAdd, { ...about, content });
    if (!agreed) return;
    setComment('');
    setCommenting(false);
    finish(agreed);
  };
  const submitChapterCommentReply = async ({ to, text }: { to: Id; text: string }) => {
    const content = text.trim();
    if (!content) return CONST.WToast('请输入回复内容');
    const agreed = await send(coreApi.courseChapterCommentReply, { comment_id: to, content });
    if (!agreed) return;
    setReply(undefined);
    finish(agreed);
  };
  const finish = ({ message, msg }: { message?: string; msg?: string }) => {
    CONST.WToast(message || msg || '已提交，审核通过后展示');
    load();
  };

  return {
    thread: record,
    view,
    /** Whoever opens the panel waits for what is new. */
    isLoading,
    reload: async () => {
      setLoading(true);
      await load();
      setLoading(false);
    },
    isAdmin,
    canPost: canPostChapterComment(course),

    isWriting: isCommenting || !!reply,
    replyTo: reply?.to,
    text: reply ? reply.text : comment,
    setText: (text: string) => (reply ? setReply({ ...reply, text }) : setComment(text)),
    isSending,
    submit: () => once(() => (reply ? submitChapterCommentReply(reply) : submitChapterComment())),
    // What is on its way stays as it is until the answer is there: it may have to go out once more.
    write: () => {
      if (isSending) return;
      setCommenting(true);
      setReply(undefined);
    },
    /** Answers a comment; the one that is being answered no longer. */
    answer: (id: Id) => {
      if (isSending) return;
      setCommenting(false);
      setReply(same(reply?.to, id) ? undefined : { to: id, text: '' });
    },
    /** Puts the text field away. */
    stop: ({ discards = false } = {}) => {
      if (isSending) return;
      setCommenting(false);
      setReply(undefined);
      if (discards) setComment('');
    },
    decide: async (kind: Kind, id: Id, decision: Decision) => {
      if (!(await sendDecision(kind, id, decision))) return;
      CONST.WToast((kind === 'reply' ? '回复' : '') + decisionText(decision));
      load();
    },
  };
}

export type ChapterTalk = ReturnType<typeof useChapterComments>;
