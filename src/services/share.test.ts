/*
 * Compares the built addresses as whole strings, so field order and escaping count; where `tn`
 * occurs, the time is passed in to keep it fixed.
 */
import { settings } from '@/base/settings';
import { codeAddress, shareAddress, targetPage } from './share';

// Only a relative link to a chat gains the open id; a full address stays as it is, and no link
// gives an empty page.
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
  // Guards the sample itself: without both signs and the padding, the check above would prove
  // nothing about escaping.
  expect(address('~~~???脉\r\n!')).toMatch(/url=(?=.*\+)(?=.*\/).*=$/);
});

// A given `of` replaces the default `pt=app`, as the last row shows.
test.each([
  [{}, 'pt=app&token=me&tn=17'],
  [{ page: 'probleml?id=3' }, `pt=app&token=me&tn=17&url=${btoa('probleml?id=3')}`],
  [{ of: { val: 2, daliyquesid: 7 } }, 'val=2&daliyquesid=7&token=me&tn=17'],
])('the QR code of %j is asked for by %s', (code, fields) => {
  expect(codeAddress('me', { ...code, now: 17 })).toBe(`${settings.wapserver}api/Qrcode/getUserQrcode?${fields}`);
});
