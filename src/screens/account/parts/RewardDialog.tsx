/*
 * Appears as long as `reward` is set and draws nothing otherwise. `useSaveProfile` sets it after a
 * rewarded save, and both the dialog's own closing and the button end in `onClose`, which clears
 * it. The message comes from the answer, the figure is fixed.
 */
import { StyleSheet } from 'react-native';

import { Dialog, DialogCard } from '@/ui/Dialog';
import { MainButton } from '@/ui/MainButton';
import { Text } from '@/ui/Text';
import { scaleSize } from '@/base/scale';

import type { SaveResult } from './profile';

/** Points for a profile that is complete now. */
export const RewardDialog = ({ reward, onClose }: { reward?: SaveResult; onClose: () => void }) =>
  reward ? (
    <Dialog onClose={onClose}>
      <DialogCard>
        <Text look="title" center>
          获取小禾穗
        </Text>
        <Text look="figure" center color="honey" style={styles.points}>
          +100
        </Text>
        <Text center color="muted" style={styles.message}>
          {reward.message}
        </Text>
        <MainButton title="我知道了" onPress={onClose} />
      </DialogCard>
    </Dialog>
  ) : null;

/**
 * The line height grows along with the enlarged figure, 110 to 80, to leave it room.
 */
const styles = StyleSheet.create({
  points: { marginTop: scaleSize(32), fontSize: scaleSize(80), lineHeight: scaleSize(110) },
  message: { marginTop: scaleSize(12), marginBottom: scaleSize(40) },
});
