/*
 * Checks first the pure rules of `claim.ts`, then the whole screen against an answer from the
 * server with three cards. The screen test settles pictures by hand, because a poster depends on
 * what has loaded and what has not.
 */
import { Image } from 'react-native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';
import { bannerOf, offerOf } from './claim';

const CLAIM = 'api/Card/getCardInfoByOid';

// State 0 lets the first card be kept and the second be given away; with 2 or 4 both are gifts.
// The 4 is a string, since states may come in either form.
test.each([
  [0, undefined, ['兑换课程自用', '送给好友']],
  [2, '同类型卡你已领取过，快把下方2张卡送给好友吧', ['送给好友', '送给好友']],
  ['4', '你已购买过百症细说，快把下方2张卡送给好友吧', ['送给好友', '送给好友']],
])('a buyer with the state %p reads %p and may press %j', (receive_status, banner, actions) => {
  const claim = { receive_status };
  expect(bannerOf(claim)).toBe(banner);
  // A card has a state of its own by the same name.
  const offers = [0, 1].map(index => offerOf(claim, { is_receive: '0', receive_status: 0 }, index));
  expect(offers).toEqual(actions.map(action => ({ action })));
});

const cards = [
  { img: 'a.png', card_ewm: 'code-a.png', is_receive: 0 },
  { img: 'b.png', card_ewm: 'code-b.png', is_receive: 0 },
  { img: 'c.png', is_receive: 1, receive_status: 3 },
];

/** Plays that a picture has come, or never will. */
const settle = (name: string, event: 'load' | 'error') => {
  // The slash matters: without it, `a.png` would also match `code-a.png`.
  const picture = screen
    .UNSAFE_getAllByType(Image)
    .find(({ props }) => String((props.source as { uri?: string })?.uri).endsWith(`/${name}`));
  return act(async () => void fireEvent(picture!, event));
};

test('each card becomes a picture of its own, and none without its code', async () => {
  const data = { receive_status: 0, card_num_list: cards };
  const app = await openApp('pickcard', { oid: 3 }, { keys: signedIn, answers: { [CLAIM]: { code: 200, data } } });
  await screen.findByText('青禾课程卡（一）');
  // Three cards, yet two headings with 二, because every index above 0 gets that numeral.
  expect([screen.getAllByText('青禾课程卡（二）').length, !!screen.getByText('好友已领取')]).toEqual([2, true]);
  // `code-b.png` is left out, so the second poster is still waiting when it is saved below.
  for (const name of ['a.png', 'code-a.png', 'b.png']) await settle(name, 'load');

  await press('兑换课程自用');
  await screen.findByLabelText('分享图片');
  await press('取消');
  await waitFor(() => expect(screen.queryByLabelText('分享图片')).toBeNull());

  await press('送给好友');
  await press('保存图片');
  expect([
    screen.queryByLabelText('分享图片'),
    globalThis.nativeCalls.filter(({ module }) => module === 'Album'),
  ]).toEqual([null, []]);
  // The save that was waiting now ends in a message instead of a picture.
  await settle('code-b.png', 'error');
  await waitFor(() => expect(app.toasts()).toEqual(['海报生成失败，请稍后重试']));
});
