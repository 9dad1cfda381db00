import { useState, type ReactNode } from 'react';
import {
  Animated,
  KeyboardAvoidingView,
  Pressable,
  StyleSheet,
  View,
  type KeyboardAvoidingViewProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { phone } from '@/platform/os';
import { screenSize, useBottomBarHeight } from '@/platform/screen';
import { CloseButton } from './CloseButton';
import { Overlay, useEntrance, useIsTopLayer } from './Overlay';
import { Text } from './Text';

type Props = {
  isShow?: boolean;
  /** By the cross beside the title, the back button, and a press on the dark part where `closesOutside` says so. */
  onClose?: () => void;
  closesOutside?: boolean;
  /** What else such a press does: it is for what is seen above the sheet. */
  outside?: { label: string; onPress: () => void };
  /** In a bar at the top, with a cross. */
  title?: string;
  /** What it is called where it has a title of its own. */
  name?: string;
  /** The white panel at the bottom. It grows with its content, up to nearly the whole screen. */
  children: ReactNode;
  panelStyle?: StyleProp<ViewStyle>;
  veilStyle?: StyleProp<ViewStyle>;
  /** Where the usual way of making room for the on-screen keyboard doesn't suit. */
  keyboard?: Pick<KeyboardAvoidingViewProps, 'behavior' | 'keyboardVerticalOffset'>;
};

/** A panel at the bottom of the whole screen, over a dark veil. The host owns the flag and all data. */
export const Sheet = ({ isShow = false, ...props }: Props) =>
  isShow ? (
    <Overlay onClose={props.onClose} name={props.title ?? props.name} glides>
      <Open {...props} />
    </Overlay>
  ) : null;

const SLIDE = 220;

function Open({ onClose, closesOutside = false, outside, title, children, keyboard, ...props }: Props) {
  // The cross in the bar says it already.
  const veil = closesOutside ? { label: title && onClose ? undefined : '关闭', onPress: onClose } : outside;
  const bottomBar = useBottomBarHeight();
  const way = useEntrance(SLIDE);
  // Out of sight until its height is known.
  const [height, setHeight] = useState(() => screenSize().height);
  const translateY = way.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  return (
    <KeyboardAvoidingView
      style={styles.screen}
      // Android ends the whole app above the keyboard.
      behavior={phone.os === 'ios' ? 'padding' : undefined}
      {...keyboard}
      enabled={useIsTopLayer()}
    >
      <Animated.View style={[styles.veil, props.veilStyle, { opacity: way }]}>
        <Pressable
          style={styles.fill}
          onPress={veil?.onPress}
          accessibilityRole={veil?.label ? 'button' : undefined}
          accessibilityLabel={veil?.label}
          accessible={!!veil?.label}
          // To close it, keys have Escape.
          tabIndex={outside ? 0 : -1}
        />
      </Animated.View>
      <Animated.View
        style={[styles.panel, props.panelStyle, { transform: [{ translateY }] }]}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      >
        {title && (
          <View style={styles.bar}>
            <Text look="heading">{title}</Text>
            {onClose && <CloseButton onPress={onClose} />}
          </View>
        )}
        {children}
        <View style={{ height: bottomBar }} />
      </Animated.View>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end', overflow: 'hidden' },
  fill: { flex: 1 },
  veil: { position: 'absolute', inset: 0, backgroundColor: colors.veil },
  panel: {
    flexShrink: 1,
    maxHeight: '92%',
    borderTopLeftRadius: corner.large,
    borderTopRightRadius: corner.large,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  bar: { height: scaleSize(96), alignItems: 'center', justifyContent: 'center' },
});
