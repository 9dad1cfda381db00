import { useState } from 'react';

import { isOne, same } from '@/base/text';
import { getItem } from '@/platform/storage';
import { emit, useAppEvent, type PostChange } from '@/services/events';
import { push, replaceScreen } from '@/services/navigation';
import { gate } from '@/services/request';
import { isWebTarget, openTarget } from '@/services/targets';
import { useBusy } from '@/services/useBusy';
import { useStable } from '@/services/useStable';
import { postTalk } from '@/shared/comments/postTalk';
import { useCommentBox } from '@/shared/comments/useCommentBox';
import { collectPost, followAuthor, likePost } from '@/shared/posts/actions';
import { afterChange } from '@/shared/posts/changes';
import { photosOf, usualPhotos, type PhotoKind } from '@/shared/posts/photos';
import { isTeacher, postIdOf, rowIdOf, type LinkOfPost, type TopicRecord } from '@/shared/posts/post';
import { openFile } from '@/shared/posts/PostFile';
import { useModeration } from '../moderation/useModeration';
import { AUDIT, FOLLOWING, MINE } from './lists';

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
  /** A figure of the header follows what happens to a post, here or on another screen. */
  onCount?: (figure: HeaderFigure, by: 1 | -1) => void;
  /** Somebody asks for the talks about cases. */
  onCases?: () => void;
  handleShowManager?: () => void;
  handleTarget?: () => void;
};

/** Opens the page in the browser, which is for people with a WeChat identity, or the screen that a post's card names. */
async function openLink({ url = '' }: LinkOfPost): Promise<void> {
  if (isWebTarget(url) && !(await getItem('userOpenid'))) return;
  await openTarget(url);
}

/** Everything that people do to the posts of a feed, and what opens over it for that. */
export function useFeedActions(options: FeedOptions) {
  const { feed, user_type, zooms, givesWay, onCount } = options;
  const { list, choice } = feed;
  const once = useBusy();
  const isAudit = feed.shown.vtype === AUDIT;
  const [photos, setPhotos] = useState<{ urls: string[]; first: number }>();
  /** Before an author is unfollowed a question is asked, over the tab bar. */
  const [isAsked, setIsAsked] = useState(false);

  const patch = (post: TopicRecord, fields: Change<TopicRecord>) => list.patch(rowIdOf(post), fields);

  const countInHeader = ({ type, topicid, cid }: PostChange) => {
    if (type === 'view') onCount?.('viewnums', 1);
    if (type === 'link' || type === 'unlink') onCount?.('likenums', type === 'link' ? 1 : -1);
    if (type !== 'subscribe' && type !== 'unsubscribe') return;
    const author = list.rows.find(post => same(post.id, topicid) || same(post.cid, cid));
    if (author && isTeacher(author)) onCount?.('teacherNum', type === 'subscribe' ? 1 : -1);
  };
  const applyChange = (change: PostChange) => {
    const { t, oper, topicid, cid } = change;
    if (t) return options.onCases?.();
    if (oper === 'add' || !(Number(topicid) > 0 || cid)) return void feed.reload();
    countInHeader(change);
    const idOf = (post: TopicRecord) => (isAudit ? post.topicid : post.id);
    const told = change.type === 'comment' && feed.countAgain(topicid) ? { ...change, type: undefined } : change;
    list.change(all => all.map(post => afterChange(post, told, idOf(post))));
    // What was refused, or still waits, is judged anew.
    const isJudgedAnew = (post: TopicRecord) => same(idOf(post), topicid) && !isOne(post.audit_status);
    if (change.content !== undefined && list.rows.some(isJudgedAnew)) return void feed.reload();
    // Other posts belong to the lists of whom one follows and of what one collected.
    const isOfFollowed = choice.vtype === FOLLOWING && change.subscribe !== undefined;
    const isOfCollected = choice.vtype === MINE && choice.mytypetab === 2 && change.is_collect !== undefined;
    if (isOfFollowed || isOfCollected) void feed.reload();
  };
  // Screens that are opened from here call them later, when another tab may be shown.
  const { reload, handleBindData } = useStable({ reload: feed.reload, handleBindData: applyChange });
  useAppEvent('changeCkSocial', handleBindData);

  const moderation = useModeration({
    user_type,
    reload,
    refresh: handleBindData,
    keepsSheet: options.keepsSheet,
  });

  /** Every feed and post page hears of it, this one too. */
  const tell = (post: TopicRecord, change?: PostChange) => {
    if (!change) return;
    patch(post, { showPopover: false });
    emit('changeCkSocial', change);
  };
  const follow = async (post: TopicRecord) => {
    const { subscribe, code } = await followAuthor(post, setIsAsked);
    if (subscribe !== undefined) patch(post, { showPopover: false });
    // The academy knows whether the official account is followed by now.
    if (code) void reload();
  };

  const comments = useCommentBox<TopicRecord>({
    write: (text, { id }) => postTalk(id).write(text),
    onSent: post => tell(post, { topicid: post.id, type: 'comment' }),
  });

  const openLabel = (id: Id) => push('qlabelitem', { id });
  const view = (post: TopicRecord, first: number, photoKind: PhotoKind, isWhole: boolean) => {
    const kind = photoKind(post);
    setPhotos({ urls: photosOf(post, isWhole && kind === 'gridPhoto' ? undefined : kind), first });
  };

  const on: PostActions = {
    ...moderation.on,
    handlePerHome: customerId => {
      if (!customerId) return;
      const person = { customerId, refresh: reload };
      if (givesWay) replaceScreen(givesWay, 'MainCenter', person);
      else push('MainCenter', person);
    },
    handleMSubscribe: post => once(() => follow(post), { of: `follow ${post.cid}` }),
    handleCircleInfo: ({ tid }) => tid && push('topicitem', { id: tid }),
    handleSocialDetail: (id, name) => push('SocialDetail', { id, name }),
    handleShowManager: () => options.handleShowManager?.(),
    handleShowHide: post => patch(post, now => ({ isshow: !now.isshow })),
    handleFileUrl: ({ file }) => file && void openFile(file),
    handlePic: (post, photo) => view(post, photo, feed.photoKind, !!zooms),
    handleLinkUrl: ({ link }) => link && void openLink(link),
    handleLabelItem2: id => (options.gatesLabels ? void gate(() => openLabel(id)) : openLabel(id)),
    handleAddLabel: post =>
      push('addlabel', {
        topicid: postIdOf(post, isAudit),
        label_list: post.label_list,
        refresh: handleBindData,
      }),
    handleInfoLink: post => once(async () => tell(post, await likePost(post, options.head)), { of: `like ${post.id}` }),
    handleInfoCollect: post => once(async () => tell(post, await collectPost(post)), { of: `collect ${post.id}` }),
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
    onSheet: {
      ...on,
      handlePic: (post: TopicRecord, photo: number) => view(post, photo, usualPhotos, zooms === 'everywhere'),
    },
    moderation,
    handleBindData,
    commentBox: comments.box,
    photos,
    closePhotos: () => setPhotos(undefined),
    isOpen: comments.box.isShow || !!photos || isAsked || moderation.isOpen,
    closeAll: () => {
      comments.close();
      setPhotos(undefined);
      moderation.close();
    },
  };
}

export type FeedActions = ReturnType<typeof useFeedActions>;
