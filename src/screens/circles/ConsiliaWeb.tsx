/*
 * Shows the article about a case in a web view, with its comments below and a footer for writing,
 * liking, collecting and sharing. The article is the header of the comment list, so both scroll as
 * one. usePost reads the post and useTalk the comments; when a comment is added or the comments
 * are counted, the talk reports it back to the post. Until the article is laid out, or it is clear
 * that there will be none, the list is kept empty and a loading note is shown.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { same } from '@/base/text';
import { goBack } from '@/services/navigation';
import { CommentRow } from '@/shared/comments/rows';
import { recordOf } from '@/shared/comments/talk';
import { TalkOverlays } from '@/shared/comments/TalkOverlays';
import { useTalk } from '@/shared/comments/useTalk';
import { DetailFooter } from '@/shared/details/DetailFooter';
import { CASE } from '@/shared/posts/post';
import { CampNoData } from '@/ui/CampNoData';
import { HtmlContentView } from '@/ui/HtmlContentView';
import { Icon } from '@/ui/Icon';
import { LoadFailed } from '@/ui/LoadFailed';
import { PagedList } from '@/ui/PagedList';
import { useLoadingNote } from '@/services/useLoadingNote';
import { CaseCard } from './parts/postPage/CaseCard';
import { pageRights, pageTalk } from './parts/postPage/pageTalk';
import { Placard } from './parts/postPage/placard/Placard';
import { usePlacard } from './parts/postPage/placard/usePlacard';
import { usePost } from './parts/postPage/usePost';

import type { ScreenProps } from '@/services/routeTypes';

/** An article that tells no height leaves some room, by which the page itself is scrolled. */
const FIXED_HEIGHT = Math.round(CONST.height * 0.7);

const articleUrl = (url: unknown): string | undefined => {
  const address = typeof url === 'string' ? url.trim() : '';
  return /^https?:\/\//.test(address) ? address : undefined;
};

// The article about a case, with what people say about it
export default function CaseArticle({ route }: ScreenProps<'ConsiliaWeb'>) {
  // Without parameters the id is 0, which names no post. Then post and talk are both paused, and
  // the header says that the content does not exist.
  const { id = 0, url } = route.params ?? {};
  const isNamed = Number(id) > 0;
  const post = usePost(id, { paused: !isNamed });
  const { info } = post;
  const hasFailed = post.view.hasFailed;
  // Stays undefined until the post is there, so the web view does not start to load before that.
  const article = info && articleUrl(url);
  const placard = usePlacard();

  // The comments wait for the article's height: below one that still grows they would keep moving.
  const [isLaidOut, setLaidOut] = useState(false);
  // Settled means that nothing above the comments will still change its height: no post is named,
  // the post failed, it has no usable address, or the article is laid out. With a valid url this
  // stays false when info arrives and turns true only on the height; with no url, info alone is
  // enough.
  const isSettled = !isNamed || hasFailed || (!!info && !article) || isLaidOut;
  useLoadingNote(!isSettled);

  // The comments are read without waiting for the article. What arrives early is held back only
  // where the list is drawn.
  const talk = useTalk({
    source: pageTalk(id),
    of: id,
    paused: !isNamed,
    gated: false,
    rights: pageRights(post.user_type),
    look: { avatar: 50, timeBeside: true, selectable: true },
    keepsText: true,
    onCommented: post.onCommented,
    onCounted: post.onCounted,
    // Sharing a single comment opens the placard; the footer's share below goes another way and
    // draws the card of the case.
    onShare: to => void placard.open(recordOf(to), id, info?.ewn),
  });
  const comments = talk.comments.view;

  /** The card is drawn from the first press on 分享 on. */
  const [isCardWanted, setCardWanted] = useState(false);
  const [isSharing, setIsSharing] = useState(false);
  // The card is mounted before the share is counted but shown only after the academy has accepted
  // it, so a refusal leaves it hidden. Closing only hides it: isCardWanted is never set back, and
  // the next share reuses the mounted card.
  const share = async () => {
    if (!info) return CONST.WToast('海报还未准备好，请稍后重试');
    if (!same(info.note_type, CASE)) return CONST.WToast('这篇文章暂不支持分享');
    setCardWanted(true);
    if (await post.countShare()) setIsSharing(true);
  };

  // When post and comments both fail, the post's failure is left out here, and the list shows the
  // comments' error alone. Pulling down then tries both again.
  const header = () => (
    <View style={styles.article}>
      {!isNamed && <CampNoData emptymsg="内容不存在" />}
      {hasFailed && !comments.error && (
        <LoadFailed text={post.view.refusal || '内容加载失败'} onRetry={post.view.onRetry} />
      )}
      {article && <HtmlContentView uri={article} fixedHeight={FIXED_HEIGHT} handleSetHeight={() => setLaidOut(true)} />}
    </View>
  );

  // Data, foot, loading, error and onEndReached are all held back together until the page is
  // settled. If onEndReached were passed on earlier, the empty list could ask for page after page.
  return (
    <View style={styles.screen}>
      <PagedList
        {...comments}
        dataArray={isSettled ? comments.dataArray : []}
        showFoot={isSettled ? comments.showFoot : 0}
        isLoading={isSettled && isNamed && comments.isLoading}
        error={isSettled && comments.error}
        hasStarted
        onEndReached={isSettled ? comments.onEndReached : undefined}
        onRefresh={() => {
          // The post is read again only if it had failed. The comments are read anew each time.
          if (hasFailed) post.view.onRetry();
          comments.onRefresh();
        }}
        moremsg="加载更多数据..."
        refreshmsg="正在加载中..."
        listHeaderView={header}
        renderItemView={comment => <CommentRow talk={talk} comment={comment} />}
      />
      <DetailFooter
        // A comment only needs to know where.
        record={isNamed ? (info ?? {}) : undefined}
        waits={!info}
        asksForComment
        gated={false}
        onShare={() => void share()}
        onComment={talk.write}
        onLike={post.like}
        onCollect={post.collect}
      />
      <Pressable style={styles.back} onPress={goBack} accessibilityRole="button" accessibilityLabel="返回">
        <Icon name="chevron-back" size={40} color={colors.white} />
      </Pressable>
      <TalkOverlays talk={talk} />
      <Placard placard={placard} />
      {info && isCardWanted && <CaseCard post={info} isShow={isSharing} onClose={() => setIsSharing(false)} />}
    </View>
  );
}

/**
 * Used for the button and for the space above the article, so that the article starts 16 scaled
 * units below the button whatever its size.
 */
const BACK = scaleSize(60);

const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: CONST.statusheight, backgroundColor: colors.white },
  // The beginning of the article is not below the button.
  article: { paddingTop: BACK + scaleSize(16) },
  back: {
    position: 'absolute',
    top: CONST.statusheight,
    left: scaleSize(28),
    width: BACK,
    height: BACK,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.shade,
  },
});
