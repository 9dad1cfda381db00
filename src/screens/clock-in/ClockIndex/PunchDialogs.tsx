/*
 * Two dialogs over one shared frame, `PunchDialog`, which gives them the card, the close button
 * and the main button. `NotPunched` asks for a punch before the background is changed, and
 * `Reward` celebrates a complete day. The parent owns `isShow`; the dialogs only ask to be closed.
 * The 5 in the reward is fixed text and follows no reply.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { wxAllowed } from '@/base/CONST';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { CloseButton } from '@/ui/CloseButton';
import { Dialog, DialogCard } from '@/ui/Dialog';
import { MainButton } from '@/ui/MainButton';
import { Text } from '@/ui/Text';

type Props = { isShow: boolean; onClose: () => void };

/**
 * The main button does nothing but close: it shares `onClose` with the close button and the dialog
 * itself, so a caller cannot tell which of them was used.
 */
const PunchDialog = ({ isShow, onClose, button, children }: Props & { button: string; children: ReactNode }) => (
  <Dialog isShow={isShow} onClose={onClose}>
    <DialogCard style={styles.card}>
      <CloseButton onPress={onClose} />
      {children}
      <MainButton title={button} onPress={onClose} style={styles.button} />
    </DialogCard>
  </Dialog>
);

/** Backgrounds belong to the poster of a punch. */
export const NotPunched = (props: Props) => (
  <PunchDialog {...props} button="确定">
    <Text center style={styles.words}>
      请您先打卡，才可以进行底图替换~
    </Text>
  </PunchDialog>
);

/** Both of today's punches are made. */
export const Reward = (props: Props) => (
  <PunchDialog {...props} button="好的">
    <View style={styles.sun}>
      <Image source={require('@/assets/images/leaf.png')} style={styles.leaf} />
    </View>
    <Text look="title">今日打卡成功</Text>
    <View style={styles.line}>
      <Text>恭喜获得5片小禾穗</Text>
      <Image source={require('@/assets/images/leaf.png')} style={styles.points} />
    </View>
    {wxAllowed() && <Text look="note">记得分享图片到朋友圈哦！</Text>}
  </PunchDialog>
);

/**
 * The card must not clip its content: `sun` is pulled up by 120 of its 200 and would lose its top.
 * Its border lies within the 200, which leaves 200 − 2 × 12 = 176 for the leaf of 120.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: scaleSize(16), overflow: 'visible' },
  words: { marginTop: scaleSize(48) },
  button: { alignSelf: 'stretch', marginTop: scaleSize(24) },
  // Rises above the edge of the card.
  sun: {
    width: scaleSize(200),
    height: scaleSize(200),
    marginTop: -scaleSize(120),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: scaleSize(12),
    borderColor: colors.white,
    borderRadius: corner.round,
    backgroundColor: colors.butter,
  },
  leaf: { width: scaleSize(120), height: scaleSize(120) },
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(4) },
  points: { width: scaleSize(40), height: scaleSize(40) },
});
