import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Spinner } from './Spinner';

/** In the middle of whatever room there is: something is on its way. */
export const Waiting = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.waiting, style]}>
    <Spinner accessibilityLabel="加载中" />
  </View>
);

const styles = StyleSheet.create({ waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
