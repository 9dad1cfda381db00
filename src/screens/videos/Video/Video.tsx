import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { wholeNumber } from '@/base/text';
import { StatusBar } from '@/platform/statusBar';
import { windowStyle } from '@/platform/window';
import { useStable } from '@/services/useStable';
import { CampNoData } from '@/ui/CampNoData';
import { LoadFailed } from '@/ui/LoadFailed';
import { Waiting } from '@/ui/Waiting';
import { BackArrow } from '@/ui/BackArrow';
import { useVideoActions } from '../parts/useVideoActions';
import { useVideoPages, type PlacedVideo } from '../parts/useVideoPages';
import { useVideoShare } from '../parts/useVideoShare';
import { VComment } from '../parts/VComment';
import { VideoCard } from '../parts/VideoCard';
import { GROUND } from '../parts/VideoPanel';
import { useTurning } from './useTurning';
import { STRIP, VideoPage } from './VideoPage';

import type { ScreenProps } from '@/services/routeTypes';

/** So many videos above and below the current one are drawn. */
const NEIGHBOURS = 2;

// Short videos, one above the other: a finger turns to the next
export default function Video({ route }: ScreenProps<'Video'>) {
  const { id, page, type } = route.params ?? {};
  const pages = useVideoPages({ page: Math.max(wholeNumber(page), 1), id });
  const [height, setHeight] = useState(0);
  const [isTalking, setIsTalking] = useState(false);
  const { current, shift, releases, handlers } = useTurning(pages, height);
  const { like, collect, countView } = useVideoActions(pages);
  const sharing = useVideoShare(type);
  const actions = useStable({
    like,
    collect,
    countView,
    comment: () => setIsTalking(true),
    share: (video: PlacedVideo) => sharing.share(video, pages.pageOf(video)),
  });
  const video = pages.at(current);

  return (
    <View style={[styles.screen, isTalking && styles.dark]}>
      <StatusBar light={isTalking} />
      <View
        style={styles.stage}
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
                  video={row}
                  height={height}
                  isCurrent={row.place === current}
                  isStrip={isTalking && row.place === current}
                  releases={row.place === current ? releases : 0}
                  actions={actions}
                />
              ))}
          </Animated.View>
        )}
        {pages.isLoading && <Waiting />}
        {pages.hasFailed && <LoadFailed onRetry={pages.retry} />}
        {!pages.isLoading && !pages.hasFailed && pages.rows.length === 0 && <CampNoData />}
      </View>
      <BackArrow />
      <VideoCard shared={sharing.shared} onClose={sharing.close} />
      {isTalking && video && (
        <VComment
          videoId={video.id}
          top={CONST.statusheight + STRIP}
          hide={() => setIsTalking(false)}
          onCount={commentnums => pages.change(video.id, { commentnums })}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: CONST.statusheight, backgroundColor: GROUND },
  dark: { backgroundColor: colors.black },
  stage: { flex: 1, ...windowStyle },
  strip: { position: 'absolute', inset: 0 },
});
