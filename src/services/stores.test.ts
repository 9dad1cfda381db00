/*
 * Checks two rules of `appStores`: a search history holds a text once, newest first, and a failed
 * write to the device does not keep the app shut.
 */
import * as storage from '@/platform/storage';
import { appStores, isPrivacyAgreed } from './stores';

test('a search comes to the front of its history and stands in it once', () => {
  const { storeSearch, storeYaSearch } = appStores;
  // The second 湿热 moves up, the empty text is dropped, and ' 湿热' with its leading space counts as
  // another text.
  for (const text of ['气虚', '湿热', '舌诊', '湿热', '', ' 湿热']) storeSearch.changeVal(text);
  expect(storeSearch.searchVal).toEqual([' 湿热', '湿热', '舌诊', '气虚']);
  storeYaSearch.changeVal('咳嗽');
  storeSearch.deleteVal();
  expect([storeSearch.searchVal, storeYaSearch.searchYaVal]).toEqual([[], ['咳嗽']]);
});

test('a phone without room opens the app all the same', async () => {
  const write = jest.spyOn(storage, 'setItem').mockRejectedValue(new Error('full'));
  expect(await isPrivacyAgreed()).toBe(true);
  write.mockRestore();
});
