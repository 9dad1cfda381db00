import { ActivityIndicator, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { colors } from '@/base/colors';

/** In the middle of whatever room there is: something is on its way. */
export const Waiting = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.waiting, style]}>
    <ActivityIndicator size="small" color={colors.amber} accessibilityLabel="加载中" />
  </View>
);

const styles = StyleSheet.create({ waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
