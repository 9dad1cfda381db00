import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { Image, type ImageProps } from './Image';
import { colors } from '@/base/colors';
import { nativeDriver } from '@/platform/animation';

type Props = Omit<ImageProps, 'source'> & {
  source?: ImageProps['source'];
  /** Shown while the picture loads, in place of a plain block. */
  customPlaceholder?: ReactNode;
  placeholderColor?: string;
};

const PULSE = 1200;

/** A picture that breathes over a quiet block until it is there. */
export function PlaceholderImage({ customPlaceholder, placeholderColor = colors.edge, style, ...picture }: Props) {
  const [loading, setLoading] = useState(!!picture.source);
  const [breath] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!loading) return;
    const timing = Animated.timing(breath, {
      toValue: 1,
      duration: PULSE,
      easing: Easing.linear,
      useNativeDriver: nativeDriver,
      // Lists wait for the end of an interaction before they ask for more.
      isInteraction: false,
    });
    const loop = Animated.loop(timing);
    loop.start();
    return () => {
      loop.stop();
      breath.setValue(0);
    };
  }, [loading, breath]);
  const opacity = breath.interpolate({ inputRange: [0, 0.5, 1], outputRange: [1, 0.5, 1] });
  return (
    <Animated.View style={[style as object, { opacity }]}>
      <Image
        {...picture}
        style={StyleSheet.absoluteFill}
        onLoadStart={() => {
          setLoading(true);
          picture.onLoadStart?.();
        }}
        onLoadEnd={() => {
          setLoading(false);
          picture.onLoadEnd?.();
        }}
      />
      {loading && (
        <View style={StyleSheet.absoluteFill}>
          {customPlaceholder ?? <View style={[styles.block, { backgroundColor: placeholderColor }]} />}
        </View>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ block: { flex: 1 } });
