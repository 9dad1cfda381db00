import { Platform } from 'react-native';

/** The phone this runs on. A record, so that a test can play the other one. */
export const phone: { os: 'android' | 'ios' } = {
  os: Platform.OS === 'ios' ? 'ios' : 'android',
};
