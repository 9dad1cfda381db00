/*
 * Draws a dialog that asks the learner to reach the study consultant, and shows the ways to do so
 * beside a QR code. It holds no state: the caller opens it through `isShow`, and the dialog and
 * its close button both report back through the same `onClose`. Loading and failure of the QR code
 * are left to `ConsultantCode`.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { ContactWays } from '@/shared/consultant/ContactWays';
import { CloseButton } from '@/ui/CloseButton';
import { Dialog, DialogCard } from '@/ui/Dialog';
import { Text } from '@/ui/Text';
import { ConsultantCode, type Code } from './ConsultantCode';

/**
 * `code` is a whole loading state and not just an address, so the dialog can open before the
 * picture has come.
 */
type Props = { isShow: boolean; onClose: () => void; code: Code };

/** Some courses begin once the consultant has confirmed them. */
export const AppointmentDialog = ({ isShow, onClose, code }: Props) => (
  <Dialog isShow={isShow} onClose={onClose}>
    <DialogCard style={styles.card}>
      <CloseButton onPress={onClose} />
      <Text look="title" center style={styles.title}>
        您的课程需要联系学习顾问帮您确认
      </Text>
      <View style={styles.heading}>
        <View style={styles.bar} />
        <Text look="heading">联系方式</Text>
      </View>
      <ContactWays hint="用微信扫描添加">
        <ConsultantCode code={code} size={316} />
      </ContactWays>
    </DialogCard>
  </Dialog>
);

const styles = StyleSheet.create({
  card: { width: scaleSize(650), gap: scaleSize(24) },
  title: { marginHorizontal: scaleSize(40) },
  heading: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(14) },
  bar: { width: scaleSize(8), height: scaleSize(32), borderRadius: corner.round, backgroundColor: colors.brand },
});
