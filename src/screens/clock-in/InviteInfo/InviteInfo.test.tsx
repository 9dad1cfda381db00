/*
 * Drives the invitation screen through the whole app with a prepared answer for its summary
 * request. The first test follows the rules, the reckoning and the way to the records; the second
 * opens the face-to-face dialog with and without an open id, and lets the code fail to load once.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';
import { press, tap } from '@/testing/press';

const SUMMARY = 'api/User/getInviteNum';
const SCAN = '让好友扫一扫上面的二维码，邀请Ta加入';
const app_invite = { rule: '规则全文', cul: '每位50片', introduce: '一所线上学社' };

const open = (data: object, keys: Record<string, string> = signedIn) =>
  openApp('InviteInfo', undefined, { keys, answers: { [SUMMARY]: { code: 200, data } } });

test('rules and reckoning open under one title; the records get the rules', async () => {
  const app = await open({ invite_num: 3, integral: 150, app_invite });
  expect(await screen.findByText('150片青禾穗')).toBeOnTheScreen();
  await press('计算方法');
  expect(await screen.findByText('每位50片')).toBeOnTheScreen();
  expect(screen.getByText('活动规则')).toBeOnTheScreen();
  await tap('关闭', 1);
  await press('查看邀请记录');
  await waitFor(() => expect(app.currentParams()).toEqual({ content: '规则全文' }));
  // Opening two dialogs and leaving for the records must not ask for the summary again.
  expect(app.sent(SUMMARY)).toHaveLength(1);
});

test.each([
  ['the code of whoever has a WeChat identity', signedIn, /\?pt=app&token=sample-openid&tn=\d{13}$/],
  ['no code without one', { userToken: 'sample-user-token' }, undefined],
])('face to face: %s', async (_, keys, address) => {
  await open({ user: { nickname: '禾苗' } }, keys);
  expect(await screen.findByText('0人')).toBeOnTheScreen();
  await press('面对面邀请');
  if (!address) return expect(await screen.findByText('暂无邀请二维码')).toBeOnTheScreen();
  const code = await screen.findByLabelText('我的邀请二维码');
  // The source is compared as JSON text, where the address is followed by a closing quote and not
  // by the end of the string. The pattern's $ is therefore exchanged for that quote: \d{13}$
  // becomes \d{13}".
  expect(JSON.stringify(code.props.source)).toMatch(new RegExp(address.source.replace('$', '"')));
  fireEvent(code, 'error', { nativeEvent: {} });
  expect(screen.queryByText(SCAN)).toBeNull();
  await press('点击重试');
  expect(screen.getByText(SCAN)).toBeOnTheScreen();
});
