/*
 * Draws a dialog that says what a voucher is for and shows the consultant's QR code. The caller
 * holds the open state and gets every closing tap through `onClose`. The pressable wraps all of
 * the card's content, so a tap on the card closes it just like one outside.
 */
import { Pressable, StyleSheet } from 'react-native';

import { colors } from '@/base/colors';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { Dialog, DialogCard } from '@/ui/Dialog';
import { Icon } from '@/ui/Icon';
import { Image } from '@/ui/Image';
import { Span, Text } from '@/ui/Text';

/**
 * `code` is a bare address with no loading or failure state, so the caller should open the dialog
 * only once it has one.
 */
type Props = { isShow: boolean; code: string; onClose: () => void };

/** Who takes vouchers where WeChat's mini program is not to be had. A tap anywhere closes it. */
export const ConsultantDialog = ({ isShow, code, onClose }: Props) => (
  <Dialog isShow={isShow} onClose={onClose} closesOutside>
    <DialogCard style={styles.card}>
      <Pressable style={styles.page} onPress={onClose} accessible={false}>
        <Text look="heading" center>
          当前代金券仅在购买课程时使用
        </Text>
        <Text center>
          请联系
          <Span bold color="honey">
            【学习顾问】
          </Span>
          进行咨询
        </Text>
        <Image source={pictureUrl(code)} style={styles.code} accessibilityLabel="学习顾问的二维码" />
        <Icon name="chevron-up" size={28} color={colors.amber} />
        <Text look="note">长按二维码咨询</Text>
      </Pressable>
    </DialogCard>
  </Dialog>
);

/**
 * The padding sits on `page` and not on `card`, so that the pressable area reaches the card's
 * edges.
 */
const styles = StyleSheet.create({
  card: { width: scaleSize(620), padding: 0, backgroundColor: colors.cream },
  page: { alignItems: 'center', gap: scaleSize(16), padding: scaleSize(40) },
  code: { width: scaleSize(240), height: scaleSize(240), marginTop: scaleSize(16), backgroundColor: colors.white },
});
