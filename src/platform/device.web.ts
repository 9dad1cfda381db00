import { phone } from './os';
import { answerOf } from './standIns';

import type { DeviceInfo } from './device';

export type { DeviceInfo };

function deviceId() {
  const known = sessionStorage.getItem('deviceId');
  if (known) return known;
  const made = crypto.getRandomValues(new Uint32Array(2)).join('');
  sessionStorage.setItem('deviceId', made);
  return made;
}

export async function deviceInfo(): Promise<DeviceInfo> {
  const android = phone.os === 'android';
  return {
    deviceId: deviceId(),
    version: '1.0.0',
    systemName: android ? 'Android' : 'iOS',
    systemVersion: android ? '14' : '17.5',
    model: android ? 'Pixel 8' : 'iPhone 15',
    deviceType: 'phone',
    brand: android ? 'google' : 'Apple',
    apiLevel: android ? 34 : 0,
    ...(answerOf('Device.info') as Partial<DeviceInfo> | undefined),
  };
}
