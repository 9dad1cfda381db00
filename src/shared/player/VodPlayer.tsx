import { useImperativeHandle, type Ref } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Image, type ImageSource } from 'expo-image';

import { PlayerView } from '@/platform/aliPlayer';
import { StatusBar } from '@/platform/statusBar';
import { Icon } from '@/ui/Icon';
import { Controls, QualityPanel } from './Controls';
import { useVodPlayer, type PlayerHandle, type VodPlayerProps } from './useVodPlayer';

export type { PlayerHandle };

type Props = VodPlayerProps & {
  ref?: Ref<PlayerHandle>;
  disableSeek?: boolean;
  disableFullscreen?: boolean;
  thumbnail?: string | ImageSource;
  /** Keeps the poster until somebody wants to see the video, not just until it could be shown. */
  posterUntilPlay?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Plays a video of the cloud's or any address, with its controls. */
export function VodPlayer({ ref, ...props }: Props) {
  const { video, vid = '', playAuth = '', regionId, autoplay = false, thumbnail, posterUntilPlay } = props;
  const { state, commands, events, controls, handle } = useVodPlayer(props);
  useImperativeHandle(ref, () => handle);
  // Also over a video that has failed: another press is all that helps it.
  const waits = !state.isPlaying || state.hasFailed;
  const poster = thumbnail && (posterUntilPlay ? !state.hasStarted : !state.isPrepared);
  return (
    <Pressable style={[styles.box, props.style]} onPress={controls.showControls} accessible={false}>
      {state.isFullScreen && <StatusBar hidden />}
      <PlayerView
        ref={commands}
        sourceUrl={video?.uri}
        sourceVid={vid}
        playAuth={playAuth}
        sourceRegion={regionId || 'cn-shanghai'}
        autoPlay={autoplay}
        playInBackground={state.playInBackground}
        {...events}
      />
      {poster ? (
        <View style={[styles.cover, styles.poster]} pointerEvents="none">
          <Image source={thumbnail} style={styles.cover} contentFit="contain" />
        </View>
      ) : null}
      {state.showQualityDetails && <QualityPanel state={state} />}
      {state.isLoading && !poster && (
        <View style={waits ? styles.disc : [styles.cover, styles.centre]} pointerEvents="none">
          <ActivityIndicator
            style={!waits && styles.spinner}
            size="large"
            color="#fff"
            accessibilityLabel="视频加载中"
          />
        </View>
      )}
      {waits && (
        <Pressable
          style={[styles.disc, styles.play]}
          onPress={controls.play}
          accessibilityRole="button"
          accessibilityLabel="开始播放"
        >
          <Icon name="play" size={64} color="#fff" />
        </Pressable>
      )}
      <Controls
        state={state}
        controls={controls}
        hasQualities={vid !== ''}
        disableSeek={props.disableSeek}
        disableFullscreen={props.disableFullscreen}
      />
    </Pressable>
  );
}

const DISC = 60;

const styles = StyleSheet.create({
  box: { overflow: 'hidden', backgroundColor: '#000', cursor: 'auto' } as object,
  cover: { position: 'absolute', inset: 0 },
  poster: { backgroundColor: '#000' },
  centre: { alignItems: 'center', justifyContent: 'center' },
  disc: {
    position: 'absolute',
    top: '33%',
    alignSelf: 'center',
    width: DISC,
    height: DISC,
    alignItems: 'center',
    justifyContent: 'center',
  },
  play: { borderRadius: DISC / 2, backgroundColor: 'rgba(0,0,0,0.5)' },
  // Seen on a bright picture, too.
  spinner: { width: DISC, height: DISC, borderRadius: DISC / 2, backgroundColor: 'rgba(0,0,0,0.5)' },
});
