/*
 * Lays its children over a picture that fills the whole block behind them.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Image } from '@/ui/Image';

/** The morning picture above what the question service offers. */
export const ServiceTop = ({ children }: { children: ReactNode }) => (
  <View style={styles.top}>
    <Image source={require('@/assets/images/service-top.jpg')} style={StyleSheet.absoluteFill} contentFit="cover" />
    {children}
  </View>
);

/**
 * A minimum and not a fixed height: taller content stretches the block, and the absolutely placed
 * picture stretches with it.
 */
const styles = StyleSheet.create({
  top: {
    minHeight: scaleSize(360),
    justifyContent: 'center',
    gap: scaleSize(16),
    paddingVertical: scaleSize(32),
    paddingHorizontal: margin,
  },
});
