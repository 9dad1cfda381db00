/*
 * Lays out one page of the strip and joins the player, the cover and the controls to the state
 * that `usePlayback` keeps. The player's events go into that hook, and its state comes back as
 * what is drawn: paused or not, cover or picture, seconds and duration. The size comes first from
 * the cover and then from the video itself, and it decides how high the picture's area is and
 * where the tools button lies. A page that is not current has no player, and its playback goes
 * back to the opening state.
 */
import { useImperativeHandle, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST, wxAllowed } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { useCover } from '@/platform/focus';
import { navigate } from '@/services/navigation';
import { InlineVideoPlayer } from '@/shared/player/InlineVideoPlayer';
import { Icon } from '@/ui/Icon';
import { Image } from '@/ui/Image';
import { ActionColumn } from '../parts/ActionColumn';
import { coverOf, sourceOf } from '../parts/records';
import { PlayLayer } from '../parts/PlayLayer';
import { GROUND, VideoPanel } from '../parts/VideoPanel';
import { usePlayback } from './usePlayback';

import type { VideoPageProps } from '../parts/videoPage';

/** Only the current one has a player. `releases` counts the times a finger has let go of it. */
type Props = VideoPageProps & { releases: number };

/** Above the comments. */
export const STRIP = scaleSize(462);

/** Of the screen, where a video is not upright. */
const WIDE_SHARE = 0.72;

/** A short video that fills the screen. */
export function VideoPage({ ref, video, height, isCurrent, isStrip, isSharing, releases, actions }: Props) {
  // Its cover tells the shape before the video does.
  const [size, setSize] = useState({ width: 0, height: 0 });
  // `player` is the ref for the inline player and `events` are its callbacks; what is left in
  // `playback` is the state with `toggle` and `seek`.
  const { player, events, ...playback } = usePlayback({
    isCurrent,
    releases,
    onSize: setSize,
    // Called for each progress report from the first second on, not just once, so `countView` gets
    // the same id again and again while the video plays.
    onSeen: () => actions.countView(video.id),
  });
  const hiding = useCover(!isCurrent);
  // Without a dependency list the handle is made anew after each render. It has to be, because
  // `toggle` closes over the `isPaused` of its own render, and an old one would set the wrong
  // state.
  useImperativeHandle(ref, () => ({ toggle: playback.toggle }));
  // With a height of 800, an upright video gets all 800 and others get 576. A square one counts as
  // not upright, and so does a size still unknown (0 by 0).
  const area = isStrip ? STRIP : size.height > size.width ? height : height * WIDE_SHARE;
  // The height of the picture itself at full width, never more than its area. On a screen 400
  // wide, a 1600 by 900 video is 225 high; in an area of 576 that leaves 175.5 above it, and the
  // tools button starts a little below that edge. The check for a width above 0 avoids dividing by
  // zero.
  const shown = size.width > 0 ? Math.min(area, (CONST.width * size.height) / size.width) : area;
  const cover = coverOf(video);
  const source = sourceOf(video);
  // Without a source no player is mounted, so no error event could ever come and the state would
  // stay at `loads`; hence `failed` is set here.
  const state = !isCurrent ? 'rests' : source ? playback.state : 'failed';
  return (
    <View
      style={[styles.page, { top: video.place * height, height }, isStrip && styles.dark]}
      // Those that lie beside the screen are nobody's business.
      {...hiding}
    >
      <View style={{ height: area }}>
        {isCurrent && source && (
          <InlineVideoPlayer
            ref={player}
            source={source}
            poster={cover}
            repeat
            paused={playback.isPaused}
            playerBackgroundColor={isStrip ? colors.black : GROUND}
            style={styles.fill}
            {...events}
          />
        )}
        {/* Always there, so that nothing flickers when a player comes or goes. */}
        <View style={[styles.cover, isCurrent && playback.hasFrame && styles.hidden]}>
          <Image
            source={cover}
            style={styles.fill}
            contentFit="contain"
            onLoad={loaded => setSize(known => (known.width ? known : loaded.source))}
          />
        </View>
        <PlayLayer state={state} showsSign={playback.showsSign} onToggle={playback.toggle} />
        {/* In a corner of the picture, which has no place before its shape is known. */}
        {!isStrip && size.width > 0 && (
          <Pressable
            style={[styles.tools, { top: Math.max(scaleSize(16), (area - shown) / 2 + scaleSize(16)) }]}
            onPress={() => player.current?.openTools()}
            hitSlop={8}
            accessibilityRole="button"
            accessibilityLabel="播放器调节"
          >
            <Icon name="options" size={36} color={colors.white} />
          </Pressable>
        )}
      </View>
      {!isStrip && (
        <>
          <VideoPanel
            video={video}
            seconds={playback.seconds}
            duration={playback.duration}
            onSeek={playback.seek}
            onTrial={
              wxAllowed() ? () => navigate('CourseDetailAli', { id: video.course_id ?? 0, tabs_id: 6 }) : undefined
            }
          />
          <View style={styles.actions}>
            <ActionColumn
              video={video}
              isSharing={isSharing}
              onLike={() => actions.like(video)}
              onComment={() => actions.comment(video)}
              onCollect={() => actions.collect(video)}
              onShare={() => actions.share(video)}
            />
          </View>
        </>
      )}
    </View>
  );
}

/**
 * The cover comes after the player in the tree and so lies over it, with a ground of its own that
 * hides the player beside a contained picture. `overflow` keeps a page's content out of the
 * neighbours that lie directly above and below.
 */
const styles = StyleSheet.create({
  page: { position: 'absolute', left: 0, right: 0, backgroundColor: GROUND, overflow: 'hidden' },
  dark: { backgroundColor: colors.black },
  fill: { flex: 1 },
  cover: { position: 'absolute', inset: 0, backgroundColor: GROUND },
  hidden: { display: 'none' },
  tools: {
    position: 'absolute',
    right: scaleSize(20),
    width: scaleSize(60),
    height: scaleSize(60),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleSize(30),
    backgroundColor: colors.shade,
  },
  actions: { position: 'absolute', right: scaleSize(20), bottom: scaleSize(268) },
});
