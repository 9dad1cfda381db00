/*
 * Shows one video of the list as a page of fixed height: the picture or player in a zone at the
 * top, with the panel and the buttons over the ground below. usePlayer holds the playback state;
 * its `events` feed the player, and what they report comes back as the state for PlayLayer and the
 * times for VideoPanel. While the comments are open, the page keeps its height but shrinks the
 * zone to STRIP and drops the panel and buttons. The player stays at its place in the tree
 * meanwhile, so the video isn't started anew.
 */
import { useImperativeHandle, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { covered } from '@/platform/focus';
import { pageStyle } from '@/platform/window';
import { gate } from '@/services/request';
import { SourceNote } from '@/shared/details/SourceNote';
import { InlineVideoPlayer } from '@/shared/player/InlineVideoPlayer';
import { Icon } from '@/ui/Icon';
import { Image } from '@/ui/Image';
import { Text } from '@/ui/Text';
import { ActionColumn } from '../parts/ActionColumn';
import { PlayLayer } from '../parts/PlayLayer';
import { coverOf, sourceOf } from '../parts/records';
import { GROUND, VideoPanel } from '../parts/VideoPanel';
import { usePlayer } from './usePlayer';

import type { PlacedVideo } from '../parts/useVideoPages';
import type { VideoPageProps } from '../parts/videoPage';

/**
 * `hasPlayer` and `isCurrent` differ for the neighbours: they have a player that can load ahead,
 * but it is kept paused.
 */
type Props = VideoPageProps & {
  /** It is the current one or beside it. */
  hasPlayer: boolean;
  /** Leads to a trial of the video's course. */
  onTrial: (video: PlacedVideo) => void;
};

/** Above the comments, below the status bar. */
export const STRIP = 0.68 * CONST.width;

/** From the status bar to where a video may lie. */
const TOP = scaleSize(48);

/** How high a video is shown, and how far below the status bar. */
function frameOf({ width, height }: { width: number; height: number }, zone: number) {
  // Until the size is known, 9 / 16 stands in. At a width of 400 a wide video of 16 to 9 gets 225;
  // one of 9 to 16 would get 711 and is cut to the zone if that is lower. What is left over is
  // halved and the video raised a little above the middle, though never nearer than scaleSize(32)
  // to TOP.
  const shown = Math.min(zone, CONST.width * (width > 0 ? height / width : 9 / 16));
  return { height: shown, marginTop: TOP + Math.max(scaleSize(32), (zone - shown) / 2 - scaleSize(72)) };
}

/** A short video that fills the screen. Its buttons are for those who are signed in. */
export function InfoPage({ ref, video, height, isCurrent, hasPlayer, isStrip, isSharing, actions, onTrial }: Props) {
  // Stays 0 by 0 until the player has loaded, which also keeps the full-screen button away, since
  // 0 is not wider than 0.
  const [size, setSize] = useState({ width: 0, height: 0 });
  // `tries` serves as the player's key: when usePlayer raises it, React drops the broken player
  // and mounts a new one.
  const { player, events, ...playback } = usePlayer({
    hasPlayer,
    isCurrent,
    onSize: setSize,
    // usePlayer calls this with each progress event from the first full second on, so countView
    // must bear being called repeatedly for one video.
    onSeen: () => actions.countView(video.id),
  });
  // Without a list of dependencies the handle is renewed at each render. `toggle` closes over the
  // present `isPaused`, and an old one would set the same value twice instead of switching.
  useImperativeHandle(ref, () => ({ toggle: playback.toggle }));
  // Without a source even the current page shows just its cover, and PlayLayer is told 'failed'.
  const source = sourceOf(video);
  const cover = coverOf(video);
  // The space kept free below is taken off here, together with the status bar that `styles.zone`
  // adds again as its margin.
  const zone = isStrip ? STRIP : height - CONST.statusheight - scaleSize(260);
  // The video is bound here, so the buttons needn't pass it on. Counting a view doesn't go through
  // the gate.
  const whenSignedIn = (action: (shown: PlacedVideo) => void) => () => gate(() => action(video));
  return (
    <View
      style={[styles.page, pageStyle, { height }, isStrip && styles.dark]}
      // Those that lie beside the screen are no business of who hears it.
      {...covered(!isCurrent)}
    >
      <View style={[styles.zone, { height: isStrip ? zone : TOP + zone }]}>
        <View style={isStrip ? styles.fill : frameOf(size, zone)}>
          {hasPlayer && source ? (
            <InlineVideoPlayer
              key={playback.tries}
              ref={player}
              source={source}
              poster={cover}
              posterResizeMode="cover"
              paused={!isCurrent || playback.isPaused}
              playerBackgroundColor={isStrip ? colors.black : 'transparent'}
              style={styles.fill}
              {...events}
            />
          ) : (
            <Image source={cover} style={styles.fill} contentFit="cover" />
          )}
        </View>
        <PlayLayer
          state={isCurrent && !source ? 'failed' : playback.state}
          isQuiet={!isCurrent || playback.hidesSign}
          onToggle={playback.toggle}
        />
        {isCurrent && size.width > size.height && !isStrip && playback.state !== 'failed' && (
          <FullScreenButton onPress={() => player.current?.enterFullScreen()} />
        )}
      </View>
      {!isStrip && (
        <>
          <VideoPanel
            video={video}
            seconds={playback.seconds}
            duration={playback.duration}
            onSeek={playback.seek}
            onTrial={whenSignedIn(onTrial)}
          >
            <View style={styles.note}>
              <SourceNote />
            </View>
          </VideoPanel>
          <View style={styles.actions}>
            <ActionColumn
              video={video}
              isSharing={isSharing}
              onLike={whenSignedIn(actions.like)}
              onComment={whenSignedIn(actions.comment)}
              onCollect={whenSignedIn(actions.collect)}
              onShare={whenSignedIn(actions.share)}
            />
          </View>
        </>
      )}
    </View>
  );
}

/**
 * The page offers it for a current video that is wider than high, outside the strip and unless
 * playback has failed.
 */
const FullScreenButton = ({ onPress }: { onPress: () => void }) => (
  <Pressable
    style={({ pressed }) => [styles.full, pressed && styles.pressed]}
    onPress={onPress}
    hitSlop={12}
    accessibilityRole="button"
  >
    <Icon name="expand-outline" size={28} color={colors.white} />
    <Text look="note" color="white">
      全屏
    </Text>
  </Pressable>
);

/**
 * `overflow` on the page keeps a tall frame from reaching into the next video of the list. `dark`
 * follows `page` in the style array and so wins over GROUND.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: GROUND, overflow: 'hidden' },
  dark: { backgroundColor: colors.black },
  zone: { marginTop: CONST.statusheight },
  fill: { flex: 1 },
  full: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: scaleSize(8),
    marginTop: scaleSize(12),
    paddingVertical: scaleSize(8),
    paddingHorizontal: scaleSize(24),
    borderRadius: corner.round,
    backgroundColor: colors.shade,
  },
  pressed: { opacity: 0.7 },
  note: { marginTop: scaleSize(20) },
  actions: { position: 'absolute', right: scaleSize(20), bottom: scaleSize(258) },
});
