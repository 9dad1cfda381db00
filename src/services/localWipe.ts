import { removeItems, setItem } from '@/platform/storage';
import { CONST } from '@/base/CONST';
import { resetTo } from './navigation';
import { unbindCurrentPushDevice } from './push';
import { forgetSession } from './session';
import { AGREED } from './stores';
import { wxBridge } from './wxBridge';

/** Leaves nothing of the account on the device; consent, the first launch and payments stay on record. */
export async function wipeDevice(): Promise<void> {
  await forgetSession();
  await unbindCurrentPushDevice();
  await removeItems(['userToken', 'userOpenid']);
  setItem('protocol', AGREED).catch(() => {});
  setItem('isFirst', 'false').catch(() => {});
}

/** Signs out: wipes the device and starts anew as a guest. */
export async function localWipe(): Promise<void> {
  // The academy is told first, which takes a moment.
  CONST.WModal({ data: '处理中' });
  try {
    await wipeDevice();
  } catch (error) {
    console.log('The device could not be wiped', error);
    return;
  } finally {
    CONST.WModal();
  }
  wxBridge.manager.wxAuthCancel(cancelled => {
    if (cancelled) resetTo('Home');
  });
}
