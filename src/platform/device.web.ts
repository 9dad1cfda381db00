/*
 * Gives the played phone an id that outlasts a reload, since it is kept for the tab's session, and
 * joins it to the played device's data.
 */
import { phone } from './os';
import { playedDevice } from './standIns';

import type { DeviceInfo } from './device';

export type { DeviceInfo };

function deviceId() {
  const known = sessionStorage.getItem('deviceId');
  if (known) return known;
  const made = crypto.getRandomValues(new Uint32Array(2)).join('');
  sessionStorage.setItem('deviceId', made);
  return made;
}

export const deviceInfo = async (): Promise<DeviceInfo> => ({ deviceId: deviceId(), ...playedDevice(phone.os) });
