import { NativeModules } from 'react-native';

import { standIn } from '@/platform/standIns';

// Tests run the phone's files. What a phone would add to them is put in place here: storage in
// memory, and the native modules that the app calls by name.

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

jest.mock('expo-secure-store', () => {
  const items = new Map<string, string>();
  return {
    getItemAsync: async (key: string) => items.get(key) ?? null,
    setItemAsync: async (key: string, value: string) => void items.set(key, value),
    deleteItemAsync: async (key: string) => void items.delete(key),
  };
});

jest.mock('react-native/Libraries/Components/ToastAndroid/ToastAndroid', () => ({
  __esModule: true,
  default: { show: jest.fn(), SHORT: 0, LONG: 1 },
}));

const names = [
  'PrivacyConsentModule',
  'UmengModule',
  'ScriptUpdate',
  'WxModule',
  'Wxpay',
  'LaunchWxMiniProgramModule',
  'CustomAutoInstallModule',
  'CameraAllow',
  'jShare',
];

// Looked up anew at each call, because `nativeAnswers` may take a module away.
for (const name of names) Object.defineProperty(NativeModules, name, { configurable: true, get: () => standIn(name) });
