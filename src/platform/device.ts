/*
 * Gathers what the phone tells of itself and of the app into one record, with a fallback for each
 * value that the system leaves out.
 */
import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { phone } from './os';

export type DeviceInfo = {
  deviceId: string;
  /** The app's own version. */
  version: string;
  systemName: string;
  systemVersion: string;
  model: string;
  deviceType: 'phone' | 'tablet';
  brand: string;
  /** Android's API level; 0 on iOS. */
  apiLevel: number;
};

export async function deviceInfo(): Promise<DeviceInfo> {
  const android = phone.os === 'android';
  // Android answers at once, iOS by a promise; either may yield null, which becomes an empty id
  // below.
  const id = android ? Application.getAndroidId() : await Application.getIosIdForVendorAsync();
  return {
    deviceId: id ?? '',
    version: Application.nativeApplicationVersion ?? '',
    systemName: Device.osName ?? (android ? 'Android' : 'iOS'),
    systemVersion: Device.osVersion ?? '',
    model: Device.modelName ?? '',
    deviceType: Device.deviceType === Device.DeviceType.TABLET ? 'tablet' : 'phone',
    brand: Device.brand ?? '',
    apiLevel: Device.platformApiLevel ?? 0,
  };
}
