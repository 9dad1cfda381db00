import type { ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner, margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { useFootRoom } from '@/platform/footRoom';
import { phone } from '@/platform/os';
import { Screen } from '@/ui/Screen';

type Props = {
  onBack?: () => void;
  /** Where questions are typed; it rises with the on-screen keyboard. */
  panel: ReactNode;
  /** The panel covers what stands above it, nearly to the top. */
  isPanelOpen?: boolean;
  children: ReactNode;
};

const GAP = 20;

/** A screen of the AI assistant. */
export function AskScreen({ onBack, panel, isPanelOpen, children }: Props) {
  const isIphone = phone.os === 'ios';
  const below = useFootRoom(isIphone ? GAP : scaleSize(20));
  return (
    <Screen title="AI学习助手" cards onBack={onBack}>
      <KeyboardAvoidingView
        style={styles.fill}
        // Android ends the whole app above the keyboard.
        behavior={isIphone ? 'padding' : undefined}
        // What lies below the panel lies behind the keyboard.
        keyboardVerticalOffset={scaleSize(20) - below}
      >
        <View style={styles.fill}>
          {/* The panel keeps its place while there is nothing above it yet. */}
          <View style={styles.fill}>{children}</View>
          <View style={[styles.panel, { paddingBottom: below }, isPanelOpen && styles.open]}>{panel}</View>
        </View>
      </KeyboardAvoidingView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  panel: {
    paddingHorizontal: margin,
    paddingTop: scaleSize(20),
    borderTopLeftRadius: corner.card,
    borderTopRightRadius: corner.card,
    backgroundColor: colors.white,
    boxShadow: '0 -2px 12px rgba(138, 90, 0, 0.06)',
  },
  open: { position: 'absolute', top: 50, bottom: 0, left: 0, right: 0, borderRadius: 0 },
});
