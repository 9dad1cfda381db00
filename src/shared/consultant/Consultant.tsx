/*
 * Shows a sheet with the ways to reach a consultant, a QR code among them, and saves that code to
 * the album. The shown picture and the saved data come from separate props, so the picture can be
 * there while there is nothing to save yet. Saving goes through the permission question first, and
 * both steps run inside one `once` call.
 */
import { StyleSheet, View } from 'react-native';

import { saveQrCode } from '@/services/albumSave';
import { withMediaPermission } from '@/services/MsgInfo';
import { useBusy } from '@/services/useBusy';
import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { isOne } from '@/base/text';
import { Image } from '@/ui/Image';
import { MainButton } from '@/ui/MainButton';
import { Sheet } from '@/ui/Sheet';
import { Text } from '@/ui/Text';
import { ContactWays } from './ContactWays';

import type { EwmInfo } from './useConsultant';

type Props = {
  isShow?: boolean;
  /**
   * Called by 取消 and when the sheet closes itself. The component keeps no state of its own for
   * this, so the host has to turn `isShow` off.
   */
  hide: () => void;
  /**
   * Without a `service_wxewm` in it the picture is left out, but the contact ways and both buttons
   * remain.
   */
  ewminfo?: EwmInfo;
  /** The QR code as data, once it is there: what 保存图片 saves. */
  ewmbase64?: string;
  /** 1 when somebody came here through a part of a course that is not theirs yet. */
  isbuy?: number | boolean;
};

/** The sheet that leads to a learning consultant. */
export function Consultant({ isShow, hide, ewminfo, ewmbase64 = '', isbuy }: Props) {
  const once = useBusy();
  return (
    <Sheet isShow={isShow} onClose={hide}>
      {(isbuy === true || isOne(isbuy)) && (
        <Text look="small" color="brown" center style={styles.banner}>
          您未购买课程，请先联系学习顾问
        </Text>
      )}
      <View style={styles.body}>
        <ContactWays hint="保存二维码图片，用微信扫描添加">
          {ewminfo?.service_wxewm ? (
            <Image source={ewminfo.service_wxewm} style={styles.code} accessibilityLabel="学习顾问的二维码" />
          ) : null}
        </ContactWays>
      </View>
      <View style={styles.buttons}>
        <MainButton title="取消" look="plain" onPress={hide} style={styles.button} />
        <MainButton
          title="保存图片"
          onPress={() => once(() => withMediaPermission(() => saveQrCode(ewmbase64)))}
          style={styles.button}
        />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  banner: { paddingVertical: scaleSize(20), backgroundColor: colors.cream },
  body: { paddingTop: scaleSize(44), paddingHorizontal: scaleSize(48) },
  code: { width: scaleSize(380), height: scaleSize(380) },
  buttons: {
    flexDirection: 'row',
    gap: scaleSize(24),
    paddingHorizontal: scaleSize(32),
    paddingTop: scaleSize(40),
    paddingBottom: scaleSize(48),
  },
  button: { flex: 1 },
});
