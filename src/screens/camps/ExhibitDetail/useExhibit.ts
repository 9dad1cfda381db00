import { useState } from 'react';

import { CONST } from '@/base/CONST';
import { isOne, isRecord } from '@/base/text';
import { campApi } from '@/services/endpoints';
import { emit, type ExhibitChange } from '@/services/events';
import { sendSwitch } from '@/services/sendSwitch';
import { useBusy } from '@/services/useBusy';
import { usePagedList } from '@/services/usePagedList';
import { useRecord } from '@/services/useRecord';
import { useCommentBox } from '@/shared/comments/useCommentBox';
import { like } from '../parts/like';
import { readComment, type Comment } from './ExhibitComment';

import type { Id } from '@/services/routeTypes';
import type { Exhibit } from '../parts/exhibit';

type Reply = { info?: Exhibit; is_admin?: Id };
type Counts = { jx_num?: Id; my_num?: Id; yc_num?: Id };

/** The comments that everybody sees, and the reader's own. */
export const FEATURED = 0;
export const MINE = 1;

/** What can be done to a comment by who may: a second time takes it back. */
export const PIN = 2;
export const HIDE = 1;

/** The class below shows its lists anew, where the exhibit may stand far down. */
function tell(change?: ExhibitChange) {
  if (change) emit('changeExhibit', change);
  emit('changeDom', '111');
}

/** An exhibit and its comments, and what is done about them. */
export function useExhibit(id: Id) {
  const exhibit = useRecord<Reply, { info: Exhibit; administers: boolean }>({
    url: campApi.displayInfo,
    params: { id },
    read: ({ info, is_admin }) => (isRecord(info) ? { info, administers: isOne(is_admin) } : undefined),
    onLoad: loaded => tell(loaded.info),
  });
  const { info, administers = false } = exhibit.record ?? {};

  const [tab, setTab] = useState(FEATURED);
  const [sent, setSent] = useState(0);
  const [counts, setCounts] = useState<Counts>({});
  const comments = usePagedList<Comment>({
    url: campApi.commentList,
    params: page => ({ newsId: id, ...page, comment_type: tab + 1 }),
    // Whoever has written finds their comment at the top of a list that begins anew.
    of: [tab, sent],
    rows: data => (data as { comments?: Comment[] }).comments,
    toRow: readComment,
    onPage: data => setCounts((data as { count?: Counts }).count ?? {}),
  });

  // Whoever has scrolled to the comments stays there.
  const reload = () => comments.refresh({ keepsRows: true });

  const once = useBusy();
  const likeExhibit = () =>
    once(
      async () => {
        const change = info && (await like(campApi.gainedlike, info, { type: 0 }));
        if (!change) return;
        exhibit.change(now => ({ info: change(now.info) }));
        tell(change(info));
      },
      { of: 'exhibit' },
    );
  const likeComment = (comment: Comment) =>
    once(
      async () => {
        const change = await like(campApi.gainedlike, comment, { type: 1 });
        if (!change) return;
        comments.patch(comment.id, change);
        tell();
      },
      { of: `like ${comment.id}` },
    );

  const { open, box } = useCommentBox<Comment | undefined>({
    write: (content, comment) => [campApi.comment, { newsid: id, content, type: 1, commentid: comment?.id }],
    titleFor: comment => (comment ? `给"${comment.nickname}"回复` : '评论'),
    keepsText: true,
    onSent: () => {
      tell({ oper: 'comment', id });
      setTab(MINE);
      setSent(now => now + 1);
    },
  });

  /** `onDone` hears that it is done, or may be: the list tells. */
  const moderate = (comment: Comment, operate: typeof PIN | typeof HIDE, onDone: () => void) =>
    once(
      async () => {
        const fields = { commentid: comment.id, operate, auditStatus: operate === HIDE ? 2 : undefined };
        const outcome = await sendSwitch(campApi.setComment, fields);
        if (outcome === 'refused') return;
        if (outcome === 'done') CONST.WToast('操作成功！');
        onDone();
        await reload();
      },
      { of: `${operate} ${comment.id}` },
    );

  return {
    info,
    administers,
    view: exhibit.view,
    comments,
    reload,
    counts,
    tab,
    setTab,
    likeExhibit,
    likeComment,
    write: open,
    box,
    moderate,
  };
}
