/*
 * Tests how `pickPictures` decides between passing a picture on and redrawing it. The library
 * dialog and the image manipulator are mocked; each `resize` leaves its argument in `mockSizes`,
 * and an address with "broken" in it fails to render.
 */
import { launchImageLibraryAsync, type ImagePickerAsset } from 'expo-image-picker';

jest.mock('expo-image-picker', () => ({ launchImageLibraryAsync: jest.fn() }));

/**
 * Jest lifts `jest.mock` above this line and lets its factory use outside variables only if their
 * names begin with `mock`. The array is first touched when `resize` is called, long after it
 * exists.
 */
const mockSizes: object[] = [];
jest.mock('expo-image-manipulator', () => {
  const saved = { uri: 'file:///redrawn.jpg', width: 1, height: 1 };
  const image = { saveAsync: async () => saved, release() {} };
  const context = { resize: (size: object) => mockSizes.push(size), release() {} };
  const manipulate = (uri: string) => ({
    ...context,
    renderAsync: async () => {
      if (uri.includes('broken')) throw new Error('no picture');
      return image;
    },
  });
  return { ImageManipulator: { manipulate }, SaveFormat: { JPEG: 'jpeg' } };
});

// The phone's own file: other tests have a stand-in in its place.
const { pickPictures } = jest.requireActual<typeof import('./picker')>('./picker');

test.each([
  ['image/png', 1200, 900, 'image/png', []],
  // Only the phones that made them show these.
  ['image/heic', 1200, 900, 'image/jpeg', []],
  ['image/jpeg', 4032, 3024, 'image/jpeg', [{ width: 2000 }]],
  ['image/heic', 3024, 4032, 'image/jpeg', [{ height: 2000 }]],
])('%s of %i x %i goes up as %s, resized by %j', async (mimeType, width, height, type, resized) => {
  // Emptied in place, because the mock keeps pushing to this same array.
  mockSizes.length = 0;
  const picture = { uri: 'file:///picked', mimeType, width, height } as ImagePickerAsset;
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets: [picture] });
  const [picked] = await pickPictures(1);
  expect([picked?.type, mockSizes]).toEqual([type, resized]);
});

test("one that the phone can't open keeps no other away", async () => {
  // Without width and height both count as 0, so it is the type alone that has these redrawn.
  const assets = ['file:///a', 'file:///broken', 'file:///c'].map(uri => ({ uri, mimeType: 'image/heic' }));
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets: assets as ImagePickerAsset[] });
  expect((await pickPictures(3)).map(picture => !!picture)).toEqual([true, false, true]);
});
