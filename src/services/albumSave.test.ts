/*
 * Saves pictures in the three ways on offer and checks the toasts, the paths handed to the album
 * and the files left behind. `saved` reads the album's calls from the log of native calls, in the
 * order they were made. What `nativeAnswers` holds for `Album.save` decides whether the album
 * refuses.
 */
import { exists, folders, writeBase64 } from '@/platform/files';
import { saveData, saveFile, saveQrCode } from './albumSave';
import { CONST } from '@/base/CONST';

const PNG = 'data:image/png;base64,cG5n';
const FILE = `${folders.cache}/poster.png`;

const toast = jest.spyOn(CONST, 'WToast').mockImplementation(() => {});
const saved = () => globalThis.nativeCalls.filter(({ module }) => module === 'Album').map(({ args }) => args);

// A refusal set by one test would otherwise reach the next one, and the log would still hold its
// calls.
beforeEach(async () => {
  toast.mockClear();
  globalThis.nativeCalls = [];
  globalThis.nativeAnswers = {};
  await writeBase64(FILE, 'cG5n');
});

test.each([
  ['a file', saveFile, FILE, '保存成功，请在图库中查看！'],
  ['a picture held as data', saveData, `file://${PNG}`, '保存成功，请在相册中查看！'],
  ['a QR code', saveQrCode, PNG, '保存成功，请在图库中查看！'],
])('%s is saved, or the album refuses it', async (_, save, picture, message) => {
  // With no answer set the album accepts, so the success message comes first and the refusal
  // second.
  await save(picture);
  globalThis.nativeAnswers['Album.save'] = false;
  await save(picture);
  expect(toast.mock.calls).toEqual([[message], ['保存失败']]);
});

test.each([
  ['no file', saveFile, '', []],
  ['no data', saveData, '', []],
  ['a photo where a PNG is wanted', saveData, 'data:image/jpeg;base64,cG5n', [['图片base64格式错误']]],
  ['a QR code that has not come', saveQrCode, '', []],
])('%s saves nothing', async (_, save, picture, messages) => {
  await save(picture);
  expect([saved(), toast.mock.calls]).toEqual([[], messages]);
});

test('data goes through a file that is gone afterwards, a QR code leaves its file each time', async () => {
  await saveData(PNG);
  await saveQrCode(PNG);
  await saveQrCode(PNG);
  const [data, ...codes] = saved() as string[][];
  // `random(1000)` yields 0 to 999, hence one to three digits; a QR code's name comes from
  // `random(10_000_000)`, hence up to seven. Only data names an album of its own, so the QR codes'
  // calls hold just a path.
  expect(data).toEqual([expect.stringMatching(/\/temp_image_\d+_\d{1,3}\.png$/), 'MyAppPhotos']);
  expect(codes).toEqual(Array(2).fill([expect.stringMatching(new RegExp(`^${folders.app}/\\d{1,7}\\.png$`))]));
  expect(await Promise.all([data, ...codes].map(([path]) => exists(path)))).toEqual([false, true, true]);
  // The names are drawn at random, so two saves share one in about 1 of 10,000,000 runs.
  expect(codes[0]).not.toEqual(codes[1]);
});
