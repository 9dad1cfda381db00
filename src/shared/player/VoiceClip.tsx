/*
 * Shows a sound as a row of button, slider and time, and strings several rows into a sequence.
 * `VoiceClip` draws what `useSound` reports and sends presses and slider choices back to it, while
 * `useLeaving` pauses a playing row that has moved out of the window. `VoiceClips` keeps each
 * row's handle by its index, and a row's `onEnd` starts the one after it.
 */
import { useImperativeHandle, useRef, type Ref } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { Icon } from '@/ui/Icon';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';
import { clock } from './playerText';
import { Slider } from './Slider';
import { useLeaving } from './useLeaving';
import { useSound } from './useSound';

type Clip = {
  url: string;
  /** Seconds, where the academy tells them; else the length shows with the first press. */
  duration?: number | string;
};

type Props = Clip & {
  /** Whose voice or what music it is. */
  title?: string;
  /**
   * Comes after the sound has gone back to its start; a pause or a failure doesn't call it.
   */
  onEnd?: () => void;
  ref?: Ref<{ play(): void }>;
};

/** A spoken answer or another sound in a page: a button, and a line that shows how far it is. */
export function VoiceClip({ url, duration, title, onEnd, ref }: Props) {
  const sound = useSound(url, onEnd);
  const { isPlaying, isLoading, position, play } = sound;
  // Without a list of dependencies the handle is renewed with each render, so a caller gets the
  // latest `play`, which knows the current position.
  useImperativeHandle(ref, () => ({ play }));
  const view = useRef<View>(null);
  useLeaving(view, isPlaying, sound.pause);
  // The loaded sound's own length wins. Until then the clip's is used: '40' gives 40, while a
  // missing or unreadable one gives 0 and hides the time.
  const length = sound.duration || Number(duration) || 0;
  // Decides which time is shown: a clip paused at 42 reads 00:42, an untouched one of 12 seconds
  // reads 00:12. After its end the position is 0, and the length shows again.
  const hasStarted = isPlaying || position > 0;
  return (
    <View ref={view} style={styles.clip}>
      <Pressable
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        onPress={sound.toggle}
        hitSlop={8}
        accessibilityRole="button"
        accessibilityLabel={isPlaying ? '暂停语音' : '播放语音'}
      >
        {isLoading ? <Spinner color={colors.ink} /> : <Icon name={isPlaying ? 'pause' : 'play'} size={36} />}
      </Pressable>
      <View style={styles.middle}>
        {title ? (
          <Text look="small" lines={1}>
            {title}
          </Text>
        ) : null}
        <View style={styles.line}>
          <Slider
            onLight
            label="语音进度"
            value={position}
            max={length}
            disabled={sound.duration === 0}
            onChoose={sound.seek}
          />
        </View>
      </View>
      {(hasStarted || length > 0) && (
        <Text look="note" style={styles.time}>
          {clock(hasStarted ? position : length)}
        </Text>
      )}
    </View>
  );
}

/** Several clips that belong together: when one has ended, the next begins. */
export function VoiceClips({ clips }: { clips: Clip[] }) {
  // React puts null here when a row goes, and after the last row there is no entry; the `?.` below
  // covers both.
  const players = useRef<({ play(): void } | null)[]>([]);
  return clips.map((clip, i) => (
    <VoiceClip
      key={i}
      {...clip}
      ref={player => {
        // The braces keep the player from being returned, as React takes what a ref callback
        // returns for its cleanup.
        players.current[i] = player;
      }}
      onEnd={() => players.current[i + 1]?.play()}
    />
  ));
}

/**
 * `time` has a least width and digits of equal width, so the slider beside it keeps its length
 * while the seconds run.
 */
const styles = StyleSheet.create({
  clip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(20),
    paddingVertical: scaleSize(12),
    paddingHorizontal: scaleSize(20),
    borderRadius: scaleSize(20),
    backgroundColor: colors.cream,
  },
  button: {
    width: scaleSize(64),
    height: scaleSize(64),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleSize(32),
    backgroundColor: colors.brand,
  },
  pressed: { opacity: 0.75 },
  // The knob stands half outside its line.
  middle: { flex: 1, paddingLeft: scaleSize(8) },
  line: { flexDirection: 'row' },
  time: { minWidth: scaleSize(68), textAlign: 'right', fontVariant: ['tabular-nums'] },
});
