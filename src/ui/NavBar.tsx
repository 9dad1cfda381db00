import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { goBack } from '@/services/navigation';
import { colors } from '@/base/colors';
import { room } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Icon } from './Icon';
import { Text } from './Text';

/** A back arrow. */
type BarButton = { onPress?: () => void };

type Props = {
  title?: string;
  bgColor?: string;
  leftButton?: BarButton;
  /** At the right edge; short, for the title stands in the middle. */
  right?: ReactNode;
};

/** The way back that nearly every title bar has. */
export const backButton: BarButton = { onPress: goBack };

/** A title bar, below the status bar: a button at the left, the title centred over the whole width. */
export const NavBar = ({ title, bgColor = colors.white, leftButton, right }: Props) => (
  <View style={[styles.bar, { backgroundColor: bgColor }]}>
    {!!title && (
      <Text look="title" center lines={1} style={styles.title} accessibilityRole="header">
        {title}
      </Text>
    )}
    {leftButton ? (
      <Pressable onPress={leftButton.onPress} style={room(24)} accessibilityRole="button" accessibilityLabel="返回">
        <Icon name="chevron-back" size={48} />
      </Pressable>
    ) : (
      <View />
    )}
    {right}
  </View>
);

const styles = StyleSheet.create({
  bar: {
    height: scaleSize(88),
    paddingHorizontal: scaleSize(28),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  title: { position: 'absolute', left: '20%', width: '60%' },
});
