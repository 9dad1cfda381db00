import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { goBack } from '@/services/navigation';
import { NavBar } from './NavBar';

type Props = {
  title?: string;
  /** At the right edge of the title bar. */
  right?: ReactNode;
  /** A page of cards, which lie on the light ground. */
  cards?: boolean;
  /** For who does more than go back. */
  onBack?: () => void;
  children: ReactNode;
};

/** A screen with a back arrow and a title of its own, below the status bar. */
export const Screen = ({ title, right, cards = false, onBack = goBack, children }: Props) => {
  const ground = colors[cards ? 'ground' : 'white'];
  return (
    <View style={[styles.screen, { paddingTop: CONST.statusheight, backgroundColor: ground }]}>
      <NavBar title={title} bgColor={ground} leftButton={{ onPress: onBack }} right={right} />
      {children}
    </View>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1 } });
