import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { CampNoData } from '@/ui/CampNoData';
import { CONST } from '@/base/CONST';
import { LoadFailed } from '@/ui/LoadFailed';
import { scaleSize } from '@/base/scale';

// What a tab of the course's page shows while it has nothing else. The page gives it no height.

export const Waiting = () => (
  <ActivityIndicator style={styles.waiting} color={CONST.global.warnColor1} accessibilityLabel="加载中" />
);

export const Nothing = ({ text = '暂无信息' }: { text?: string }) => (
  <CampNoData emptymsg={text} nodatastyle={styles.nothing} />
);

export const Broken = ({ onRetry }: { onRetry: () => void }) => (
  <View style={styles.broken}>
    <LoadFailed onRetry={onRetry} />
  </View>
);

const styles = StyleSheet.create({
  waiting: { marginTop: scaleSize(120) },
  nothing: { height: scaleSize(600), justifyContent: 'center' },
  broken: { height: scaleSize(760) },
});
