import type { ReactNode } from 'react';
import { Keyboard, ScrollView, StyleSheet } from 'react-native';

import { useUnsaved } from '@/services/unsaved';
import { ActionBar } from './ActionBar';
import { cardPage } from './Card';
import { MainButton } from './MainButton';
import { useAsksToLeave } from './useAsksToLeave';

type Props = {
  /** What is on the button. */
  action: string;
  /** It is on its way. The cards rest then: what is sent is what is seen. Whoever goes back is asked first. */
  busy?: boolean;
  /** Something is missing yet: the button is grey. */
  disabled?: boolean;
  /** The button was another one a moment ago; see `useRest`. */
  resting?: boolean;
  onSubmit: () => void;
  /** A calm button before the main one. */
  beside?: ReactNode;
  children: ReactNode;
};

/** Cards to write on, and below them the button that sends it all. */
export function Form({ action, busy = false, disabled, resting, onSubmit, beside, children }: Props) {
  useAsksToLeave(busy);
  useUnsaved(true);
  return (
    <>
      <ScrollView
        contentContainerStyle={[cardPage, busy && styles.resting]}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="interactive"
        automaticallyAdjustKeyboardInsets
      >
        {children}
      </ScrollView>
      <ActionBar>
        {beside}
        <MainButton
          title={action}
          busy={busy}
          disabled={disabled}
          resting={resting}
          onPress={() => {
            Keyboard.dismiss();
            onSubmit();
          }}
          style={styles.button}
        />
      </ActionBar>
    </>
  );
}

const styles = StyleSheet.create({
  resting: { opacity: 0.6, pointerEvents: 'none' },
  button: { flex: 1 },
});
