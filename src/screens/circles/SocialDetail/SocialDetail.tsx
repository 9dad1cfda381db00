/*
 * Shows one post with its comments in a single list: the post is the header, the comments are the
 * rows. `usePost` holds the post and `useTalk` the comments, and the talk reports new comments and
 * counts back to the post. The list waits until the post has come or failed, so both appear
 * together. Sharing, the group's code and the photo viewer are layers over the list, each opened
 * by a piece of state kept here.
 */
import { useState } from 'react';

import { CONST } from '@/base/CONST';
import { pictureUrl, replaceLegacyDomain } from '@/base/mediaUrl';
import { same } from '@/base/text';
import { UserOperate, UserOperateType } from '@/services/usage';
import { CommentRow } from '@/shared/comments/rows';
import { recordOf } from '@/shared/comments/talk';
import { TalkOverlays } from '@/shared/comments/TalkOverlays';
import { useTalk } from '@/shared/comments/useTalk';
import { DetailFooter } from '@/shared/details/DetailFooter';
import { CASES } from '@/shared/posts/post';
import { ImageZoomModal } from '@/ui/ImageZoomModal';
import { PagedList } from '@/ui/PagedList';
import { Screen } from '@/ui/Screen';
import { GroupCode } from '../parts/caseGroup/GroupCode';
import { useCaseGroup } from '../parts/caseGroup/useCaseGroup';
import { CaseCard } from '../parts/postPage/CaseCard';
import { pageRights, pageTalk } from '../parts/postPage/pageTalk';
import { Placard } from '../parts/postPage/placard/Placard';
import { usePlacard } from '../parts/postPage/placard/usePlacard';
import { usePost } from '../parts/postPage/usePost';
import { PostCard } from './PostCard';
import { PostHeader } from './PostHeader';
import { reportTypes } from './reportTypes';

import type { ScreenProps } from '@/services/routeTypes';

// A post of a circle with what people say about it
export default function SocialDetail({ route }: ScreenProps<'SocialDetail'>) {
  // Without route parameters the id is 0, and the hooks below still run with it.
  const id = route.params?.id ?? 0;
  const post = usePost(id);
  const { info } = post;
  const group = useCaseGroup();
  const placard = usePlacard();
  const [showsCode, setShowsCode] = useState(false);
  const [isSharing, setIsSharing] = useState(false);
  // Undefined means the viewer is closed; `first` is the place of the photo it opens with.
  const [pictures, setPictures] = useState<{ urls: string[]; first: number }>();

  // The comments' report type follows the circle, so until the post is there it is the fallback 3.
  // `onShare` reads `talk` itself, which works because it runs later, after the constant has been
  // set; calling it during the first render would throw.
  const talk = useTalk({
    source: pageTalk(id, reportTypes(info?.tid).comment),
    of: id,
    rights: pageRights(post.user_type),
    look: { selectable: true },
    keepsText: true,
    onCommented: post.onCommented,
    onCounted: post.onCounted,
    // The sheet of all replies asks for the post's code anew.
    onShare: to => void placard.open(recordOf(to), id, talk.open ? undefined : info?.ewn),
  });
  const comments = talk.comments.view;

  const share = () => {
    // The picture is on its way already.
    if (isSharing) return;
    // Recorded before looking for the post, so a press that ends in the toast counts as a use too,
    // while one during sharing does not.
    UserOperate(UserOperateType.postShare);
    if (info) setIsSharing(true);
    else CONST.WToast('海报还未准备好，请稍后重试');
  };
  // Both cards take the same props. The choice matters once the post is there, as the card is not
  // mounted before.
  const SharedPost = same(info?.tid, CASES) ? CaseCard : PostCard;

  // Post and comments are shown together.
  const isSettled = !!info || post.view.hasFailed;
  // If the comments answer first, the list keeps loading and holds back their error. If the post
  // is there but the comments failed, `hasStarted` is true through `info`, so the header stays
  // visible with the error. These props must follow the spread of `comments`, or its own values
  // would win.
  return (
    <Screen title={info?.title}>
      <PagedList
        {...comments}
        isLoading={comments.isLoading || !isSettled}
        error={comments.error && isSettled}
        // Without comments there is still the post.
        hasStarted={isSettled && (comments.hasStarted || (comments.error && !!info))}
        onRefresh={() => {
          // Pulling down asks for the post again just where it has not come; one already shown
          // stays, and the comments are refreshed either way.
          if (!info) post.view.onRetry();
          comments.onRefresh();
        }}
        listHeaderView={() => (
          <PostHeader
            post={post}
            talk={talk}
            group={group.picture}
            onGroup={() => setShowsCode(true)}
            onPictures={(urls, first) => setPictures({ urls, first })}
          />
        )}
        renderItemView={comment => <CommentRow talk={talk} comment={comment} />}
        // A post that did not come shows its own message.
        isshowempy={!!info}
        emptymsg="暂无信息"
      />
      <DetailFooter
        // Without the post there is still a comment to write, which needs its id only.
        record={info ?? {}}
        waits={!info}
        disclaims
        asksForComment
        onShare={share}
        onComment={talk.write}
        onLike={post.like}
        onCollect={post.collect}
      />
      <TalkOverlays talk={talk} />
      <Placard placard={placard} />
      {info && isSharing && (
        <SharedPost
          post={info}
          isShow
          tellsProgress
          onClose={() => setIsSharing(false)}
          onShown={() => void post.countShare()}
        />
      )}
      <GroupCode code={group.code} isShow={showsCode} hide={() => setShowsCode(false)} />
      <ImageZoomModal
        isShowImage={!!pictures}
        zoomImages={pictures?.urls.map(url => ({ url: replaceLegacyDomain(pictureUrl(url)) }))}
        currShowImgIndex={pictures?.first}
        callBack={() => setPictures(undefined)}
      />
    </Screen>
  );
}
