import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { useStable } from '@/services/useStable';
import { ImageZoomModal } from '@/ui/ImageZoomModal';
import { PullTheBox } from '@/ui/InputSheets';
import { PagedList } from '@/ui/PagedList';
import { TabLine } from '@/ui/TabLine';
import { Moderation } from '../moderation/Moderation';
import { FeedChoices } from './FeedChoices';
import { SocialItem } from './SocialItem/SocialItem';

import type { GroupPicture } from '../caseGroup/useCaseGroup';
import type { PostPlace } from './SocialItem/blocks';
import type { Feed } from './useFeed';
import type { FeedActions } from './useFeedActions';

export type FeedTabs = readonly { id: number; label: string }[];

type Props = {
  feed: Feed;
  actions: FeedActions;
  /** What the viewer may do here. Without it each post brings along what they may do in its circle. */
  viewer?: Pick<PostPlace, 'user_type' | 'user_identity' | 'pisshow'>;
  /** Without them the feed is one list. */
  tabs?: FeedTabs;
  /** All posts can be put in an order. */
  ordered?: boolean;
  /** Above the posts, and scrolling with them. */
  header?: ReactNode;
  /** The header reaches up behind the status bar, and the tabs scroll along below it until they stand at the top. */
  tabsInList?: boolean;
  /** Else there is a bar above the list: this one, or the tabs. */
  bar?: ReactNode;
  banner?: GroupPicture;
  emptymsg?: string;
  /** What floats above the list, and what opens over the screen. */
  children?: ReactNode;
};

/** Posts below a choice of lists, and all that can be done with them: every feed of the circles is one. */
export function FeedScreen({ feed, actions, viewer, tabs, tabsInList = false, ...props }: Props) {
  const on = useStable(actions.on);
  const hasStarted = tabsInList || feed.view.hasStarted;
  const [height, setHeight] = useState(Infinity);
  const [isPinned, setIsPinned] = useState(false);
  const place: PostPlace = { ...(tabs && feed.shown), ...viewer };
  const strip = tabs && (
    <TabLine tabs={tabs} current={feed.choice.vtype} onChange={feed.openTab} scrolls={tabsInList} />
  );
  return (
    <View style={[styles.screen, !tabsInList && styles.below]}>
      {!tabsInList && (props.bar ?? strip)}
      {/* 加载中 stands there already. */}
      {(hasStarted || !feed.isNoted) && (
        <PagedList
          // Where the tabs don't scroll along, each tab has a list of its own, which begins at its top.
          key={tabsInList ? undefined : feed.shown.vtype}
          {...feed.view}
          hasStarted={hasStarted}
          isLoading={feed.view.isLoading || !hasStarted}
          emptymsg={props.emptymsg}
          _renderFooterView={feed.isNoted ? () => <View style={styles.coming} /> : undefined}
          moremsg={tabsInList ? '加载更多数据...' : undefined}
          isSeparator
          hasHeavyRows
          // Scrolled so far that the tabs have just reached the top.
          firstRowAt={tabsInList ? height - CONST.statusheight + 1 : undefined}
          contentStyle={styles.list}
          onScroll={({ nativeEvent }) => setIsPinned(nativeEvent.contentOffset.y > height - CONST.statusheight)}
          listHeaderView={() => (
            <>
              <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>{props.header}</View>
              {tabsInList && strip}
              <FeedChoices feed={feed} ordered={props.ordered} />
            </>
          )}
          renderItemView={(post, index) => (
            <SocialItem
              item={post}
              index={index}
              place={place}
              on={on}
              banner={props.banner}
              photoKind={feed.photoKind}
            />
          )}
        />
      )}
      {tabsInList && isPinned && <View style={styles.pinned}>{strip}</View>}
      {props.children}
      <FeedOverlays actions={actions} />
    </View>
  );
}

const FeedOverlays = ({ actions }: { actions: FeedActions }) => {
  const { photos } = actions;
  return (
    <>
      <Moderation moderation={actions.moderation} on={actions.onSheet} />
      <PullTheBox {...actions.commentBox} />
      <ImageZoomModal
        isShowImage={!!photos}
        zoomImages={photos?.urls.map(url => ({ url }))}
        currShowImgIndex={photos?.first}
        callBack={actions.closePhotos}
      />
    </>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  // What floats above the end must not cover it.
  list: { paddingBottom: scaleSize(150) },
  // As high as the screen: the tabs stay in place while the list is empty.
  coming: { height: CONST.height },
  below: { paddingTop: CONST.statusheight },
  pinned: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    paddingTop: CONST.statusheight,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.edge,
    backgroundColor: colors.white,
  },
});
