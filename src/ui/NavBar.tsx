import { Image, Pressable, StyleSheet, Text, View, type ImageStyle, type StyleProp } from 'react-native';

import { goBack } from '@/app/navigation';
import { CONST } from './CONST';
import { scaleSize } from './scale';
import { BACK_ICON, TitleRow } from './TitleRow';

export type BarButton = { icon?: string; onPress?: () => void; imgStyle?: StyleProp<ImageStyle> };

type Props = { title?: string; bgColor?: string; leftButton?: BarButton; rightButton?: BarButton };

/** The back arrow that nearly every title bar has. */
export const backButton: BarButton = { icon: BACK_ICON, onPress: goBack };

/** The title bar that a screen draws itself, below the status bar. */
export const NavBar = ({ title, bgColor = '#fff', leftButton, rightButton }: Props) => (
  <View style={{ backgroundColor: bgColor }}>
    <TitleRow
      title={title}
      icon={leftButton?.icon}
      onPress={leftButton?.onPress}
      iconStyle={leftButton?.imgStyle}
      right={rightButton?.icon ? <ShareButton {...rightButton} /> : undefined}
    />
  </View>
);

const ShareButton = ({ icon, onPress, imgStyle }: BarButton) => (
  <Pressable style={styles.share} onPress={onPress} hitSlop={12} accessibilityRole="button">
    <Image source={{ uri: icon }} style={[styles.icon, imgStyle]} />
    <Text style={styles.label}>分享</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  share: { flexDirection: 'row', alignItems: 'center' },
  icon: { width: scaleSize(48), height: scaleSize(48) },
  label: { marginLeft: scaleSize(6), fontSize: CONST.global.sixSize, color: CONST.global.basicDarkColor },
});
