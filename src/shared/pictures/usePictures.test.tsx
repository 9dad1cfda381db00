/*
 * Runs the picture hook without a screen, with the picker and the upload mocked, and checks the
 * order of uploads, going on after a refusal, and unreadable pictures.
 */
import { act, renderHook } from '@testing-library/react-native';

import { CONST } from '@/base/CONST';
import { pickPictures } from '@/platform/picker';
import { ossUpload } from '@/services/ossUpload';
import { usePictures } from './usePictures';

jest.mock('@/platform/picker', () => ({ pickPictures: jest.fn() }));
jest.mock('@/services/ossUpload', () => ({ ossUpload: jest.fn() }));

const pick = jest.mocked(pickPictures);
const upload = jest.mocked(ossUpload);

/**
 * Yields a form with one stored picture and three chosen ones, which fills its limit of 4. The
 * reset drops the upload calls counted by an earlier test.
 */
async function openForm() {
  upload.mockReset();
  upload.mockImplementation(async ({ uri }) => ({ path: uri, url: `https://stored/${uri}` }));
  pick.mockResolvedValue(['a', 'b', 'c'].map(uri => ({ uri })));
  const { result } = await renderHook(() => usePictures({ kept: ['Uploads/old.jpg'], limit: 4 }));
  await act(() => result.current.add());
  return { form: result, store: () => act(() => result.current.store()) };
}

test('sends what is not stored yet, one after another, and yields all addresses in the order shown', async () => {
  const { form, store } = await openForm();
  // The limit of 4 less the one kept leaves 3, which is below the 9 allowed per pick.
  expect(pick).toHaveBeenCalledWith(3);
  expect(form.current.isFull).toBe(true);
  // Index 2 is 'b', since the stored picture stands at 0.
  await act(async () => form.current.remove(form.current.pictures[2].key));

  expect(await store()).toEqual(['Uploads/old.jpg', 'https://stored/a', 'https://stored/c']);
  expect(upload).toHaveBeenCalledTimes(2);
});

test('a refused picture ends it; the next press goes on from there', async () => {
  const { store } = await openForm();
  // One-time results are used up first: 'a' is stored, 'b' is refused, and later calls fall back
  // to the implementation in `openForm`. 'a' keeps its address, so the second run begins at 'b'.
  upload.mockResolvedValueOnce({ path: 'a', url: 'https://stored/a' }).mockResolvedValueOnce(undefined);
  expect(await store()).toBeUndefined();
  expect(upload).toHaveBeenCalledTimes(2);

  expect(await store()).toHaveLength(4);
  expect(upload.mock.calls.map(([{ uri }]) => uri)).toEqual(['a', 'b', 'b', 'c']);
});

test("one that can't be read is told, and the others stay", async () => {
  const { form } = await openForm();
  const told = jest.spyOn(CONST, 'WToast').mockImplementation(() => {});
  await act(async () => form.current.pictures.slice(1).forEach(({ key }) => form.current.remove(key)));
  // The undefined entry is a picture that could not be read: it is counted in the message and left
  // out of the list.
  pick.mockResolvedValue([{ uri: 'd' }, undefined, { uri: 'f' }]);
  await act(() => form.current.add());
  expect(form.current.pictures.map(({ uri }) => uri).slice(1)).toEqual(['d', 'f']);
  expect(told).toHaveBeenCalledWith('1张图片读取失败，请重试');
});
