import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { CONST } from './CONST';
import { backButton, NavBar } from './NavBar';

type Props = { title?: string; children: ReactNode; style?: StyleProp<ViewStyle> };

/** A screen with a back arrow and a title of its own, below the status bar. */
export const Screen = ({ title, children, style }: Props) => (
  <View style={[styles.screen, { paddingTop: CONST.statusheight }, style]}>
    <NavBar title={title} leftButton={backButton} />
    {children}
  </View>
);

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: '#fff' } });
