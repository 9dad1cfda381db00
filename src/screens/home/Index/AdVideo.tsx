import { Modal, Pressable, StyleSheet, View } from 'react-native';

import { useScreenSize } from '@/platform/screen';
import { Icon } from '@/ui/Icon';
import { VodPlayer } from '@/shared/player/VodPlayer';
import { scaleSize } from '@/base/scale';

type Props = { url: string; fullScreen: boolean; onFullScreen: (on: boolean) => void; onClose: () => void };

/** The video of an advertisement, over everything. */
export function AdVideo({ url, fullScreen, onFullScreen, onClose }: Props) {
  const window = useScreenSize();
  const width = window.width - scaleSize(48);
  const size = fullScreen ? window : { width, height: (width * 9) / 16 };
  return (
    <Modal transparent animationType="fade" onRequestClose={onClose} statusBarTranslucent navigationBarTranslucent>
      <View style={[styles.veil, fullScreen && styles.full]}>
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
            <Icon name="close" size={36} color="#fff" />
          </Pressable>
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  veil: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.86)' },
  full: { backgroundColor: '#000' },
  box: { borderRadius: scaleSize(12), overflow: 'hidden', backgroundColor: '#000' },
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
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
});
