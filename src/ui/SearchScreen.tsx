/*
 * Puts a back arrow and the caller's field in one bar, with the page's content below it. The arrow
 * always calls `goBack`; unlike the field and the content, it can't be changed from outside.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { goBack } from '@/services/navigation';
import { Icon } from './Icon';

/** A screen with a search field in place of a title. */
export const SearchScreen = ({ field, children }: { field: ReactNode; children: ReactNode }) => (
  <View style={styles.screen}>
    <View style={styles.bar}>
      <Pressable onPress={goBack} hitSlop={12} accessibilityRole="button" accessibilityLabel="返回">
        <Icon name="chevron-back" size={48} />
      </Pressable>
      {field}
    </View>
    {children}
  </View>
);

/**
 * The bar sets no width for the field: one that should fill the row has to bring its own `flex`.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: CONST.statusheight, backgroundColor: colors.white },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: scaleSize(96),
    paddingLeft: scaleSize(20),
    paddingRight: margin,
  },
});
