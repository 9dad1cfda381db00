import { useState } from 'react';
import { useNavigation } from '@react-navigation/native';

import { shareTo, type SharePlatform } from '@/services/share';
import { alert } from '@/platform/alert';
import { saveToAlbum } from '@/platform/album';
import { copyFile, folders } from '@/platform/files';
import { phone } from '@/platform/os';
import { CONST } from '@/base/CONST';
import { maySaveFiles } from '@/services/MsgInfo';
import { useBusy } from '@/services/useBusy';
import { ShownPoster } from './Poster';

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

/** A picture of the poster as it is now, with all of its pictures that arrive in time. */
async function pictureOf(poster: ShownPoster) {
  await poster.drawn();
  const picture = await poster.take();
  if (!picture) throw new Error('The poster can’t be taken.');
  return picture;
}

/**
 * Saves or shares a `<Poster of={poster}>` that is on the screen: every press takes a new picture of it.
 * Android shares it from `shareFile` in the app's folder.
 */
export function usePosterActions(shareFile: string) {
  const [poster] = useState(() => new ShownPoster());
  const once = useBusy();
  const navigation = useNavigation();
  const isShown = () => !!poster.view && navigation.isFocused();

  const save = async () => {
    if (!poster.view) return CONST.WToast('海报还未生成，请稍后再试');
    // A question that can't be put counts as answered.
    if (!(await maySaveFiles().catch(() => true))) return CONST.WToast('没有相册权限，请在系统设置中开启');
    CONST.WModal({ data: '正在保存' });
    let saved = false;
    try {
      saved = await saveToAlbum(await pictureOf(poster), ALBUM);
    } catch {
      // Told below.
    } finally {
      CONST.WModal();
    }
    tell(saved);
  };

  const share = async (platform: SharePlatform) => {
    if (!poster.view) return CONST.WToast('海报还未生成，请稍后再试');
    CONST.WModal({ data: '正在生成海报', letsThrough: true });
    try {
      const picture = await pictureOf(poster);
      CONST.WModal();
      // Whoever has closed it meanwhile is not led to WeChat.
      if (!isShown()) return;
      let imagePath = picture;
      if (phone.os === 'android') {
        imagePath = `${folders.app}/${shareFile}`;
        await copyFile(picture, imagePath);
      }
      await shareTo({ type: 'image', platform, imagePath });
    } catch {
      CONST.WModal();
      if (isShown()) CONST.WToast(`分享到${LABELS[platform]}失败，请稍后再试`);
    }
  };

  return { poster, save: () => once(save), share: (platform: SharePlatform) => once(() => share(platform)) };
}
