import { appStores } from './stores';

test('a search comes to the front of its history and stands in it once', () => {
  const { storeSearch, storeYaSearch } = appStores;
  for (const text of ['气虚', '湿热', '舌诊', '湿热', '', ' 湿热']) storeSearch.changeVal(text);
  expect(storeSearch.searchVal).toEqual([' 湿热', '湿热', '舌诊', '气虚']);
  storeYaSearch.changeVal('咳嗽');
  storeSearch.deleteVal();
  expect([storeSearch.searchVal, storeYaSearch.searchYaVal]).toEqual([[], ['咳嗽']]);
});
