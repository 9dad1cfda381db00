import { deviceInfo } from '@/platform/device';
import { openAddress, openAppSettings } from '@/platform/links';
import { nativeModule } from '@/platform/nativeModule';
import { phone } from '@/platform/os';
import { hasPermission, requestPermission } from '@/platform/permissions';
import { CONST } from '@/base/CONST';
import { notes } from '@/base/notes';
import { messageOf } from '@/base/text';
import { ask } from './ask';

/** From this level on Android apps reach the album and the downloads without asking. */
const FREE_LEVEL = 29;

type CameraAllow = { AuthorizationStatus(what: 'photo'): Promise<unknown> };

const ignore = () => {};

const isFree = async (): Promise<boolean> => (await deviceInfo()).apiLevel >= FREE_LEVEL;

/** Whether the app may save files where the user finds them. An older Android asks, unless it knows the answer. */
export const maySaveFiles = async (): Promise<boolean> =>
  phone.os === 'ios' || (await isFree()) || (await requestPermission('WRITE_EXTERNAL_STORAGE'));

/** Goes on when the app may choose and save pictures; else tells where to allow it. Ends when `next` has ended. */
export async function withMediaPermission(next: () => unknown): Promise<void> {
  if (phone.os === 'ios') return withPhotos(next);
  try {
    if (!(await isFree()) && !(await hasPermission('WRITE_EXTERNAL_STORAGE'))) {
      notes.set({ mediaNotice: true });
      if (!(await requestPermission('WRITE_EXTERNAL_STORAGE'))) return tellRefused();
      notes.set({ mediaNotice: false });
    }
  } catch (error) {
    notes.set({ mediaNotice: false });
    return CONST.WToast(messageOf(error));
  }
  await next();
}

function tellRefused() {
  const close = () => notes.set({ mediaNotice: false });
  const open = () => {
    close();
    openAppSettings().catch(ignore);
  };
  const buttons = [
    { text: '取消', onPress: close },
    { text: '确定', onPress: open },
  ];
  ask('', '您已禁止“青禾岚舟”获取媒体文件访问权限，如您要保存图片请在系统应用权限设置中开启上述权限', buttons, close);
}

async function withPhotos(next: () => unknown) {
  try {
    await nativeModule<CameraAllow>('CameraAllow')?.AuthorizationStatus?.('photo');
  } catch {
    ask('', '"青禾岚舟"没有权限访问您的相册。您可以在“隐私设置”中启用访问', [
      { text: '取消' },
      { text: '确定', onPress: () => void openAddress('app-settings:').catch(ignore) },
    ]);
    return;
  }
  await next();
}
