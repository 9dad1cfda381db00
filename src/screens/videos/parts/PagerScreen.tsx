import type { RefObject } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { useFootRoom } from '@/platform/footRoom';
import { StatusBar } from '@/platform/statusBar';
import { BackArrow } from '@/ui/BackArrow';
import { CampNoData } from '@/ui/CampNoData';
import { LoadFailed } from '@/ui/LoadFailed';
import { Waiting } from '@/ui/Waiting';
import { VComment } from './VComment';
import { VideoCard } from './VideoCard';
import { GROUND } from './VideoPanel';

import type { VideoPages } from './useVideoPages';
import type { VideoShare } from './useVideoShare';
import type { VideoPlayer } from './videoPage';

/** What a `View` takes is for the room in which the videos lie. */
type Props = ViewProps & {
  pages: VideoPages;
  /** The place of the video that fills the screen. */
  current: number;
  sharing: VideoShare;
  /** Its comments are open. */
  isTalking: boolean;
  onTalked: () => void;
  /** The video that fills the screen. */
  player: RefObject<VideoPlayer | null>;
  /** So much is left of it above them, below the status bar. */
  strip: number;
};

/** Short videos that somebody turns, with what opens over them, and what stands there while there are none. */
export function PagerScreen({ pages, current, sharing, isTalking, onTalked, player, strip, children, ...room }: Props) {
  const { rows, isLoading, hasFailed } = pages;
  const video = pages.at(current);
  const below = useFootRoom();
  return (
    <View style={[styles.screen, { paddingBottom: below }, isTalking && styles.dark]}>
      <StatusBar light={isTalking} />
      {!isTalking && <BackArrow />}
      <View {...room} style={[styles.room, room.style]}>
        {children}
        {isLoading && <Waiting />}
        {hasFailed && <LoadFailed onRetry={pages.retry} />}
        {!isLoading && !hasFailed && rows.length === 0 && <CampNoData nodatastyle={styles.empty} />}
      </View>
      <VideoCard shared={sharing.shared} onClose={sharing.close} />
      {isTalking && video && (
        <VComment
          videoId={video.id}
          top={CONST.statusheight + strip}
          hide={onTalked}
          onToggle={() => player.current?.toggle()}
          change={fields => pages.change(video.id, fields)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: GROUND },
  dark: { backgroundColor: colors.black },
  room: { flex: 1 },
  empty: { flex: 1, justifyContent: 'center' },
});
