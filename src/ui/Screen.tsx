import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { CONST } from '@/base/CONST';
import { backButton, NavBar } from './NavBar';

type Props = {
  title?: string;
  /** At the right edge of the title bar. */
  right?: ReactNode;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** A screen with a back arrow and a title of its own, below the status bar. */
export const Screen = ({ title, right, children, style }: Props) => (
  <View style={[styles.screen, { paddingTop: CONST.statusheight }, style]}>
    <NavBar title={title} leftButton={backButton} right={right} />
    {children}
  </View>
);

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: '#fff' } });
