import { StyleSheet } from 'react-native';

import { asFile, shareAddress, shareImage, shareLink, targetPage, type SharePlatform } from '@/services/share';
import { getItem } from '@/platform/storage';
import { saveData, saveFile } from '@/services/albumSave';
import { CONST, wxAllowed } from '@/base/CONST';
import { withMediaPermission } from '@/services/MsgInfo';
import { Sheet } from '@/ui/Sheet';
import { useBusy } from '@/services/useBusy';
import { SharePanel } from './SharePanel';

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
  /** What lies behind has its own dark ground, and stays as bright as it is. */
  isClear?: boolean;
};

/** Hands a poster or a page to WeChat, or saves a picture. It stays open until 取消. */
export function Share(props: Props) {
  const { isShow, hide, title, sharePic = '', showwx, showfriend } = props;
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

  const heading = CONST.isNull(title) ? (wxAllowed() ? '分享' : '保存') : title!;
  return (
    <Sheet isShow={isShow} name={heading} onClose={hide} veilStyle={props.isClear && styles.clear}>
      <SharePanel
        title={heading}
        onShare={share}
        hasChat={showwx !== 0}
        hasMoments={showfriend !== 0}
        onSave={props.isSavePic ? save : undefined}
        onCancel={hide}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({ clear: { backgroundColor: 'transparent' } });
