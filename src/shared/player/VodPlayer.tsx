/*
 * Draws the cloud player's view in a pressable box and lays over it, as the state demands, the
 * cover, the quality panel, the spinner, the play sign and the controls. State and commands come
 * from `useVodPlayer`: the view reports through the hook's `events`, the hook steers the view
 * through `commands`, and the state that comes back decides what is drawn. A parent steers the
 * same player through the ref, which hands out the hook's `handle`.
 */
import { useImperativeHandle, useRef, type Ref } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { PlayerView } from '@/platform/aliPlayer';
import { useKeyFocus } from '@/platform/focus';
import { StatusBar } from '@/platform/statusBar';
import { colors } from '@/base/colors';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { Image } from '@/ui/Image';
import { Spinner } from '@/ui/Spinner';
import { Controls, QualityPanel } from './Controls';
import { PlaySign } from './PlaySign';
import { useVodPlayer, type PlayerHandle, type VodPlayerProps } from './useVodPlayer';

/**
 * Passed on so that a host can take the handle's type from the same place as the component.
 */
export type { PlayerHandle };

type Props = VodPlayerProps & {
  ref?: Ref<PlayerHandle>;
  disableSeek?: boolean;
  disableFullscreen?: boolean;
  hideDuration?: boolean;
  /** The cover's address. */
  thumbnail?: string;
  /** A long press does what the full-screen button does. */
  fullScreenByPress?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Plays a video of the cloud's or any address, with its controls. */
export function VodPlayer({ ref, ...props }: Props) {
  const { video, vid = '', playAuth = '', regionId, autoplay = false, thumbnail } = props;
  const { state, commands, events, controls, handle, isInFront } = useVodPlayer(props);
  useImperativeHandle(ref, () => handle);
  const box = useRef<View>(null);
  // While this is true the controls are drawn as shown, whatever the state says. The state itself
  // stays untouched, so they go back to it afterwards.
  const isInUse = useKeyFocus(box);
  // Also over a video that has failed: another press is all that helps it.
  const waits = !state.isPlaying || state.hasFailed;
  // Holds the address rather than a boolean, as `pictureUrl` needs it below. It turns false once
  // the video is prepared; until then a cover also keeps the spinner away.
  const poster = !state.isPrepared && thumbnail;
  return (
    <Pressable
      ref={box}
      style={[styles.box, props.style]}
      onPress={controls.showControls}
      onLongPress={props.fullScreenByPress ? controls.toggleFullScreen : undefined}
      accessible={false}
      // Where the controls are shown, there is nothing for the box to do.
      tabIndex={waits || state.showControls ? -1 : 0}
    >
      {state.isFullScreen && <StatusBar hidden />}
      <PlayerView
        ref={commands}
        sourceUrl={video?.uri}
        sourceVid={vid}
        playAuth={playAuth}
        sourceRegion={regionId || 'cn-shanghai'}
        autoPlay={autoplay && isInFront}
        playInBackground={state.playInBackground}
        {...events}
      />
      {poster ? (
        <View style={[styles.cover, styles.poster]} pointerEvents="none">
          <Image source={pictureUrl(poster)} style={styles.cover} contentFit="contain" />
        </View>
      ) : null}
      {state.showQualityDetails && <QualityPanel state={state} />}
      {state.isLoading && !poster && (
        <View style={waits ? styles.disc : [styles.cover, styles.centre]} pointerEvents="none">
          <Spinner style={!waits && styles.spinner} size="large" color={colors.white} accessibilityLabel="视频加载中" />
        </View>
      )}
      {waits && (
        <Pressable style={styles.disc} onPress={controls.play} accessibilityRole="button" accessibilityLabel="开始播放">
          <PlaySign size={116} />
        </Pressable>
      )}
      <Controls
        state={isInUse ? { ...state, showControls: true } : state}
        controls={controls}
        hasQualities={vid !== ''}
        disableSeek={props.disableSeek}
        disableFullscreen={props.disableFullscreen}
        hideDuration={props.hideDuration}
      />
    </Pressable>
  );
}

/**
 * Side of the square that the play sign and the spinner share. `top: '50%'` puts its upper edge on
 * the middle of the box, and the negative margin of half its height then centres it.
 */
const DISC = scaleSize(116);

/**
 * With the play sign shown, the spinner takes `disc` too and so turns in the same spot. Without
 * it, the spinner is centred in a full `cover` and brings its own shaded circle.
 */
const styles = StyleSheet.create({
  box: { overflow: 'hidden', backgroundColor: colors.black, cursor: 'auto' } as object,
  cover: { position: 'absolute', inset: 0 },
  poster: { backgroundColor: colors.black },
  centre: { alignItems: 'center', justifyContent: 'center' },
  disc: {
    position: 'absolute',
    top: '50%',
    alignSelf: 'center',
    marginTop: -DISC / 2,
    width: DISC,
    height: DISC,
    alignItems: 'center',
    justifyContent: 'center',
  },
  // Seen on a bright picture, too.
  spinner: { width: DISC, height: DISC, borderRadius: DISC / 2, backgroundColor: colors.shade },
});
