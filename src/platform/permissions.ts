/*
 * Checks and requests Android permissions by short name. Both functions go through `full`, which
 * adds the prefix the system expects: `POST_NOTIFICATIONS` becomes
 * `android.permission.POST_NOTIFICATIONS`.
 */
import { PermissionsAndroid, type Permission } from 'react-native';

export type AndroidPermission = 'WRITE_EXTERNAL_STORAGE' | 'POST_NOTIFICATIONS';

const full = (name: AndroidPermission) => `android.permission.${name}` as Permission;

export const hasPermission = (name: AndroidPermission): Promise<boolean> => PermissionsAndroid.check(full(name));

/** Asks the user; tells whether the permission was granted. */
export const requestPermission = async (name: AndroidPermission): Promise<boolean> =>
  (await PermissionsAndroid.request(full(name))) === PermissionsAndroid.RESULTS.GRANTED;
