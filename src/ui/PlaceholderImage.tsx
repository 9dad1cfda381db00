/*
 * Lays a cover over a picture while it loads, and lets both pulse together. One `loading` flag
 * drives the pulse and the cover, and the picture's own start and end events move it.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Image, type ImageProps } from './Image';
import { colors } from '@/base/colors';
import { Pulse } from '@/platform/pulse';

type Props = Omit<ImageProps, 'source'> & {
  source?: ImageProps['source'];
  /** Shown while the picture loads, in place of a plain block. */
  customPlaceholder?: ReactNode;
  placeholderColor?: string;
};

const PULSE = 600;

/** A picture that breathes over a quiet block until it is there. */
export function PlaceholderImage({ customPlaceholder, placeholderColor = colors.edge, style, ...picture }: Props) {
  // Only the first value comes from the source: without one there is no cover and no pulse.
  const [loading, setLoading] = useState(!!picture.source);
  return (
    <Pulse isOn={loading} time={PULSE} opacity={[1, 0.5]} style={style as object}>
      <Image
        {...picture}
        style={StyleSheet.absoluteFill}
        onLoadStart={() => {
          // A source that changes later loads anew, so the cover has to come back here.
          setLoading(true);
          picture.onLoadStart?.();
        }}
        onLoadEnd={() => {
          // Placed after the spread, this handler replaces the caller's, which is therefore called
          // by hand below.
          setLoading(false);
          picture.onLoadEnd?.();
        }}
      />
      {loading && (
        <View style={StyleSheet.absoluteFill}>
          {customPlaceholder ?? <View style={[styles.block, { backgroundColor: placeholderColor }]} />}
        </View>
      )}
    </Pulse>
  );
}

const styles = StyleSheet.create({ block: { flex: 1 } });
