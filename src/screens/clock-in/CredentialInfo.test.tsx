/*
 * Checks when the certificate screen makes its picture and what it saves, by firing the image's
 * load and error events by hand and reading the native Album calls. The size of the picture is
 * mocked, because the layout depends on it.
 */
import { Image, StyleSheet } from 'react-native';
import { act, screen, waitFor } from '@testing-library/react-native';

import { pictureSize } from '@/platform/pictureSize';
import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

jest.mock('@/platform/pictureSize', () => ({ pictureSize: jest.fn() }));

const PICTURE = 'https://a.cn/certificate.png';
/**
 * An upright shape: 692 / 448 is about 1.54, so the greatest height limits it and not the width.
 */
const UPRIGHT = { width: 448, height: 692 };

const open = (native?: Record<string, unknown>) =>
  openApp(
    'CredentialInfo',
    { ceId: 5 },
    { keys: signedIn, native, answers: { 'api/User/credentialInfo': { code: 200, data: { info: { img: PICTURE } } } } },
  );

/**
 * Looked up anew at each call, since another attempt mounts a new image with new handlers.
 */
const certificate = () => screen.UNSAFE_getAllByType(Image).find(({ props }) => props.source?.uri === PICTURE)!.props;
const saved = () => globalThis.nativeCalls.filter(({ module }) => module === 'Album').map(({ args }) => args[0]);

test('one that can’t be had is told, and the next press tries again; so is an album that is closed', async () => {
  // The first question for the size fails and later ones succeed, so only a fresh attempt can
  // learn the shape.
  jest.mocked(pictureSize).mockRejectedValueOnce(new Error('offline')).mockResolvedValue(UPRIGHT);
  const app = await open({ 'Album.save': false });
  await screen.findByText('保存');
  await act(async () => certificate().onError());
  await press('保存');
  await act(async () => certificate().onError());
  await waitFor(() => expect(app.toasts()).toEqual(['海报生成失败，请稍后重试']));
  await press('保存');
  await act(async () => certificate().onLoad());
  const { width, height } = StyleSheet.flatten(certificate().style);
  expect(height / width).toBeCloseTo(692 / 448, 1);
  await waitFor(() => expect(app.toasts().at(-1)).toBe('没有读写权限。请在[设置]-[应用权限]-[青禾岚舟]开启存储权限'));
});

test('the certificate is saved when it is there, and its one picture serves the sheet, too', async () => {
  jest.mocked(pictureSize).mockResolvedValue(UPRIGHT);
  const app = await open();
  // Both presses come before the image has loaded. Nothing may be saved yet, and afterwards a
  // single toast is expected, so the second press must not start a second save.
  await press('保存');
  await press('保存');
  expect(saved()).toEqual([]);
  await act(async () => certificate().onLoad());
  await waitFor(() => expect(app.toasts()).toEqual(['保存成功，请在图库中查看！']));
  await press('分享');
  await press('保存图片');
  await waitFor(() => expect(saved()).toHaveLength(2));
  // Two saves but one distinct file: the sheet uses the picture that the first save made.
  expect(new Set(saved()).size).toBe(1);
});
