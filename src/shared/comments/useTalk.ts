import { useState } from 'react';

import { CONST } from '@/base/CONST';
import { isOne, same, wholeNumber } from '@/base/text';
import { push } from '@/services/navigation';
import { gate, send } from '@/services/request';
import { sendSwitch } from '@/services/sendSwitch';
import { useBusy } from '@/services/useBusy';
import { useLatest } from '@/services/useLatest';
import { usePagedList } from '@/services/usePagedList';
import { useStable } from '@/services/useStable';
import { confirm } from '@/ui/confirm';
import { useReport } from './useReport';
import { changeComment, changeComments, changeReplies, nameOf, recordOf } from './talk';
import { useTalkBox } from './useTalkBox';

import type { PictureKind } from '@/base/mediaUrl';
import type { Id } from '@/services/routeTypes';
import type { CommentRecord, ReplyRecord } from './records';
import type { TalkChange, TalkSource, Target } from './talk';

/** What the viewer may do to what others say; the academy has the last word. */
export type TalkRights = {
  pin?: boolean;
  remove?: boolean;
  /** Both also for the comment above all its replies. */
  aboveReplies?: boolean;
  /** Every comment and reply, or only the replies shown below a comment. */
  hide?: 'all' | 'previews';
  /** The comments shown wait: they are let pass or refused, in place of everything else. */
  audit?: boolean;
};

/** How the rows look where a talk has a look of its own. */
type TalkLook = {
  /** The avatars' size, a design length, and how the image service prepares them. */
  avatar?: number;
  avatarKind?: PictureKind;
  /** The time stands beside the buttons, not below the name. */
  timeBeside?: boolean;
  /** Texts can be copied. */
  selectable?: boolean;
  /** A reply begins with the person whom it answers, and shows their picture. */
  repliedFirst?: boolean;
  /** The sheets lie over a video that plays on: it stays bright, and the box for a comment has 取消 beside 发布. */
  overVideo?: boolean;
};

export type TalkOptions = {
  source: TalkSource;
  /** What the talk is about. Another value starts anew. */
  of: unknown;
  /** Comments are not asked for yet. */
  paused?: boolean;
  /** Guests may read; whatever else they press leads to the login. False: only what they would write does. */
  gated?: boolean;
  /** By tab; all replies to one comment go by the first tab's. */
  rights?: (tab: number) => TalkRights;
  look?: TalkLook;
  /** Makes a picture of what somebody said. */
  onShare?: (to: Target) => void;
  /** A comment that was typed is still there when the box opens again. */
  keepsText?: boolean;
  /** A refusal is sent without asking for a reason. */
  refusesAtOnce?: boolean;
  /** Other lists of the host's that show the same comments follow by this. */
  onChange?: (change: TalkChange) => void;
  /** Somebody's comment has arrived, perhaps when the talk had been closed. */
  onCommented?: () => void;
  /** Something was pinned or hidden: the host's other lists have to be read anew. */
  onModerated?: () => void;
  /** So many comments and replies are left by then. */
  onCounted?: (comments: number) => void;
  /** All replies to this comment are open from the start. */
  opened?: CommentRecord;
  /** Hears every page, with what else the academy says in it. */
  onPage?(data: unknown, pageNo: number): void;
  /** Opens somebody's home page; without it `MainCenter`, above this screen. */
  onUser?: (customerId: Id) => void;
};

type Counts = Record<string, Id | undefined>;

/**
 * The comments under something, with their replies, and all that people do to them. Every list on
 * screen shows the same figures, because each change goes to all of them at once.
 */
export function useTalk(options: TalkOptions) {
  const { source, of, paused, gated = true } = options;
  const [tab, setTab] = useState(1);
  const [counts, setCounts, countsNow] = useLatest<Counts>({});
  const { box, text, closeBox, openBox, setText } = useTalkBox(options.keepsText ?? false);
  const [opened, setOpened] = useState(options.opened);
  const reporting = useReport();
  const [underWay, setUnderWay] = useState<unknown[]>([]);
  const once = useBusy((_, all) => setUnderWay(all));

  const firstPage = { pageNo: 1, pageSize: CONST.global.pagesize };
  const comments = usePagedList<CommentRecord>({
    url: source.comments(tab, firstPage)[0],
    params: page => source.comments(tab, page)[1],
    rows: (data: { comments?: CommentRecord[] }) => data.comments,
    of: [of, tab],
    paused,
    onPage: (data: { count?: Counts }, pageNo) => {
      if (pageNo === 1) setCounts(data.count ?? {});
      options.onPage?.(data, pageNo);
    },
  });
  const replies = usePagedList<ReplyRecord>({
    url: opened ? source.replies(opened, tab, firstPage)[0] : '',
    params: page => source.replies(opened!, tab, page)[1],
    rows: (data: { replies?: ReplyRecord[] }) => data.replies,
    of: opened?.id,
    paused: !opened,
    waitsWhenRefused: true,
  });
  // As the list has it now; a comment that has left the list stays open as it was.
  const open = opened && (comments.rows.find(comment => same(comment.id, opened.id)) ?? opened);

  // An answer may come when other comments are shown than at the press: it is for the lists as they are then.
  const { apply, reload, takeComment } = useStable({
    apply: (change: TalkChange) => {
      comments.change(rows => changeComments(rows, change));
      if (change.kind !== 'comment') {
        if (same(change.to.comment.id, opened?.id)) replies.change(rows => changeReplies(rows, change));
        setOpened(comment => (same(comment?.id, change.to.comment.id) ? changeComment(comment!, change) : comment));
      }
      options.onChange?.(change);
    },
    /** The rows stay in place meanwhile, for whoever goes on judging them. */
    reload: async () => {
      const before = countsNow();
      await Promise.all([comments.refresh({ keepsRows: true }), opened && replies.refresh({ keepsRows: true })]);
      const { comments_cn, replies_count } = countsNow();
      const hasCome = countsNow() !== before && comments_cn !== undefined;
      if (hasCome) options.onCounted?.(wholeNumber(comments_cn) + wholeNumber(replies_count));
    },
    takeComment: (added: CommentRecord | undefined, writtenIn: number) => {
      if (source.newOnTop && added && writtenIn === tab) return apply({ kind: 'comment', comment: added });
      if (added) options.onChange?.({ kind: 'comment', comment: added });
      // Emptied, so that whoever has scrolled far down finds the new comment.
      void comments.refresh();
    },
  });

  const allowed = (action: () => unknown) => (gated ? gate(action) : action());
  const moderate = (name: 'pin' | 'hide' | 'remove', to: Target, mayBe?: () => Promise<boolean>) =>
    allowed(() =>
      once(
        async () => {
          const call = source[name]?.(to);
          if (!call || (mayBe && !(await mayBe()))) return;
          const outcome = await sendSwitch(...call);
          if (outcome === 'refused') return;
          if (outcome === 'done') CONST.WToast('操作成功！');
          options.onModerated?.();
          await reload();
        },
        { of: name + nameOf(to) },
      ),
    );

  const like = (to: Target) =>
    allowed(() =>
      once(
        async () => {
          const liked = !isOne(recordOf(to).is_like);
          if (!(await send(...source.like(to, liked ? 1 : 2)))) return;
          CONST.WToast(liked ? '赞同成功！' : '取消赞同！');
          apply({ kind: 'like', to, liked });
        },
        { of: `like${nameOf(to)}` },
      ),
    );

  const comment = async () => {
    const agreed = await send<{ comment?: CommentRecord }>(...source.write(text));
    if (!agreed) return;
    CONST.WToast('评论成功！');
    options.onCommented?.();
    closeBox();
    takeComment(agreed.data?.comment, tab);
  };
  const answer = async (to: Target, onTop: boolean) => {
    const agreed = await send<Record<string, ReplyRecord>>(...source.answer(text, to));
    if (!agreed) return;
    CONST.WToast('回复成功！');
    closeBox();
    const reply = agreed.data?.[source.answerField ?? 'comment'];
    if (reply) apply({ kind: 'reply', to: onTop ? { comment: to.comment } : to, reply });
  };
  const auditOf = (to: Target) => `audit${nameOf(to)}`;
  const audit = (to: Target, status: 1 | 2, reason?: string) =>
    once(
      async () => {
        const call = source.audit?.(to, status, reason);
        const outcome = call ? await sendSwitch(...call) : 'refused';
        if (outcome === 'refused') return;
        if (outcome === 'done') {
          CONST.WToast('审核完成！');
          closeBox();
        }
        await reload();
      },
      { of: auditOf(to) },
    );

  /** Sends what stands in the open box. */
  const submit = () => {
    if (!box) return;
    if (box.kind === 'reason') return void audit(box.to, 2, text);
    const isAnswer = box.kind === 'answer';
    if (!text.trim()) return CONST.WToast(isAnswer ? '请输入回复内容！' : '请输入评论内容！');
    void once(() => (isAnswer ? answer(box.to, box.onTop) : comment()), { of: box });
  };

  const { look = {}, onShare } = options;
  return {
    look,
    rights: options.rights?.(tab) ?? {},
    sheetRights: options.rights?.(1) ?? {},
    share: onShare && ((to: Target) => allowed(() => onShare(to))),
    tab,
    setTab,
    counts,
    comments,
    reload,
    setText,
    /** The words of the open box are on their way. */
    isSending: !!box && underWay.includes(box.kind === 'reason' ? auditOf(box.to) : box),
    box,
    text,
    submit,
    closeBox,
    // Before a guest has written anything: the login takes it away.
    write: () => void gate(() => openBox({ kind: 'comment' })),
    /** `inSheet` is the place of the answered reply in the open sheet. */
    answer: (to: Target, inSheet?: number | 'head') =>
      void gate(() => openBox({ kind: 'answer', to, onTop: !!source.firstAnswerOnTop && inSheet === 0 })),
    like,
    pin: (to: Target) => moderate('pin', to),
    hide: (to: Target) => moderate('hide', to),
    remove: (to: Target) => moderate('remove', to, () => confirm('提示', '是否删除吗？')),
    pass: (to: Target) => allowed(() => audit(to, 1)),
    refuse: (to: Target) => allowed(() => (options.refusesAtOnce ? audit(to, 2, '') : openBox({ kind: 'reason', to }))),
    /** Nothing where reports have no place. */
    report: source.reportType
      ? (to: Target) => void gate(() => reporting.open(source.reportType!, recordOf(to).id))
      : undefined,
    reportsInSheet: source.reportsInSheet,
    reporting,
    openUser: (customerId: Id | undefined) => {
      if (!customerId) return;
      allowed(() =>
        options.onUser ? options.onUser(customerId) : push('MainCenter', { customerId, refresh: comments.refresh }),
      );
    },
    /** All replies to one comment, in a sheet of their own. */
    open,
    replies,
    openReplies: (record: CommentRecord) => allowed(() => setOpened(record)),
    closeReplies: () => setOpened(undefined),
  };
}

export type Talk = ReturnType<typeof useTalk>;
