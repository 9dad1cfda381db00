import { useRef } from 'react';
import type { View } from 'react-native';

import { shareTo, type SharePlatform } from '@/services/share';
import { alert } from '@/platform/alert';
import { saveToAlbum } from '@/platform/album';
import { capture } from '@/platform/capture';
import { copyFile, folders } from '@/platform/files';
import { phone } from '@/platform/os';
import { CONST } from '@/base/CONST';
import { maySaveFiles } from '@/services/MsgInfo';
import { useBusy } from '@/services/useBusy';

const ALBUM = '青禾岚舟学社';
const LABELS: Record<SharePlatform, string> = { wechat_session: '微信好友', wechat_timeLine: '朋友圈' };

function tell(saved: boolean) {
  if (phone.os === 'ios') {
    if (saved) alert('保存成功', '海报已保存到相册，请在相册中查看。');
    else alert('保存失败', '保存失败，请稍后再试。');
  } else {
    CONST.WToast(saved ? '保存成功，请在相册中查看' : '保存失败，请稍后再试');
  }
}

/**
 * Saves or shares a poster that is on the screen: every press takes a new picture of it. Android
 * shares it from `shareFile` in the app's folder.
 */
export function usePosterActions(shareFile: string) {
  const poster = useRef<View>(null);
  const once = useBusy();

  const save = async () => {
    if (!poster.current) return CONST.WToast('海报还未生成，请稍后再试');
    // A question that can't be put counts as answered.
    if (!(await maySaveFiles().catch(() => true))) return CONST.WToast('没有相册权限，请在系统设置中开启');
    CONST.WModal({ data: '正在保存' });
    let saved = false;
    try {
      saved = await saveToAlbum(await capture(poster.current), ALBUM);
    } catch {
      // Told below.
    } finally {
      CONST.WModal();
    }
    tell(saved);
  };

  const share = async (platform: SharePlatform) => {
    if (!poster.current) return CONST.WToast('海报还未生成，请稍后再试');
    CONST.WModal({ data: '正在生成海报' });
    try {
      const picture = await capture(poster.current);
      CONST.WModal();
      let imagePath = picture;
      if (phone.os === 'android') {
        imagePath = `${folders.app}/${shareFile}`;
        await copyFile(picture, imagePath);
      }
      await shareTo({ type: 'image', platform, imagePath });
    } catch {
      CONST.WModal();
      CONST.WToast(`分享到${LABELS[platform]}失败，请稍后再试`);
    }
  };

  return { poster, save: () => once(save), share: (platform: SharePlatform) => once(() => share(platform)) };
}
