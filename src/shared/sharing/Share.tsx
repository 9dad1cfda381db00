import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Image } from 'expo-image';

import { asFile, shareAddress, shareImage, shareLink, targetPage, type SharePlatform } from '@/services/share';
import { getItem } from '@/platform/storage';
import { saveData, saveFile } from '@/services/albumSave';
import { CONST, wxAllowed } from '@/base/CONST';
import { MainButton } from '@/ui/MainButton';
import { withMediaPermission } from '@/services/MsgInfo';
import { scaleSize } from '@/base/scale';
import { Sheet } from '@/ui/Sheet';
import { useBusy } from '@/services/useBusy';

type Props = {
  isShow?: boolean;
  hide: () => void;
  title?: string;
  /** "image" shares the picture itself, anything else a link. */
  shareType?: string;
  /** A picture's path or its data; for a link the address of its cover. */
  sharePic?: string;
  shareLink?: string;
  shareTitle?: string;
  shareDesc?: string;
  /** Offers to save the picture. */
  isSavePic?: boolean;
  /** 0 hides the way into a chat. */
  showwx?: number;
  /** 0 hides the way into Moments. */
  showfriend?: number;
};

const ICONS = `${CONST.global.ossImgUrl}Uploads/files/web/20220310/`;

/** Hands a poster or a page to WeChat, or saves a picture. It stays open until 取消. */
export function Share(props: Props) {
  const { isShow, hide, title, sharePic = '', showwx, showfriend } = props;
  const wx = wxAllowed();

  const once = useBusy();

  const share = (platform: SharePlatform) =>
    once(async () => {
      const openid = await getItem('userOpenid');
      if (!openid) return;
      if (props.shareType === 'image') return shareImage(platform, sharePic);
      const url = shareAddress(targetPage(props.shareLink, platform, openid), openid);
      await shareLink({ platform, url, cover: sharePic, title: props.shareTitle, text: props.shareDesc });
    });

  const save = () =>
    once(() =>
      withMediaPermission(() => {
        const path = asFile(sharePic);
        return path.replace('file://', '').startsWith('data:') ? saveData(path) : saveFile(path);
      }),
    );

  return (
    <Sheet isShow={isShow} onClose={hide}>
      <Text style={styles.title}>{CONST.isNull(title) ? (wx ? '分享' : '保存') : title}</Text>
      <View style={styles.actions}>
        {wx && showwx !== 0 && (
          <Action icon="12098134101646883761245.png" label="微信好友" onPress={() => share('wechat_session')} />
        )}
        {wx && showfriend !== 0 && (
          <Action icon="442889621646890445889.png" label="朋友圈" onPress={() => share('wechat_timeLine')} />
        )}
        {props.isSavePic && <Action icon="73231806201646890050097.png" label="保存图片" onPress={save} />}
      </View>
      <MainButton title="取消" look="plain" onPress={hide} style={styles.cancel} />
    </Sheet>
  );
}

const Action = ({ icon, label, onPress }: { icon: string; label: string; onPress: () => void }) => (
  <Pressable style={styles.action} onPress={onPress} accessibilityRole="button">
    <Image source={ICONS + icon} style={styles.icon} />
    <Text style={styles.label}>{label}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  title: {
    marginTop: scaleSize(36),
    fontSize: CONST.global.threeSize,
    fontWeight: 'bold',
    color: CONST.global.basicDarkColor,
    textAlign: 'center',
  },
  actions: { flexDirection: 'row', justifyContent: 'space-evenly', marginVertical: scaleSize(44) },
  action: { alignItems: 'center', minWidth: scaleSize(160) },
  icon: { width: scaleSize(108), height: scaleSize(108) },
  label: { marginTop: scaleSize(16), fontSize: CONST.global.sixSize, color: CONST.global.basicDarkColor },
  cancel: { marginHorizontal: scaleSize(32), marginBottom: scaleSize(48) },
});
