import type { ReactNode } from 'react';
import { Keyboard, ScrollView, StyleSheet } from 'react-native';

import { ActionBar } from './ActionBar';
import { cardPage } from './Card';
import { MainButton } from './MainButton';

type Props = {
  /** What is on the button. */
  action: string;
  /** It is on its way. The cards rest then: what is sent is what is seen. */
  busy?: boolean;
  onSubmit: () => void;
  children: ReactNode;
};

/** Cards to write on, and below them the button that sends it all. */
export const Form = ({ action, busy = false, onSubmit, children }: Props) => (
  <>
    <ScrollView
      contentContainerStyle={[cardPage, busy && styles.resting]}
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
    >
      {children}
    </ScrollView>
    <ActionBar>
      <MainButton
        title={action}
        busy={busy}
        onPress={() => {
          Keyboard.dismiss();
          onSubmit();
        }}
        style={styles.button}
      />
    </ActionBar>
  </>
);

const styles = StyleSheet.create({
  resting: { opacity: 0.6, pointerEvents: 'none' },
  button: { flex: 1 },
});
