import type { ReactNode } from 'react';
import {
  KeyboardAvoidingView,
  Modal,
  Pressable,
  StyleSheet,
  View,
  type KeyboardAvoidingViewProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useIsFocused } from '@react-navigation/native';

import { useBottomBarHeight } from '@/platform/screen';
import { Overlays } from './Overlays';
import { scaleSize } from '@/base/scale';

type Props = {
  isShow?: boolean;
  /** By the system's back button, and by a press on the dark part where `closesOutside` says so. */
  onClose?: () => void;
  closesOutside?: boolean;
  /** The white panel at the bottom. */
  children: ReactNode;
  panelStyle?: StyleProp<ViewStyle>;
  veilStyle?: StyleProp<ViewStyle>;
  /** How the sheet makes room for the on-screen keyboard. */
  keyboard?: Pick<KeyboardAvoidingViewProps, 'behavior' | 'keyboardVerticalOffset'>;
};

/**
 * A panel at the bottom of the whole screen, over a dark veil. The host owns the flag and all data.
 * It steps aside while another screen lies over its own, and draws notes above itself.
 */
export function Sheet(props: Props) {
  const { isShow = false, onClose, closesOutside = false, children, keyboard } = props;
  const focused = useIsFocused();
  const bottomBar = useBottomBarHeight();
  if (!isShow || !focused) return null;
  return (
    <Modal transparent statusBarTranslucent navigationBarTranslucent animationType="fade" onRequestClose={onClose}>
      <KeyboardAvoidingView style={[styles.veil, props.veilStyle]} {...keyboard}>
        <Pressable
          style={styles.outside}
          onPress={closesOutside ? onClose : undefined}
          accessibilityLabel={closesOutside ? '关闭' : undefined}
          accessible={closesOutside}
        />
        <View style={[styles.panel, props.panelStyle]}>
          {children}
          <View style={{ height: bottomBar }} />
        </View>
      </KeyboardAvoidingView>
      <Overlays />
    </Modal>
  );
}

const styles = StyleSheet.create({
  veil: { flex: 1, justifyContent: 'flex-end', backgroundColor: 'rgba(0,0,0,0.65)' },
  outside: { position: 'absolute', inset: 0 },
  panel: {
    borderTopLeftRadius: scaleSize(32),
    borderTopRightRadius: scaleSize(32),
    backgroundColor: '#fff',
    overflow: 'hidden',
  },
});
