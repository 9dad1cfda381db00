/*
 * Shows a sheet with two QR codes, one below the other, and saves either of them to the album. The
 * caller holds the codes and decides through `isShow` and `hide` when the sheet is seen. `Step`
 * only draws a step and reports the press; fetching, permission and saving happen in `savePic`, in
 * this order.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner, margin } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { saveQrCode } from '@/services/albumSave';
import { withMediaPermission } from '@/services/MsgInfo';
import { useBusy } from '@/services/useBusy';
import { fetchQrCode } from '@/shared/consultant/qrCode';
import { Image } from '@/ui/Image';
import { Sheet } from '@/ui/Sheet';
import { SmallButton } from '@/ui/SmallButton';
import { Text } from '@/ui/Text';

/** QR codes of the academy's account in WeChat, and of a learning advisor. */
export type Codes = { gzh_Img?: string; service_wxewm?: string };

type Props = { ewminfo: Codes; isShow: boolean; hide: () => void };

/**
 * Passed to `saveQrCode` as the message for a picture that can't be written.
 */
const NOT_SAVED = '没有读写权限。请在[设置]-[应用权限]-[青禾岚舟]开启存储权限';

/** Two steps in WeChat, for who may not join the case group by a press. */
export function JoinServer({ ewminfo, isShow, hide }: Props) {
  // One guard serves both buttons, so the two saves share a single busy state.
  const once = useBusy();
  // Takes the address as it came, whereas the picture on screen goes through `pictureUrl`. The
  // save button is shown even if a code is missing, which is why the address has a default.
  const savePic = (address = '') =>
    once(async () => {
      // The code is fetched before the permission is asked for. If nothing comes back, the user is
      // not bothered with a question about the album, and nothing is saved.
      const code = await fetchQrCode(address);
      if (code) await withMediaPermission(() => saveQrCode(code, NOT_SAVED));
    });
  // The codes are optional: a missing one leaves its step standing with title, hint and button,
  // but without a picture.
  return (
    <Sheet isShow={isShow} title="申请加入" onClose={hide} closesOutside>
      <ScrollView contentContainerStyle={styles.page}>
        <Text look="heading" center>
          关注公众号并添加学习顾问微信查看更多医案
        </Text>
        <Step
          title="第1步：关注青禾岚舟学社公众号"
          hint="保存公众号二维码图片，用微信扫描关注"
          code={ewminfo.gzh_Img}
          onSave={() => savePic(ewminfo.gzh_Img)}
        />
        <Step
          title="第2步：添加学习顾问的企业微信"
          hint="保存学习顾问企业微信二维码，用微信扫描添加"
          code={ewminfo.service_wxewm}
          onSave={() => savePic(ewminfo.service_wxewm)}
          isLast
        />
      </ScrollView>
    </Sheet>
  );
}

type StepProps = { title: string; hint: string; code?: string; onSave: () => void; isLast?: boolean };

/**
 * The left column draws a marker and, except in the last step, a dashed line that leads on to the
 * next one. `isLast` must therefore be set on the final step, or a line would run on below it.
 */
const Step = ({ title, hint, code, onSave, isLast = false }: StepProps) => (
  <View style={styles.step}>
    <View style={styles.way}>
      <View style={styles.marker} />
      {!isLast && <View style={styles.line} />}
    </View>
    <View style={styles.content}>
      <Text bold>{title}</Text>
      <Text look="note">{hint}</Text>
      {code ? <Image source={pictureUrl(code)} style={styles.code} accessibilityLabel="二维码" /> : null}
      <SmallButton title="保存二维码" icon="download-outline" look="main" onPress={onSave} />
    </View>
  </View>
);

/**
 * The negative bottom margin of `way` equals the top margin of `step`, both 40, so the line
 * crosses the gap and reaches the next step; change them together. The marker is a ring: 28 wide
 * with a border of 8 on each side leaves a hole of 12.
 */
const styles = StyleSheet.create({
  page: { paddingHorizontal: margin, paddingBottom: scaleSize(40) },
  step: { flexDirection: 'row', gap: scaleSize(24), marginTop: scaleSize(40) },
  way: { alignItems: 'center', gap: scaleSize(8), paddingTop: scaleSize(8), marginBottom: -scaleSize(40) },
  marker: {
    width: scaleSize(28),
    height: scaleSize(28),
    borderWidth: scaleSize(8),
    borderColor: colors.brand,
    borderRadius: corner.round,
  },
  line: { flex: 1, borderLeftWidth: 1, borderStyle: 'dashed', borderColor: colors.muted },
  content: { flex: 1, alignItems: 'flex-start', gap: scaleSize(16) },
  code: { width: scaleSize(256), height: scaleSize(256), borderRadius: corner.small, backgroundColor: colors.sand },
});
