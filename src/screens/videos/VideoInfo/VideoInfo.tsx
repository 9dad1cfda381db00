/*
 * Puts short videos into a list that turns page by page, and joins the hooks that load, snap,
 * count and share. useVideoPages supplies the videos, and useSnapping makes rows of them and says
 * which `place` is current. From that place each row learns whether it plays, has a player,
 * shrinks to the strip or waits for a card. The stage must be laid out first, since its height is
 * the height of each row.
 */
import { useRef, useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { wholeNumber } from '@/base/text';
import { RefreshControl } from '@/platform/refreshControl';
import { navigate } from '@/services/navigation';
import { UserOperate, UserOperateType } from '@/services/usage';
import { useStable } from '@/services/useStable';
import { Image } from '@/ui/Image';
import { PagerScreen } from '../parts/PagerScreen';
import { useVideoActions } from '../parts/useVideoActions';
import { useVideoPages, type PlacedVideo } from '../parts/useVideoPages';
import { useVideoShare } from '../parts/useVideoShare';
import { InfoPage, STRIP } from './InfoPage';
import { useSnapping } from './useSnapping';

import type { ScreenProps } from '@/services/routeTypes';
import type { VideoPlayer } from '../parts/videoPage';

/**
 * A video that fills a phone on its side turns the screen below it, too, and in a browser a covered screen has no size.
 * The list waits there as it was.
 */
const stageOf = ({ width, height }: { width: number; height: number }, before: number) => {
  // After a height of 800, a layout of 800 by 400 counts as on its side and keeps 800; a height of
  // 0 keeps 800 too, but not as on its side. The very first layout is taken as it is, having
  // nothing to fall back on.
  const isOnSide = before > 0 && width > height;
  return { height: isOnSide || !height ? before : height, isOnSide };
};

// Short videos in a list that snaps from one to the next
export default function VideoInfo({ route }: ScreenProps<'VideoInfo'>) {
  const { id, page, type } = route.params ?? {};
  // Pages count from 1, so a 0 or a negative number from the route becomes 1.
  const pages = useVideoPages({ page: Math.max(wholeNumber(page), 1), id, beginsAtFirst: true });
  const [{ height, isOnSide }, setStage] = useState({ height: 0, isOnSide: false });
  const { list, rows, current, ...turning } = useSnapping(pages, height, isOnSide);
  const [isTalking, setIsTalking] = useState(false);
  // Goes to the row at `current` and moves on with it, so PagerScreen reaches the video that fills
  // the screen.
  const player = useRef<VideoPlayer>(null);
  const { like, collect, countView } = useVideoActions(pages);
  const sharing = useVideoShare(current, type);
  // Each action takes the video as an argument, so one set serves all rows.
  const actions = useStable({
    like,
    collect,
    countView,
    // Shrinks the current page to its strip and hides the logo until onTalked sets it back.
    comment: () => setIsTalking(true),
    share: (video: PlacedVideo) =>
      void UserOperate(UserOperateType.videoShare, () => sharing.share(video, pages.pageOf(video))),
    book: ({ course_id = 0 }: PlacedVideo) =>
      void UserOperate(UserOperateType.videoTrial, () => navigate('CourseDetailAli', { id: course_id, tabs_id: 6 })),
  });

  // Rows are keyed by `place`, and getItemLayout puts row 3 at 2400 for a height of 800. InfoPage
  // must keep exactly that height, or the offsets and the pages drift apart.
  return (
    <PagerScreen
      pages={pages}
      current={current}
      sharing={sharing}
      isTalking={isTalking}
      onTalked={() => setIsTalking(false)}
      player={player}
      strip={STRIP}
      onLayout={({ nativeEvent: { layout } }) => setStage(last => stageOf(layout, last.height))}
      onTouchStart={turning.onTouchStart}
      onTouchEnd={turning.onTouchEnd}
    >
      {height > 0 && rows.length > 0 && (
        <FlatList
          ref={list}
          data={rows}
          keyExtractor={({ place }) => String(place)}
          renderItem={({ item }) => (
            <InfoPage
              ref={item.place === current ? player : undefined}
              video={item}
              height={height}
              isCurrent={item.place === current}
              hasPlayer={Math.abs(item.place - current) <= 1}
              isStrip={isTalking && item.place === current}
              isSharing={sharing.isAsked && item.place === current}
              actions={actions}
              onTrial={actions.book}
            />
          )}
          getItemLayout={(_, index) => ({ length: height, offset: height * index, index })}
          pagingEnabled
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={16}
          initialNumToRender={3}
          maxToRenderPerBatch={3}
          windowSize={5}
          // Players that are taken out of the window would begin anew.
          removeClippedSubviews={false}
          refreshControl={<RefreshControl refreshing={false} onRefresh={turning.onRefresh} />}
          onScroll={turning.onScroll}
          onScrollEndDrag={turning.onScrollEndDrag}
        />
      )}
      {!isTalking && <Image source={require('@/assets/images/logo.png')} style={styles.logo} />}
    </PagerScreen>
  );
}

/**
 * Measured from the status bar, because it lies over the list and not within a row; it stays put
 * while the videos move.
 */
const styles = StyleSheet.create({
  // Beside the way back.
  logo: {
    position: 'absolute',
    top: CONST.statusheight + scaleSize(7),
    left: scaleSize(100),
    width: scaleSize(66),
    height: scaleSize(66),
  },
});
