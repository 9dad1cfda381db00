import type { ReactNode } from 'react';
import { View, type ImageStyle, type StyleProp } from 'react-native';

import { goBack } from '@/app/navigation';
import { BACK_ICON, TitleRow } from './TitleRow';

type BarButton = { icon?: string; onPress?: () => void; imgStyle?: StyleProp<ImageStyle> };

type Props = {
  title?: string;
  bgColor?: string;
  leftButton?: BarButton;
  /** At the right edge; short, for the title stands in the middle. */
  right?: ReactNode;
};

/** The back arrow that nearly every title bar has. */
export const backButton: BarButton = { icon: BACK_ICON, onPress: goBack };

/** The title bar that a screen draws itself, below the status bar. */
export const NavBar = ({ title, bgColor = '#fff', leftButton, right }: Props) => (
  <View style={{ backgroundColor: bgColor }}>
    <TitleRow
      title={title}
      icon={leftButton?.icon}
      onPress={leftButton?.onPress}
      iconStyle={leftButton?.imgStyle}
      right={right}
    />
  </View>
);
