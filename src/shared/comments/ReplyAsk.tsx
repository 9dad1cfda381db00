import { useImperativeHandle, useRef, type Ref } from 'react';

import { askApi, mediaApi } from '@/services/endpoints';
import { ReplySheet } from './ReplySheet';
import { useReplies } from './useReplies';
import { isOne, same } from '@/base/text';

import type { Id } from '@/services/routeTypes';
import type { CommentRecord, ReplyRecord } from './records';

/** What the comment stands under: 1 a question, 2 a video, 3 a news article, 4 a case. */
const lists = {
  1: askApi.repliesList,
  2: mediaApi.replyList_video,
  3: mediaApi.replyList_news,
  4: askApi.askReplyList,
};

/** Places count from 0 as shown; -1 is the comment itself. */
type Place = number;

/** What the host may do to the open panel once the academy has agreed. Yields the ids on the way to the row. */
export type ReplyPanel = {
  handlepkdata: (commentIndex: Place, place: Place) => CommentRecord | ReplyRecord;
  handleReplyB: (places: [commentIndex: Place, place?: Place], reply: ReplyRecord) => Id[];
  handleLinkB: (commentIndex: Place, place: Place, operation: 1 | 2) => Id[];
  _onRefreshs: () => void;
};

type Props = {
  isShow: boolean;
  hide: () => void;
  com_type: keyof typeof lists;
  comment: CommentRecord;
  /** The host's current tab of comments. */
  comment_type?: Id;
  newsId?: Id;
  askid: Id;
  commentIndex: Place;
  /** 1 and 2 may pin replies, where `deltype` is 1. */
  user_type?: Id;
  deltype?: Id;
  onRef?: Ref<ReplyPanel>;
  handlePerHome: (userId: Id | undefined) => void;
  handleAddReply: (askid: Id, commentIndex: Place, place: Place, from: 'reply', kind: 1 | 2) => void;
  handleLink: (askid: Id, commentIndex: Place, place: Place, from: 'reply', kind: 2 | 3) => void;
  handleCTopicSet: (set: 'top', askid: Id, commentIndex: Place, place: Place, from: 'reply', kind: 2) => void;
};

/** All replies to one comment. The host writes for it, and tells it what became of that. */
export const ReplyAsk = (props: Props) => (props.isShow ? <OpenPanel key={props.comment.id} {...props} /> : null);

function OpenPanel(props: Props) {
  const { comment, com_type, comment_type, askid, commentIndex } = props;
  const replies = useReplies({
    url: lists[com_type],
    params: page => ({
      ...page,
      commentid: comment.id,
      newsId: com_type === 3 ? props.newsId : '',
      comment_type,
    }),
  });
  const { rows, insert, like, reload } = replies;

  // The host hands a place back when the academy has answered; other rows may stand there by then.
  const pressed = useRef<ReplyRecord[]>(undefined);
  const rowAt = (place: Place = -1): ReplyRecord | undefined => {
    const row = (pressed.current ?? rows)[place];
    return rows.find(each => same(each.id, row?.id)) ?? row;
  };

  useImperativeHandle(props.onRef, () => ({
    handlepkdata: (_, place) => rowAt(place) ?? comment,
    handleReplyB: ([, place = 0], reply) => {
      const answered = place > 0 ? rowAt(place) : undefined;
      insert(reply, answered?.id);
      return answered ? [comment.id, answered.id] : [comment.id];
    },
    handleLinkB: (_, place, operation) => {
      const row = rowAt(place);
      if (!row) return [comment.id];
      like(row.id, operation === 1);
      return [comment.id, row.id];
    },
    _onRefreshs: () => void reload(),
  }));

  const placeOf = (row: ReplyRecord): Place => {
    pressed.current = rows;
    return rows.findIndex(each => same(each.id, row.id));
  };
  const mayPin = ['1', '2'].includes(String(props.user_type)) && isOne(props.deltype);

  return (
    <ReplySheet
      comment={comment}
      replies={replies}
      onClose={props.hide}
      onUser={props.handlePerHome}
      onReply={row => props.handleAddReply(askid, commentIndex, row ? placeOf(row) : -1, 'reply', row ? 2 : 1)}
      onLike={row => props.handleLink(askid, commentIndex, row ? placeOf(row) : -1, 'reply', row ? 3 : 2)}
      onPin={mayPin ? row => props.handleCTopicSet('top', askid, commentIndex, placeOf(row), 'reply', 2) : undefined}
    />
  );
}
