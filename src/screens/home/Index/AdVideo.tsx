/*
 * Plays one video in a dialog, either as a 16:9 box with room at its sides or over the whole
 * window. The caller owns the full-screen flag: the player reports a toggle through
 * `onFullScreen`, and the new size comes with the next render. The dialog and the cross share
 * `onClose`, so both ways out end in the same place.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { useScreenSize } from '@/platform/screen';
import { Dialog } from '@/ui/Dialog';
import { Icon } from '@/ui/Icon';
import { VodPlayer } from '@/shared/player/VodPlayer';
import { scaleSize } from '@/base/scale';

type Props = { url: string; fullScreen: boolean; onFullScreen: (on: boolean) => void; onClose: () => void };

/** The video of an advertisement, over everything. */
export function AdVideo({ url, fullScreen, onFullScreen, onClose }: Props) {
  const window = useScreenSize();
  const width = window.width - scaleSize(48);
  // The box and the player take the same size, so the clip fills the frame that cuts its corners.
  // A width of 320 gives a height of 320 * 9 / 16 = 180. In full screen the window's own measures
  // are used, whatever their ratio.
  const size = fullScreen ? window : { width, height: (width * 9) / 16 };
  return (
    <Dialog onClose={onClose} veilStyle={fullScreen ? styles.full : styles.dark}>
      <View style={[styles.box, size, fullScreen && styles.square]}>
        <VodPlayer
          video={{ uri: url }}
          autoplay
          playInBackground={false}
          isFullScreen={fullScreen}
          onToggleFullScreen={onFullScreen}
          style={size}
        />
        <Pressable
          style={styles.close}
          onPress={onClose}
          hitSlop={8}
          accessibilityRole="button"
          accessibilityLabel="关闭视频"
        >
          <Icon name="close" size={36} color={colors.white} />
        </Pressable>
      </View>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  dark: { backgroundColor: 'rgba(0,0,0,0.86)' },
  full: { backgroundColor: colors.black },
  box: { borderRadius: scaleSize(12), overflow: 'hidden', backgroundColor: colors.black },
  square: { borderRadius: 0 },
  close: {
    position: 'absolute',
    top: scaleSize(12),
    right: scaleSize(12),
    width: scaleSize(56),
    height: scaleSize(56),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleSize(28),
    backgroundColor: colors.shade,
  },
});
