/*
 * Answers permission questions in the browser through `called`; anything but exactly `true` counts
 * as not granted.
 */
import { called } from './standIns';

import type { AndroidPermission } from './permissions';

export type { AndroidPermission };

export const hasPermission = async (name: AndroidPermission): Promise<boolean> =>
  called('Permissions', 'check', [name], true) === true;

export const requestPermission = async (name: AndroidPermission): Promise<boolean> =>
  called('Permissions', 'request', [name], true) === true;
