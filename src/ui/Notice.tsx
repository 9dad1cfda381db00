/*
 * Shows the host's content in a dialog card that scrolls, with one button that calls the same
 * `onClose` as the dialog itself.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { scaleSize } from '@/base/scale';
import { Dialog, DialogCard } from './Dialog';
import { MainButton } from './MainButton';

type Props = { isShow: boolean; onClose: () => void; children: ReactNode };

/** Something to read in the middle of the screen, and to leave. */
export const Notice = ({ isShow, onClose, children }: Props) => (
  <Dialog isShow={isShow} onClose={onClose} closesOutside>
    <DialogCard style={styles.card}>
      <ScrollView style={styles.shrinks} contentContainerStyle={styles.words}>
        {children}
      </ScrollView>
      <MainButton title="我知道了" onPress={onClose} />
    </DialogCard>
  </Dialog>
);

/**
 * `shrinks` doesn't grow, so short words keep the card small; long ones give way and scroll, which
 * leaves the button room.
 */
const styles = StyleSheet.create({
  card: { gap: scaleSize(32) },
  shrinks: { flexGrow: 0, flexShrink: 1 },
  words: { gap: scaleSize(16) },
});
