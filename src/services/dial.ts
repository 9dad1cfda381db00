import { alert } from '@/platform/alert';
import { canOpenAddress, openAddress } from '@/platform/links';
import { CONST } from '@/base/CONST';
import { messageOf } from '@/base/text';

/** Puts a number into the phone's dialler, or shows it where there is none. */
export async function dial(phone: string): Promise<void> {
  const address = `tel:${phone}`;
  try {
    if (await canOpenAddress(address)) await openAddress(address);
    else alert('提示', `您的设备不支持该功能，请手动拨打 ${phone}`);
  } catch (error) {
    CONST.WToast(`出错了：${messageOf(error)}`, { duration: 1500 });
  }
}
