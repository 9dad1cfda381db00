import { settings } from '@/base/settings';
import { shareAddress, targetPage } from './share';

test.each([
  ['xtopicdetail?id=7&pt=app', 'wechat_session', `${settings.wapserver}xtopicdetail?id=7&pt=app&token=me`],
  ['xtopicdetail?id=7&pt=app', 'wechat_timeLine', `${settings.wapserver}xtopicdetail?id=7&pt=app`],
  ['https://a.cn/tea', 'wechat_session', 'https://a.cn/tea'],
  ['', 'wechat_session', ''],
  [undefined, 'wechat_timeLine', ''],
] as const)('the link %p shared to %s leads to %p', (link, platform, page) => {
  expect(targetPage(link, platform, 'me')).toBe(page);
});

test("the academy's share address carries the page in plain Base64", () => {
  const start = `${settings.wapserver}api/Wechat/share?tn=1700000000000&token=me&sharetoken=me&sign=test&url=`;
  const address = (page: string) => shareAddress(page, 'me', 1700000000000);
  expect(address('')).toBe(start);
  // With "+", "/" and "=", none of them escaped.
  expect(address('~~~???脉\r\n!')).toBe(`${start}${Buffer.from('~~~???脉\n!').toString('base64')}`);
  expect(address('~~~???脉\r\n!')).toMatch(/url=(?=.*\+)(?=.*\/).*=$/);
});
