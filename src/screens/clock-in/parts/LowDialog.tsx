import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { useBottomBarHeight } from '@/platform/screen';
import { Dialog } from '@/ui/Dialog';
import { Icon } from '@/ui/Icon';

type Props = {
  isShow: boolean;
  hide: () => void;
  /** How far down the card begins, as a part of the screen's height. */
  from?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A white card with a cross below it. What is too long for the screen scrolls in the card. */
export function LowDialog({ isShow, hide, from = 1 / 4, style, children }: Props) {
  const paddingBottom = useBottomBarHeight() + scaleSize(32);
  return (
    <Dialog isShow={isShow} onClose={hide} closesOutside veilStyle={styles.dark}>
      <View style={[styles.column, { paddingTop: CONST.height * from, paddingBottom }]}>
        <ScrollView style={styles.card} contentContainerStyle={style} tabIndex={0}>
          {children}
        </ScrollView>
        <Pressable onPress={hide} hitSlop={12} accessibilityRole="button" accessibilityLabel="关闭">
          <Icon name="close-circle-outline" size={64} color={colors.white} />
        </Pressable>
      </View>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  // The cross stands on it.
  dark: { backgroundColor: 'rgba(0,0,0,0.68)' },
  column: {
    flex: 1,
    alignSelf: 'stretch',
    alignItems: 'center',
    gap: scaleSize(32),
    paddingHorizontal: scaleSize(40),
    pointerEvents: 'box-none',
  },
  card: {
    alignSelf: 'stretch',
    flexGrow: 0,
    flexShrink: 1,
    borderRadius: corner.large,
    backgroundColor: colors.white,
  },
});
