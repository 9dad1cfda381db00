import { useState } from 'react';

import { CONST } from '@/base/CONST';
import { stripWatermarkSuffix } from '@/base/mediaUrl';
import { same, wholeNumber } from '@/base/text';
import { useAppEvent, type PostChange } from '@/services/events';
import { push, replaceScreen } from '@/services/navigation';
import { gate } from '@/services/request';
import { useStable } from '@/services/useStable';
import { followText, subscribe } from '@/shared/people/follow';
import { collectPost, likePost, openLink } from './actions';
import { AUDIT, FOLLOWING, MINE } from './blocks';
import { changesTo, withLike } from './changes';
import { useCommentBox } from './comments/useCommentBox';
import { useModeration } from './moderation/useModeration';
import { openFile } from '@/shared/posts/PostFile';
import { commentFigure, isTeacher, isZero, postIdOf, rowIdOf, type TopicRecord } from './records';

import type { Change } from '@/services/records';
import type { Id } from '@/services/routeTypes';
import type { PostActions } from './SocialItem/actions';
import type { Feed } from './useFeed';

/** Figures of a feed's header that follow what happens to its posts. */
export type HeaderFigure = 'likenums' | 'teacherNum' | 'viewnums';

export type FeedOptions = {
  feed: Feed;
  /** The viewer's role in the circle, where the posts don't bring it along. */
  user_type?: Id;
  /** The viewer's picture, where it doesn't come with the answer to a like. */
  head?: string;
  /** Guests may not look at labels. */
  gatesLabels?: boolean;
  /** The screen with this key gives way to the page of whoever is pressed. */
  givesWay?: string;
  /** Where the viewer sees whole pictures, not those prepared for the rows. */
  zooms?: 'everywhere' | 'rows';
  /** The sheet of a post's operations stays while a deletion is confirmed. */
  keepsSheet?: boolean;
  /** The viewer has liked a post here, or taken that back. */
  onLike?: (by: 1 | -1) => void;
  /** Another screen tells of something that a header counts, or the viewer follows a teacher. */
  onCount?: (figure: HeaderFigure, by: 1 | -1) => void;
  /** Somebody asks for the talks about cases. */
  onCases?: () => void;
  handleShowManager?: () => void;
  handleTarget?: () => void;
};

/** Everything that people do to the posts of a feed, and what opens over it for that. */
export function useFeedActions(options: FeedOptions) {
  const { feed, user_type, zooms, givesWay, onCount } = options;
  const { list, choice, once } = feed;
  const isAudit = feed.shown.vtype === AUDIT;
  const [photos, setPhotos] = useState<{ urls: string[]; first: number }>();
  const [isAsking, setIsAsking] = useState(false);

  const patch = (post: TopicRecord, fields: Change<TopicRecord>) => list.patch(rowIdOf(post), fields);

  const applyChange = (change: PostChange) => {
    const { t, oper, topicid, type } = change;
    if (t) return options.onCases?.();
    if (oper === 'add' || !(Number(topicid) > 0)) return feed.reload();
    const changed = list.rows.find(post => same(isAudit ? post.topicid : post.id, topicid));
    if (type === 'view') onCount?.('viewnums', 1);
    if (type === 'link' || type === 'unlink') onCount?.('likenums', type === 'link' ? 1 : -1);
    if (!changed) return;
    const follows = type === 'subscribe' || type === 'unsubscribe';
    if (follows && isTeacher(changed)) onCount?.('teacherNum', type === 'subscribe' ? 1 : -1);
    patch(changed, post => {
      const changes = changesTo(post, change);
      return changes.photos ? { ...changes, photos: feed.toRow({ ...post, ...changes }).photos } : changes;
    });
  };
  // Screens that are opened from here call them later, when another tab may be shown.
  const { reload, handleBindData } = useStable({ reload: feed.reload, handleBindData: applyChange });
  useAppEvent('changeCkSocial', handleBindData);

  const moderation = useModeration({
    user_type,
    reload,
    refresh: handleBindData,
    once,
    keepsSheet: options.keepsSheet,
  });

  const follow = async (post: TopicRecord) => {
    const follows = isZero(post.subscribe);
    setIsAsking(!follows);
    const answer = await subscribe(post.cid!, follows);
    setIsAsking(false);
    if (!answer) return;
    // Who has to follow the official account first follows nobody yet.
    if (!follows || !answer.wx_official_ewm) {
      CONST.WToast(followText(follows));
      if (isTeacher(post)) onCount?.('teacherNum', follows ? 1 : -1);
      const subscribed = follows ? 1 : 0;
      list.change(all => all.map(each => (same(each.cid, post.cid) ? { ...each, subscribe: subscribed } : each)));
    }
    // Whoever has read on keeps the place: all that changes there has changed.
    if (choice.vtype === FOLLOWING || list.rows.length <= feed.pageSize) reload();
  };

  const like = async (post: TopicRecord) => {
    const answer = await likePost(post);
    if (!answer) return;
    const { liked, head } = answer;
    patch(post, now => ({ ...withLike(now, liked, options.head ?? head), showPopover: false }));
    options.onLike?.(liked ? 1 : -1);
  };

  const collect = async (post: TopicRecord) => {
    const collected = await collectPost(post);
    if (collected === undefined) return;
    patch(post, { is_collect: collected ? 1 : 0, showPopover: false });
    if (choice.vtype === MINE && choice.mytypetab === 2) reload();
  };

  const comments = useCommentBox({
    once,
    onSent: post =>
      patch(post, now => ({
        coment_count: commentFigure(now) + 1,
        commentnums: wholeNumber(now.commentnums) + 1,
      })),
  });

  const openLabel = (id: Id) => push('qlabelitem', { id });
  const view = (post: TopicRecord, first: number, whole: boolean) =>
    setPhotos({ urls: (post.photos ?? []).map(url => (whole ? stripWatermarkSuffix(url) : url)), first });

  const on: PostActions = {
    ...moderation.on,
    handlePerHome: customerId => {
      if (!customerId) return;
      const person = { customerId, refresh: reload };
      if (givesWay) replaceScreen(givesWay, 'MainCenter', person);
      else push('MainCenter', person);
    },
    handleMSubscribe: post => void once(() => follow(post)),
    handleCircleInfo: ({ tid }) => tid && push('topicitem', { id: tid }),
    handleSocialDetail: (id, name) => push('SocialDetail', { id, name }),
    handleShowManager: () => options.handleShowManager?.(),
    handleShowHide: post => patch(post, now => ({ isshow: !now.isshow })),
    handleFileUrl: ({ file }) => file && void openFile(file),
    handlePic: (post, photo) => view(post, photo, zooms !== undefined),
    handleLinkUrl: ({ link }) => link && void openLink(link),
    handleLabelItem2: id => (options.gatesLabels ? void gate(() => openLabel(id)) : openLabel(id)),
    handleAddLabel: post =>
      push('addlabel', {
        topicid: postIdOf(post, isAudit),
        label_list: post.label_list,
        refresh: handleBindData,
      }),
    handleInfoLink: post => void once(() => like(post)),
    handleInfoCollect: post => void once(() => collect(post)),
    handleComment: post => {
      patch(post, { showPopover: false });
      comments.open(post);
    },
    handleVisibleChange: post => patch(post, now => ({ showPopover: !now.showPopover })),
    handleTarget: () => options.handleTarget?.(),
  };

  return {
    on,
    /** The same from the sheet that shows a whole post. */
    onSheet: { ...on, handlePic: (post: TopicRecord, photo: number) => view(post, photo, zooms === 'everywhere') },
    moderation,
    handleBindData,
    commentBox: comments.box,
    photos,
    closePhotos: () => setPhotos(undefined),
    isOpen: comments.box.isShow || !!photos || isAsking || moderation.isOpen,
    closeAll: () => {
      comments.close();
      setPhotos(undefined);
      moderation.close();
    },
  };
}

export type FeedActions = ReturnType<typeof useFeedActions>;
