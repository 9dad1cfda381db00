/*
 * Draws a horizontal bar whose coloured part takes its width from a percentage, and presents it to
 * screen readers as one progress element.
 */
import { StyleSheet, View } from 'react-native';

import { colors, type ColorName } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';

type Props = {
  /** Per cent; what lies beyond 0 or 100 draws like these. */
  progress: number;
  color?: ColorName;
  thin?: boolean;
};

export const ProgressBar = ({ progress, color = 'green', thin = false }: Props) => {
  // Keeps the width within the track: 130 gives "100%" and −10 gives "0%".
  const width = `${Math.min(100, Math.max(0, progress))}%` as const;
  return (
    <View
      style={[styles.track, thin && styles.thin]}
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel="进度"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={progress}
    >
      <View style={[styles.done, { width, backgroundColor: colors[color] }]} />
    </View>
  );
};

/**
 * The track clips what it holds, so the coloured part stays within the rounded ends. `thin`
 * changes only the height, and the coloured part follows because its own height is relative.
 */
const styles = StyleSheet.create({
  track: { height: scaleSize(18), borderRadius: corner.round, overflow: 'hidden', backgroundColor: colors.edge },
  thin: { height: scaleSize(10) },
  done: { height: '100%', borderRadius: corner.round },
});
