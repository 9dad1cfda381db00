/*
 * Draws a run of videos as one tall strip and shows the part of it that the current place covers.
 * `useVideoPages` supplies the rows, and `useTurning` holds the current place and moves the strip
 * through `shift`: each page lies at `place * height`, so a shift of `-current * height` brings
 * the current one into view. Nothing is drawn until a layout has told the height, because the
 * pages' positions and the glide both depend on it.
 */
import { useRef, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';

import { CONST } from '@/base/CONST';
import { wholeNumber } from '@/base/text';
import { windowStyle } from '@/platform/window';
import { useStable } from '@/services/useStable';
import { PagerScreen } from '../parts/PagerScreen';
import { useVideoActions } from '../parts/useVideoActions';
import { useVideoPages, type PlacedVideo } from '../parts/useVideoPages';
import { useVideoShare } from '../parts/useVideoShare';
import { useTurning } from './useTurning';
import { STRIP, VideoPage } from './VideoPage';

import type { ScreenProps } from '@/services/routeTypes';
import type { VideoPlayer } from '../parts/videoPage';

/** So many videos above and below the current one are drawn. */
const NEIGHBOURS = 2;

// Short videos, one above the other: a finger turns to the next
export default function Video({ route }: ScreenProps<'Video'>) {
  const { id, page, type } = route.params ?? {};
  // A page number below 1, such as 0, is raised to 1.
  const pages = useVideoPages({ page: Math.max(wholeNumber(page), 1), id });
  // Zero means not measured yet. A later layout of 0 keeps the last height: after 800 then 0 it is
  // still 800, so the pages and the player stay mounted.
  const [height, setHeight] = useState(0);
  const [isTalking, setIsTalking] = useState(false);
  // Filled by the current page only. When the place changes, React clears it for the old page and
  // sets it for the new one.
  const player = useRef<VideoPlayer>(null);
  const { current, shift, releases, handlers } = useTurning(pages, height);
  const { like, collect, countView } = useVideoActions(pages);
  const sharing = useVideoShare(current, type);
  const actions = useStable({
    like,
    collect,
    countView,
    // The page hands over its video, which is not needed here: talk is opened for the current one.
    comment: () => setIsTalking(true),
    share: (video: PlacedVideo) => sharing.share(video, pages.pageOf(video)),
  });

  return (
    <PagerScreen
      pages={pages}
      current={current}
      sharing={sharing}
      isTalking={isTalking}
      onTalked={() => setIsTalking(false)}
      player={player}
      strip={STRIP}
      style={styles.window}
      // In a browser a covered screen has none, but its video waits there.
      onLayout={({ nativeEvent }) => setHeight(last => nativeEvent.layout.height || last)}
      {...handlers}
    >
      {height > 0 && (
        <Animated.View style={[styles.strip, { transform: [{ translateY: shift }] }]}>
          {pages.rows
            .filter(({ place }) => Math.abs(place - current) <= NEIGHBOURS)
            .map(row => (
              <VideoPage
                key={row.place}
                ref={row.place === current ? player : undefined}
                video={row}
                height={height}
                isCurrent={row.place === current}
                isStrip={isTalking && row.place === current}
                isSharing={sharing.isAsked && row.place === current}
                releases={row.place === current ? releases : 0}
                actions={actions}
              />
            ))}
        </Animated.View>
      )}
    </PagerScreen>
  );
}

const styles = StyleSheet.create({
  window: { marginTop: CONST.statusheight, ...windowStyle },
  strip: { position: 'absolute', inset: 0 },
});
