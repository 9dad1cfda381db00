import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { colors } from '@/base/colors';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { isNull } from '@/base/text';
import { Image } from '@/ui/Image';
import { FullScreen } from './FullScreen';
import { PlaySign } from './PlaySign';
import { useLeaving } from './useLeaving';
import { VodPlayer, type PlayerHandle } from './VodPlayer';

import type { Tools } from './usePlayerTools';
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

/** How far the video is, and how it is shown and heard. */
type Place = { seconds: number; tools?: Tools };

/** Where the video is, once somebody has asked for it. */
type Shown = Place & { isFull: boolean; isPlaying: boolean };

/**
 * A video inside a page or a row of a list: only its cover until it is played, and again when it has
 * left the window. One without an address stays its cover.
 */
export function EmbeddedVideo({ thumbnail, aspect = 16 / 9, fullScreen, style, onLoad, ...props }: Props) {
  const { autoplay = false, playInBackground = false } = props;
  const hasAddress = !isNull(props.video?.uri);
  const [asked, setShown] = useState<Shown | undefined>(
    autoplay ? { isFull: false, seconds: 0, isPlaying: true } : undefined,
  );
  const shown = hasAddress ? asked : undefined;
  const place = useRef<Place>({ seconds: 0 });
  const box = useRef<View>(null);
  // Two, because for a moment both players exist: the next one opens before the last one closes.
  const inPage = useRef<PlayerHandle>(null);
  const inFull = useRef<PlayerHandle>(null);
  const player = shown?.isFull ? inFull : inPage;
  const now = () => {
    const { currentTime = 0, isPlaying = false, tools } = player.current?.getPlaybackSnapshot() ?? {};
    // One that is still loading has not come to its place.
    return { seconds: currentTime || shown?.seconds || 0, isPlaying, tools };
  };
  useLeaving(box, shown?.isFull === false, () => {
    place.current = now();
    setShown(undefined);
  });

  const start = (isFull: boolean) => setShown({ ...place.current, isFull, isPlaying: true });
  const turn = (isFull: boolean) => setShown({ isFull, ...now() });

  const video = shown && (
    <VodPlayer
      {...props}
      ref={player}
      autoplay={shown.isPlaying}
      playInBackground={playInBackground}
      tools={shown.tools}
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
  const cover = thumbnail ? (
    <Image source={pictureUrl(thumbnail)} style={styles.cover} transition={150} recyclingKey={thumbnail} />
  ) : null;
  return (
    <View ref={box} style={[styles.box, { aspectRatio: aspect }, style]}>
      {shown && !shown.isFull ? (
        video
      ) : !hasAddress ? (
        cover
      ) : (
        <Pressable
          style={styles.cover}
          onPress={() => start(false)}
          onLongPress={fullScreen === 'press' ? () => start(true) : undefined}
          accessibilityRole="button"
          accessibilityLabel="开始播放"
        >
          {cover}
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
