import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';

/** How far a page has loaded, along the upper edge of its screen. */
export const LoadingBar = ({ progress }: { progress: number }) =>
  progress === 1 ? null : (
    <View
      style={styles.track}
      accessibilityRole="progressbar"
      accessibilityLabel="加载中"
      aria-valuenow={Math.round(progress * 100)}
    >
      {/* Something shows from the start, when nothing is known yet. */}
      <View style={[styles.bar, { width: `${Math.max(progress * 100, 8)}%` }]} />
    </View>
  );

const styles = StyleSheet.create({
  track: { position: 'absolute', top: 0, left: 0, right: 0, height: 3, backgroundColor: colors.cream },
  bar: { height: 3, borderTopRightRadius: 2, borderBottomRightRadius: 2, backgroundColor: colors.brand },
});
