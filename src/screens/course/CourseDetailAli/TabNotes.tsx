import { StyleSheet, View } from 'react-native';

import { CampNoData } from '@/ui/CampNoData';
import { LoadFailed } from '@/ui/LoadFailed';
import { scaleSize } from '@/base/scale';
import { Waiting as Spinner } from '@/ui/Waiting';

// What a tab of the course's page shows while it has nothing else. The page gives it no height.

export const Waiting = () => <Spinner style={styles.waiting} />;

export const Nothing = ({ text = '暂无信息' }: { text?: string }) => (
  <CampNoData emptymsg={text} nodatastyle={styles.nothing} />
);

export const Broken = ({ refusal, onRetry }: { refusal?: string; onRetry: () => void }) => (
  <View style={styles.broken}>
    <LoadFailed text={refusal || undefined} onRetry={onRetry} />
  </View>
);

const styles = StyleSheet.create({
  waiting: { height: scaleSize(240) },
  nothing: { height: scaleSize(600), justifyContent: 'center' },
  broken: { height: scaleSize(760) },
});
