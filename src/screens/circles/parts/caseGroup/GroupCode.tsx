/*
 * Turns `code` into a picture in a dialog, above a line of text that asks for a long press on it.
 * Nothing is kept here: the parent holds `isShow`, and both the close button and the dialog itself
 * ask for its end through `hide`.
 */
import { StyleSheet, View } from 'react-native';

import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { CloseButton } from '@/ui/CloseButton';
import { Dialog, DialogCard } from '@/ui/Dialog';
import { Image } from '@/ui/Image';
import { Span, Text } from '@/ui/Text';
import { WeChatIcon } from '@/ui/WeChatIcon';

/**
 * Without a `code` the image gets that empty value as its source, and `pictureUrl` is not called.
 */
type Props = { code?: string; isShow: boolean; hide: () => void };

/** The QR code of the group that talks about cases. */
export const GroupCode = ({ code, isShow, hide }: Props) => (
  <Dialog isShow={isShow} onClose={hide}>
    <DialogCard style={styles.card}>
      <CloseButton onPress={hide} />
      <Image source={code && pictureUrl(code)} style={styles.code} accessibilityLabel="医案讨论群二维码" />
      <View style={styles.line}>
        <WeChatIcon size={36} />
        <Text look="small" center>
          长按识别二维码
          <Span color="honey">[进入医案讨论群]</Span>
        </Text>
      </View>
      <Text look="note" center>
        和优秀的学友一起学习
      </Text>
    </DialogCard>
  </Dialog>
);

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: scaleSize(20), paddingTop: scaleSize(100) },
  code: { width: scaleSize(320), height: scaleSize(320) },
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(8) },
});
