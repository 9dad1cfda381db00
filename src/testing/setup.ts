import { configure } from '@testing-library/react-native';
import { NativeModules } from 'react-native';

import { standIn, standInNames } from '@/platform/standIns';

// The first test of a file also waits for the screens to be read in, which takes a busy machine a while.
configure({ asyncUtilTimeout: 30000 });

// Tests run the phone's files. What a phone would add to them is put in place here: storage in
// memory, and the native modules that the app calls by name.

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

jest.mock('expo-secure-store', () => {
  const items = new Map<string, string>();
  return {
    __esModule: true,
    AFTER_FIRST_UNLOCK: 'AFTER_FIRST_UNLOCK',
    getItemAsync: async (key: string) => items.get(key) ?? null,
    setItemAsync: async (key: string, value: string) => void items.set(key, value),
    deleteItemAsync: async (key: string) => void items.delete(key),
  };
});

// Shows nothing. Tests play its page through the properties that it got.
jest.mock('react-native-webview', () => {
  const { Component } = require('react');
  return {
    WebView: class extends Component {
      goBack = jest.fn();
      render() {
        return null;
      }
    },
  };
});

// Shows no video. Tests of the players play their events themselves.
jest.mock('expo-video', () => ({
  VideoView: 'VideoView',
  useVideoPlayer: () => ({ play() {}, pause() {}, addListener: () => ({ remove() {} }) }),
}));

jest.mock('react-native-pdf-renderer', () => ({ __esModule: true, default: 'PdfRendererView' }));

jest.mock('react-native/Libraries/Components/ToastAndroid/ToastAndroid', () => ({
  __esModule: true,
  default: { show: jest.fn(), SHORT: 0, LONG: 1 },
}));

jest.mock('@/platform/device', () => ({
  deviceInfo: async () => {
    const { playedDevice } = jest.requireActual('@/platform/standIns');
    return { deviceId: 'device-1', ...playedDevice(jest.requireActual('@/platform/os').phone.os) };
  },
}));

jest.mock('@/platform/pictureSize', () => ({ pictureSize: async () => ({ width: 1200, height: 800 }) }));

// Files are the browser's, which keeps them in memory. The photo album takes whatever is there.
jest.mock('@/platform/files', () => ({
  ...jest.requireActual('@/platform/files.web'),
  pictureAt: (path: string) => path,
}));
jest.mock('@/platform/album', () => ({
  saveToAlbum: async (...args: string[]) => {
    const { called } = jest.requireActual('@/platform/standIns');
    return called('Album', 'save', args, await jest.requireActual('@/platform/files.web').exists(args[0]));
  },
}));
// `nativeAnswers['Clipboard.copy'] = false` is a phone that refuses.
jest.mock('expo-clipboard', () => ({
  setStringAsync: async (text: string) =>
    jest.requireActual('@/platform/standIns').called('Clipboard', 'copy', [text], true),
}));
// `nativeAnswers['Picker.pick']` says what is picked: a list of `{ uri }`.
jest.mock('@/platform/picker', () => {
  const { called } = jest.requireActual('@/platform/standIns');
  const pick = (limit: number) => called('Picker', 'pick', [limit], []);
  const pickOne = async () => pick(1)[0];
  return {
    pickPictures: async (limit: number) => pick(limit),
    pickCropped: pickOne,
    pickVideo: pickOne,
    pickDocument: pickOne,
  };
});
jest.mock('@/platform/capture', () => ({
  capture: async () => {
    const { folders, writeBase64 } = jest.requireActual('@/platform/files.web');
    await writeBase64(`${folders.cache}/capture.png`, 'cG5n');
    return `${folders.cache}/capture.png`;
  },
}));

jest.mock('@/platform/documents', () => {
  const { called } = jest.requireActual('@/platform/standIns');
  return {
    hasDocument: (name: string) => called('Documents', 'has', [name], false),
    saveDocument: async (path: string) => called('Documents', 'save', [path]),
    openDocument: async (path: string) => called('Documents', 'open', [path]),
  };
});

// It takes longer than most screens that are tested above it.
jest.mock('@/screens/home/Index/Index', () => {
  const { createElement, useState } = require('react');
  const { landing } = jest.requireActual('@/testing/landing');
  const Landing = (props: object) => {
    const [isLeftOut] = useState(landing.isLeftOut);
    return isLeftOut ? null : createElement(jest.requireActual('@/screens/home/Index/Index').default, props);
  };
  return { __esModule: true, default: Landing };
});

// Tests open what they need.
jest.mock('@/platform/idle', () => ({ whenIdle: () => new Promise(() => {}) }));

// Looked up anew at each call, because `nativeAnswers` may take a module away.
for (const name of standInNames) {
  Object.defineProperty(NativeModules, name, { configurable: true, get: () => standIn(name) });
}

// What a test has started ends with it: a request that nobody answered must not fail the next one.
const started = new Set<ReturnType<typeof setTimeout>>();
const { setTimeout: start } = globalThis;
globalThis.setTimeout = ((...args: Parameters<typeof start>) => {
  const timer = start(...args);
  started.add(timer);
  return timer;
}) as typeof start;
afterEach(() => {
  started.forEach(timer => clearTimeout(timer));
  started.clear();
});
