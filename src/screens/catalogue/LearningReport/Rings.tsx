import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';

import { scaleSize } from '@/base/scale';
import { fractionOf, type Progress } from '../parts/courseFigures';
import { WAYS } from './report';

const STROKE = 6;

/** One arc from twelve o'clock on, over its whole track. */
function Ring({ text, color, size }: { text: string; color: string; size: number }) {
  const side = scaleSize(size);
  const stroke = scaleSize(STROKE);
  const radius = (side - stroke) / 2;
  const length = 2 * Math.PI * radius;
  const fraction = fractionOf(text);
  const circle = { cx: side / 2, cy: side / 2, r: radius, strokeWidth: stroke, fill: 'none' };
  return (
    <Svg width={side} height={side}>
      <Circle {...circle} stroke="#F1EEEE" />
      {fraction > 0 && (
        <Circle
          {...circle}
          stroke={color}
          strokeLinecap="round"
          strokeDasharray={`${length} ${length}`}
          strokeDashoffset={length * (1 - fraction)}
          transform={`rotate(-90 ${side / 2} ${side / 2})`}
        />
      )}
    </Svg>
  );
}

type Props = {
  progress: Progress;
  /** Diameters of the arcs for videos, tests and exercises, as design lengths. */
  sizes: [study: number, test: number, practice: number];
  /** In the middle. */
  children: ReactNode;
};

/** Videos, tests and exercises of one stage, each an arc inside the last. */
export const Rings = ({ progress, sizes, children }: Props) => (
  <View style={[styles.rings, { width: scaleSize(sizes[0]), height: scaleSize(sizes[0]) }]}>
    {(['study', 'test', 'practice'] as const).map((way, i) => (
      <View key={way} style={styles.ring}>
        <Ring text={progress[way]} color={WAYS[way]} size={sizes[i]} />
      </View>
    ))}
    {children}
  </View>
);

const styles = StyleSheet.create({
  rings: { alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
});
