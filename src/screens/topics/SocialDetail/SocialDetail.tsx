/*
 * Shows one post as the header of a paged list of its comments, with a footer to comment, like and
 * collect. `usePost` brings the post, its circle and the role of the user; `useTalk` brings the
 * comments and shares the busy guard of the post. The role decides what may be done with a comment
 * on each tab. The list counts as loading until the post has arrived or failed. The group code,
 * the placard and the zoomed pictures lie over the page.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { pictureUrl, replaceLegacyDomain } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { isOne, same } from '@/base/text';
import { push } from '@/services/navigation';
import { gate } from '@/services/request';
import { openTarget } from '@/services/targets';
import { CommentRow } from '@/shared/comments/rows';
import { recordOf } from '@/shared/comments/talk';
import { TalkOverlays } from '@/shared/comments/TalkOverlays';
import { TalkTabs } from '@/shared/comments/TalkTabs';
import { useTalk } from '@/shared/comments/useTalk';
import { GroupBanner } from '@/shared/posts/caseGroup/GroupBanner';
import { GroupCode } from '@/shared/posts/caseGroup/GroupCode';
import { useCaseGroup } from '@/shared/posts/caseGroup/useCaseGroup';
import { reportTypes } from '@/shared/posts/comments/reportTypes';
import { Placard } from '@/shared/posts/placard/Placard';
import { usePlacard } from '@/shared/posts/placard/usePlacard';
import { CASES, hasLink, isTeacher } from '@/shared/posts/records';
import { DetailFooter } from '@/shared/questions/DetailFooter';
import { ImageZoomModal } from '@/ui/ImageZoomModal';
import { Loaded } from '@/ui/Loaded';
import { PagedList } from '@/ui/PagedList';
import { Screen } from '@/ui/Screen';
import { FEATURED, pageTalk, WAITING } from '../parts/pageTalk';
import { usePost } from '../parts/usePost';
import { PostArticle } from './PostArticle';
import { CircleCard, Figures, Likers, TeacherLink } from './PostFoot';

import type { ScreenProps } from '@/services/routeTypes';

// A post of a circle with what people say about it
export default function SocialDetail({ route }: ScreenProps<'SocialDetail'>) {
  // Without a parameter the id falls back to 0, so the hooks below get a defined value in any
  // case.
  const id = route.params?.id ?? 0;
  const post = usePost(id);
  const { info, circle } = post;
  // User type 1 administers; type 2 gets only the right to pin, in `rights` below.
  const administers = isOne(post.user_type);
  // Comments and the post are reported under different types, and both depend on the `tid` of the
  // post, which is undefined until it has loaded.
  const reported = reportTypes(info?.tid);
  const group = useCaseGroup();
  const placard = usePlacard();
  const [showsCode, setShowsCode] = useState(false);
  // Undefined means that the viewer is closed. It serves the photos of the post and the code that
  // comes back from following; `first` is the index it opens at.
  const [pictures, setPictures] = useState<{ urls: string[]; first: number }>();

  const talk = useTalk({
    source: pageTalk(id, reported.comment),
    of: id,
    once: post.once,
    // For an administrator the featured tab gives pinning and hiding of all comments; user type 2
    // only pins there. The waiting tab gives auditing alone, and the header offers a tab labelled
    // 待审核 only to administrators.
    rights: tab => ({
      pin: tab === FEATURED && (administers || same(post.user_type, 2)),
      hide: tab === FEATURED && administers ? 'all' : undefined,
      audit: tab === WAITING,
    }),
    look: { selectable: true },
    keepsText: true,
    // The sheet of all replies asks for the post's code anew.
    onShare: to => void placard.open(recordOf(to), id, talk.open ? undefined : info?.ewn),
  });
  const comments = talk.comments.view;

  // Following may return the address of a code, which then opens in the picture viewer as a single
  // image. Without one, nothing opens.
  const follow = async () => {
    const code = await post.follow();
    if (code) setPictures({ urls: [code], first: 0 });
  };
  // Handed to the article for administrators only; others get undefined in its place.
  const changeLabels = () =>
    push('addlabel', {
      topicid: id,
      label_list: info?.label_list,
      // Changes the post on the screen without loading it again. An empty array is truthy, so
      // removing all labels gets through, while a missing `labels` changes nothing.
      refresh: ({ labels }) => labels && post.patch({ label_list: labels }),
    });

  // Post and comments are shown together.
  const isSettled = !!info || post.view.hasFailed;
  // Only the article sits inside `Loaded`, which handles waiting and failure. The figures and the
  // tabs are drawn without a post too, so they have to accept an undefined `info`. Reporting,
  // liking, the group code and the teacher's link pass through `gate` first.
  const header = () => (
    <>
      <Loaded {...post.view} record={info}>
        {shown => (
          <PostArticle
            post={shown}
            onFollow={() => void follow()}
            onPhoto={first => setPictures({ urls: shown.photos ?? [], first })}
            onChangeLabels={administers ? changeLabels : undefined}
          />
        )}
      </Loaded>
      {same(info?.tid, CASES) && group.picture && (
        <View style={styles.banner}>
          <GroupBanner picture={group.picture} onPress={() => void gate(() => setShowsCode(true))} />
        </View>
      )}
      <Figures
        post={info}
        onLike={() => void gate(() => void post.like())}
        onMore={() => void gate(() => talk.reporting.open(reported.post, id))}
      />
      {info && <Likers post={info} onUser={talk.openUser} />}
      {circle?.tid ? <CircleCard circle={circle} /> : null}
      <TalkTabs talk={talk} third={administers ? '待审核' : undefined} />
      {info && talk.tab === FEATURED && hasLink(info) && isTeacher(info) && (
        <TeacherLink title={info.link?.title} onPress={() => void gate(() => void openTarget(info.link?.url ?? ''))} />
      )}
    </>
  );

  // The list props combine both loads. If the comments fail but the post is there, `hasStarted` is
  // true and the header still shows; if both fail, it is false. While the post is unsettled the
  // list counts as loading, and an error of the comments is held back.
  return (
    <Screen title={info?.title}>
      <PagedList
        {...comments}
        isLoading={comments.isLoading || !isSettled}
        error={comments.error && isSettled}
        // Without comments there is still the post.
        hasStarted={isSettled && (comments.hasStarted || (comments.error && !!info))}
        onRefresh={() => {
          // Refreshing fetches the post only when it isn't there yet; one that has loaded is kept
          // and just the comments are read again.
          if (!info) post.view.onRetry();
          comments.onRefresh();
        }}
        listHeaderView={header}
        renderItemView={comment => <CommentRow talk={talk} comment={comment} />}
        isshowempy
        emptymsg="暂无信息"
      />
      <DetailFooter
        record={info}
        disclaims
        asksForComment
        onComment={talk.write}
        onLike={() => void post.like()}
        onCollect={() => void post.collect()}
      />
      <TalkOverlays talk={talk} />
      <Placard placard={placard} />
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

const styles = StyleSheet.create({ banner: { marginTop: scaleSize(24) } });
