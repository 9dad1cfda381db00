import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';

/** Keeps the clock readable while a page without a title bar scrolls below it. */
export const ClockGround = () => <View style={[styles.ground, { height: CONST.statusheight }]} />;

const styles = StyleSheet.create({
  ground: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: colors.ground, opacity: 0.94 },
});
