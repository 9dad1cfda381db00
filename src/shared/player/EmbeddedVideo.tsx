import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import type { ImageSource } from 'expo-image';

import { VodPlayer } from './VodPlayer';

import type { VodPlayerProps } from './useVodPlayer';

type Props = Pick<VodPlayerProps, 'video' | 'repeat' | 'onLoad' | 'onProgress' | 'onEnd' | 'onError'> & {
  thumbnail?: string | ImageSource;
  style?: StyleProp<ViewStyle>;
};

/** A video inside a page: it waits behind its poster and stays in its place. */
export const EmbeddedVideo = ({ style, ...props }: Props) => (
  <VodPlayer {...props} playInBackground={false} disableFullscreen posterUntilPlay style={[styles.box, style]} />
);

const styles = StyleSheet.create({ box: { borderRadius: 4 } });
