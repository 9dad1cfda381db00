import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { PlaySign } from '@/shared/player/PlaySign';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';

/** What a video says of itself; one that rests is not the one that fills the screen. */
export type PlayState = 'rests' | 'loads' | 'failed' | 'paused' | 'plays';

type Props = {
  state: PlayState;
  /** While it plays: that a press halts it. */
  showsSign?: boolean;
  /** It rests without a sign. */
  isQuiet?: boolean;
  onToggle: () => void;
};

/**
 * Lies over a whole video: a press halts it or lets it go on, once it has come. It stays the same in every state, for
 * what is taken away from under a finger takes the finger along in a browser.
 */
export function PlayLayer({ state, showsSign = false, isQuiet = false, onToggle }: Props) {
  const isPaused = state === 'paused';
  const isButton = isPaused || state === 'plays';
  return (
    <Pressable
      style={[styles.layer, isPaused && styles.paused]}
      onPress={() => isButton && onToggle()}
      accessibilityRole="button"
      accessibilityLabel={state === 'plays' ? '暂停' : '播放'}
      aria-disabled={!isButton}
    >
      <View pointerEvents="none">
        {state === 'rests' && !isQuiet && <PlaySign size={80} />}
        {state === 'loads' && (
          <Spinner size="large" color={colors.white} style={styles.spinner} accessibilityLabel="视频加载中" />
        )}
        {state === 'failed' && (
          <Text color="white" style={styles.failure}>
            视频播放出问题啦！
          </Text>
        )}
        {isPaused && !isQuiet && <PlaySign size={92} />}
        {state === 'plays' && showsSign && <PlaySign size={92} icon="pause" />}
      </View>
    </Pressable>
  );
}

const DISC = scaleSize(116);

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center', cursor: 'auto' } as object,
  paused: { backgroundColor: 'rgba(0,0,0,0.12)' },
  // Seen on a bright picture, too.
  spinner: { width: DISC, height: DISC, borderRadius: DISC / 2, backgroundColor: colors.shade },
  failure: {
    paddingVertical: scaleSize(16),
    paddingHorizontal: scaleSize(32),
    borderRadius: corner.round,
    backgroundColor: colors.shade,
  },
});
