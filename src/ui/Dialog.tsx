import type { ReactNode } from 'react';
import {
  Animated,
  KeyboardAvoidingView,
  Pressable,
  StyleSheet,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { phone } from '@/platform/os';
import { Overlay, useEntrance, useIsTopLayer } from './Overlay';

type Props = {
  isShow?: boolean;
  /** By the back button, and by a press beside the dialog where `closesOutside` says so. */
  onClose?: () => void;
  closesOutside?: boolean;
  /** The dark part may be darker, where buttons stand on it. */
  veilStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
};

const FADE = 160;

/** Something in the middle of the whole screen, over a dark veil; mostly a `DialogCard`. */
export const Dialog = ({ isShow = true, ...props }: Props) =>
  isShow ? (
    <Overlay onClose={props.onClose} glides>
      <Open {...props} />
    </Overlay>
  ) : null;

function Open({ onClose, closesOutside = false, veilStyle, children }: Props) {
  const opacity = useEntrance(FADE);
  return (
    <Animated.View style={[styles.veil, veilStyle, { opacity }]}>
      <Pressable
        style={StyleSheet.absoluteFill}
        onPress={closesOutside ? onClose : undefined}
        accessibilityRole={closesOutside ? 'button' : undefined}
        accessibilityLabel={closesOutside ? '关闭' : undefined}
        accessible={closesOutside}
        // Keys have Escape.
        tabIndex={-1}
      />
      {/* On Android the whole app already ends above the keyboard. */}
      <KeyboardAvoidingView
        behavior={phone.os === 'ios' ? 'padding' : undefined}
        enabled={useIsTopLayer()}
        style={styles.middle}
      >
        {children}
      </KeyboardAvoidingView>
    </Animated.View>
  );
}

export const DialogCard = ({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.card, style]}>{children}</View>
);

const styles = StyleSheet.create({
  veil: { flex: 1, backgroundColor: colors.veil },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
  card: {
    width: scaleSize(600),
    maxHeight: '86%',
    padding: scaleSize(40),
    borderRadius: corner.large,
    backgroundColor: colors.white,
  },
});
