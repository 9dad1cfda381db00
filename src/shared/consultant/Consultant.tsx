import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Image } from 'expo-image';

import { settings } from '@/base/settings';
import { saveQrCode } from '@/services/albumSave';
import { CONST } from '@/base/CONST';
import { dial } from '@/services/dial';
import { MainButton } from '@/ui/MainButton';
import { withMediaPermission } from '@/services/MsgInfo';
import { scaleSize } from '@/base/scale';
import { Sheet } from '@/ui/Sheet';
import { isOne } from '@/base/text';
import { useBusy } from '@/services/useBusy';

import type { EwmInfo } from './useConsultant';

type Props = {
  isShow?: boolean;
  hide: () => void;
  ewminfo?: EwmInfo;
  /** The QR code as data, once it is there: what 保存图片 saves. */
  ewmbase64?: string;
  /** 1 when somebody came here through a part of a course that is not theirs yet. */
  isbuy?: number | boolean;
};

const PHONE_ICON = `${CONST.global.ossImgUrl}Uploads/files/web/20220518/13442692151652869044577.png`;

/** The two ways to a learning consultant: the hotline, and a QR code for WeChat. */
export function Consultant({ isShow, hide, ewminfo, ewmbase64 = '', isbuy }: Props) {
  const once = useBusy();
  return (
    <Sheet isShow={isShow} onClose={hide}>
      {(isbuy === true || isOne(isbuy)) && <Text style={styles.banner}>您未购买课程，请先联系学习顾问</Text>}
      <View style={styles.body}>
        <Pressable style={styles.phone} onPress={() => dial(settings.hotline)} accessibilityRole="button">
          <Image source={PHONE_ICON} style={styles.phoneIcon} />
          <Text style={styles.phoneText}>官方电话：{settings.hotlineText}</Text>
        </Pressable>
        <View style={styles.or}>
          <View style={styles.line} />
          <Text style={styles.orText}>或</Text>
          <View style={styles.line} />
        </View>
        <Text style={styles.title}>扫码添加学习顾问</Text>
        {ewminfo?.service_wxewm ? (
          <Image source={ewminfo.service_wxewm} style={styles.code} accessibilityLabel="学习顾问的二维码" />
        ) : null}
        <Text style={styles.hint}>保存二维码图片，用微信扫描添加</Text>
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
  banner: {
    paddingVertical: scaleSize(20),
    backgroundColor: '#FFF4D6',
    fontSize: CONST.global.fiveSize,
    color: '#8A5A00',
    textAlign: 'center',
  },
  body: { alignItems: 'center', paddingTop: scaleSize(44), paddingHorizontal: scaleSize(48) },
  phone: { flexDirection: 'row', alignItems: 'center' },
  phoneIcon: { width: scaleSize(44), height: scaleSize(44), marginRight: scaleSize(14) },
  phoneText: { fontSize: CONST.global.threeSize, color: CONST.global.basicDarkColor },
  or: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', marginVertical: scaleSize(32) },
  line: { flex: 1, height: scaleSize(1), backgroundColor: '#E6E2D9' },
  orText: { marginHorizontal: scaleSize(24), fontSize: CONST.global.sixSize, color: CONST.global.basicLightColor },
  title: { fontSize: CONST.global.threeSize, fontWeight: 'bold', color: CONST.global.basicDarkColor },
  code: { width: scaleSize(380), height: scaleSize(380), marginTop: scaleSize(24) },
  hint: { marginTop: scaleSize(20), fontSize: CONST.global.sixSize, color: CONST.global.basicLightColor },
  buttons: {
    flexDirection: 'row',
    gap: scaleSize(24),
    paddingHorizontal: scaleSize(32),
    paddingTop: scaleSize(40),
    paddingBottom: scaleSize(48),
  },
  button: { flex: 1 },
});
