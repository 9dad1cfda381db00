import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { Image } from '@/ui/Image';
import { FullScreen } from './FullScreen';
import { PlaySign } from './PlaySign';
import { useLeaving } from './useLeaving';
import { VodPlayer, type PlayerHandle } from './VodPlayer';

import type { VodPlayerProps } from './useVodPlayer';

type Props = Pick<
  VodPlayerProps,
  'video' | 'autoplay' | 'repeat' | 'muted' | 'playInBackground' | 'onLoad' | 'onProgress' | 'onEnd' | 'onError'
> & {
  /** The cover's address. */
  thumbnail?: string;
  /** Width by height. */
  aspect?: number;
  /** How the learner gets to it: by a button, or by a long press. Without it the video stays in its place. */
  fullScreen?: 'button' | 'press';
  hideDuration?: boolean;
  /** Its width and margins; it is as wide as its place otherwise. */
  style?: StyleProp<ViewStyle>;
};

/** Where the video is, once somebody has asked for it. */
type Shown = { isFull: boolean; seconds: number; isPlaying: boolean };

/**
 * A video inside a page or a row of a list: only its cover until it is played, and again when it has
 * left the window.
 */
export function EmbeddedVideo({ thumbnail, aspect = 16 / 9, fullScreen, style, onLoad, ...props }: Props) {
  const { autoplay = false, playInBackground = false } = props;
  const [shown, setShown] = useState<Shown | undefined>(
    autoplay ? { isFull: false, seconds: 0, isPlaying: true } : undefined,
  );
  const place = useRef(0);
  const box = useRef<View>(null);
  // Two, because for a moment both players exist: the next one opens before the last one closes.
  const inPage = useRef<PlayerHandle>(null);
  const inFull = useRef<PlayerHandle>(null);
  const player = shown?.isFull ? inFull : inPage;
  const now = () => {
    const { currentTime = 0, isPlaying = false } = player.current?.getPlaybackSnapshot() ?? {};
    // One that is still loading has not come to its place.
    return { seconds: currentTime || shown?.seconds || 0, isPlaying };
  };
  useLeaving(box, shown?.isFull === false, () => {
    place.current = now().seconds;
    setShown(undefined);
  });

  const start = (isFull: boolean) => setShown({ isFull, seconds: place.current, isPlaying: true });
  const turn = (isFull: boolean) => setShown({ isFull, ...now() });

  const video = shown && (
    <VodPlayer
      {...props}
      ref={player}
      autoplay={shown.isPlaying}
      playInBackground={playInBackground}
      hideControlsOnStart={autoplay}
      thumbnail={autoplay ? thumbnail : undefined}
      isFullScreen={shown.isFull}
      disableFullscreen={!shown.isFull && fullScreen !== 'button'}
      fullScreenByPress={fullScreen === 'press'}
      onToggleFullScreen={turn}
      onLoad={event => {
        if (shown.seconds > 0) player.current?.seek(shown.seconds);
        onLoad?.(event);
      }}
      style={StyleSheet.absoluteFill}
    />
  );
  return (
    <View ref={box} style={[styles.box, { aspectRatio: aspect }, style]}>
      {shown && !shown.isFull ? (
        video
      ) : (
        <Pressable
          style={styles.cover}
          onPress={() => start(false)}
          onLongPress={fullScreen === 'press' ? () => start(true) : undefined}
          accessibilityRole="button"
          accessibilityLabel="开始播放"
        >
          {thumbnail ? (
            <Image source={thumbnail} style={styles.cover} transition={150} recyclingKey={thumbnail} />
          ) : null}
          <PlaySign />
        </Pressable>
      )}
      {shown?.isFull && <FullScreen onLeave={() => turn(false)}>{video}</FullScreen>}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { borderRadius: scaleSize(8), overflow: 'hidden', backgroundColor: colors.sand },
  cover: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
});
