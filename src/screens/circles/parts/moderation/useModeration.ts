import { useState } from 'react';

import { CONST } from '@/base/CONST';
import { isOne, same } from '@/base/text';
import { circleApi } from '@/services/endpoints';
import { push } from '@/services/navigation';
import { sendSwitch } from '@/services/sendSwitch';
import { useBusy } from '@/services/useBusy';
import { auditComment } from '@/shared/comments/postTalk';
import { circleStaff } from '@/shared/people/roles';
import { rowIdOf, type TopicRecord } from '@/shared/posts/post';
import { confirm } from '@/ui/confirm';

import type { PostChange } from '@/services/events';
import type { Id } from '@/services/routeTypes';

/** What can be done with a post from its sheet. */
export type Operation = 'edit' | 'delete' | 'top' | 'show';

const OPERATE = { show: 1, top: 2, delete: 4 } as const;

type Options = {
  /** The viewer's role in the circle on the screen. Without it each post brings the one in its own along. */
  user_type?: Id;
  /** Reads the posts anew, and ends when they are there. */
  reload: () => Promise<unknown>;
  /** Takes what became of an edited post. */
  refresh: (change: PostChange) => void;
  /** The sheet stays while the question before a deletion is answered, and after a no. */
  keepsSheet?: boolean;
};

/** A post or a comment that waits for the auditors, while they write why it is refused. */
type Refused = { entry: TopicRecord; isComment: boolean; isSending?: boolean };

/**
 * What authors, administrators and auditors do to posts. `on` goes to the rows, `Moderation` draws what
 * it opens. Everything is meant for the very post that was pressed, wherever its row stands by then.
 */
export function useModeration({ user_type, reload, refresh, keepsSheet = false }: Options) {
  const [currentItem, setCurrentItem] = useState<TopicRecord>();
  const [isAsking, setIsAsking] = useState(false);
  const [refused, setRefused] = useState<Refused>();
  const [reason, setReason] = useState('');
  const [topicinfo, setTopicinfo] = useState<TopicRecord>();

  const guard = useBusy();
  /** Until the list shows what was done to a post, a second press could only take that back. */
  const once = (post: TopicRecord, action: () => unknown) => guard(async () => action(), { of: String(rowIdOf(post)) });

  const roleFor = (post?: TopicRecord) => user_type ?? post?.user_type;
  // Another sheet may have been opened while the academy was answering.
  const closeSheetOf = (post: TopicRecord) => setCurrentItem(open => (same(open?.id, post.id) ? undefined : open));

  const operate = async (post: TopicRecord, operation: keyof typeof OPERATE) => {
    const outcome = await sendSwitch(circleApi.setTopic, { topicid: post.id, operate: OPERATE[operation] });
    if (outcome === 'refused') return;
    if (outcome === 'done') CONST.WToast('操作成功！');
    closeSheetOf(post);
    await reload();
  };
  const remove = (post: TopicRecord) =>
    once(post, async () => {
      setIsAsking(true);
      const isSure = await confirm('您删除的内容将无法恢复，您确认要删除吗？', '', '删除');
      setIsAsking(false);
      if (!keepsSheet) closeSheetOf(post);
      if (isSure) await operate(post, 'delete');
    });
  const edit = (post: TopicRecord) => {
    closeSheetOf(post);
    const isTeachers = circleStaff(roleFor(post)).teaches && isOne(post.is_self);
    if (isTeachers) push('tosay', { topicid: post.id, refresh });
    else push('topicnotes', { id: 0, is_note: 0, topicid: post.id, refresh });
  };

  // Another refusal may have been begun while the academy was answering.
  const changeRefusal = (entry: TopicRecord, change: (open: Refused) => Refused | undefined) =>
    setRefused(open => (open?.entry === entry ? change(open) : open));

  const judge = async ({ entry, isComment }: Refused, auditStatus: 1 | 2, why?: string) => {
    changeRefusal(entry, open => ({ ...open, isSending: true }));
    const outcome = isComment
      ? await sendSwitch(...auditComment(entry.id, auditStatus, why))
      : await sendSwitch(circleApi.auditTopic, { topicid: entry.id ?? entry.topicid, auditStatus, reason: why });
    changeRefusal(entry, open => (outcome === 'done' ? undefined : { ...open, isSending: false }));
    if (outcome === 'refused') return;
    if (outcome === 'done') CONST.WToast(isComment ? '审核完成！' : '审核成功！');
    await reload();
  };
  const audit = (isComment: boolean) => (entry: TopicRecord, verdict: 1 | 2) =>
    once(entry, () => {
      if (verdict === 1) return judge({ entry, isComment }, 1);
      setReason('');
      setRefused({ entry, isComment });
    });

  return {
    on: {
      handleMShow: (post: TopicRecord) => once(post, () => setCurrentItem(post)),
      handleDel: remove,
      /** 1 lets pass, 2 refuses. */
      handleAudit: audit(false),
      handleAuditComment: audit(true),
      handleShowDetail: (comment: TopicRecord) => setTopicinfo(comment.topic),
    },
    currentItem,
    user_type: roleFor(currentItem),
    handleTopicSetX: (operation: Operation) => {
      if (!currentItem) return;
      if (operation === 'edit') return edit(currentItem);
      if (operation === 'delete') return remove(currentItem);
      return once(currentItem, () => operate(currentItem, operation));
    },
    isRefusing: !!refused,
    isSendingReason: refused?.isSending,
    reason,
    setReason,
    refuse: () => {
      if (!refused) return;
      if (!refused.isComment && !reason.trim()) return CONST.WToast('请输入审核原因');
      void once(refused.entry, () => judge(refused, 2, reason));
    },
    closeReason: () => setRefused(undefined),
    hide: () => setCurrentItem(undefined),
    /** The post to which a waiting comment belongs. */
    topicinfo,
    hideTopic: () => setTopicinfo(undefined),
    /** Whether any of it is open; the whole post doesn't count. */
    isOpen: !!currentItem || isAsking || !!refused,
    close: () => {
      setCurrentItem(undefined);
      setRefused(undefined);
      setTopicinfo(undefined);
    },
  };
}
