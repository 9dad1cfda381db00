/*
 * Asks once more before a withdrawal and names the sum that will arrive. It is open for as long as
 * a sum is passed, so the caller closes it by taking the sum away. Nothing is calculated here: the
 * sum must come with the fee of 6.6% already taken off, as 93.4 for 100.
 */
import { StyleSheet, View } from 'react-native';

import { scaleSize } from '@/base/scale';
import { Dialog, DialogCard } from '@/ui/Dialog';
import { MainButton } from '@/ui/MainButton';
import { Span, Text } from '@/ui/Text';

type Props = {
  /** What arrives; without it there is nothing to confirm. */
  withdrawalmoney?: string;
  /**
   * Called by the plain button and by the dialog's own closing alike, so it has to clear the sum.
   */
  onCancel: () => void;
  onConfirm: () => void;
};

/** The last word before coins leave. */
export const ConfirmDialog = ({ withdrawalmoney, onCancel, onConfirm }: Props) => (
  <Dialog isShow={withdrawalmoney !== undefined} onClose={onCancel}>
    <DialogCard>
      <Text look="title" center>
        确认提现
      </Text>
      <Text center style={styles.words}>
        提现需要扣除6.6%的服务费，实际到账金额为
        <Span bold color="red">
          {withdrawalmoney}
        </Span>
        元，确定要提现吗？
      </Text>
      <View style={styles.buttons}>
        <MainButton title="我再想想" look="plain" onPress={onCancel} style={styles.button} />
        <MainButton title="确定提现" onPress={onConfirm} style={styles.button} />
      </View>
    </DialogCard>
  </Dialog>
);

const styles = StyleSheet.create({
  words: { marginTop: scaleSize(24), marginBottom: scaleSize(40) },
  buttons: { flexDirection: 'row', gap: scaleSize(20) },
  button: { flex: 1, paddingHorizontal: 0 },
});
