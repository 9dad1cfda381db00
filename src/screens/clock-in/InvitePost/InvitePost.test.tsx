/*
 * Checks how an answer becomes posters, and which poster ends up in the shared picture. The first
 * test calls postersOf directly; the others open the screen with an answer of as many posters as
 * they ask for. What is being photographed is read from the hidden poster, the last match in the
 * tree.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { CONST } from '@/base/CONST';
import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';
import { drawPictures } from '@/testing/pictures';
import { postersOf } from './posters';

const own = { posterword1: '新茶', posterword2: '等你', back_color: '#FFFFFF' };

test('a poster keeps its own words and colour only where it is a special one', () => {
  // The mark may be a number or text: 1 and '1' both make a poster special, while 0 and a missing
  // mark leave it with the shared words and colour.
  const posterList = [1, '1', 0, undefined].map(is_spec => ({ ...own, is_spec }));
  const posters = postersOf({ posterList, head: 'a.png', name: '禾苗', posterword1: '一起', posterword2: '学习' });
  expect(posters.map(({ name, pwd1, pwd2, back_color }) => [name, pwd1, pwd2, back_color].join())).toEqual([
    '禾苗,新茶,等你,#FFFFFF',
    '禾苗,新茶,等你,#FFFFFF',
    '禾苗,一起,学习,#615C4F',
    '禾苗,一起,学习,#615C4F',
  ]);
});

const open = (count: number) => {
  // The first word of each poster carries its index, 海报0 to 海报2 for three, so the text alone tells
  // which one is drawn.
  const posterList = Array.from({ length: count }, (_, index) => ({
    posterimg: `https://a.cn/${index}.png`,
    ewn: 'https://a.cn/qr.png',
    is_spec: 1,
    posterword1: `海报${index}`,
  }));
  const data = { posterList, head: 'https://a.cn/a.png', name: '禾苗' };
  return openApp('InvitePost', undefined, {
    keys: signedIn,
    answers: { 'api/User/invitePoster': { code: 200, data } },
  });
};

/** The poster that becomes the picture, which nobody sees. */
const words = () => screen.getAllByText(/^海报/, { includeHiddenElements: true }).at(-1)!.props.children;

test('the poster in view is the one that is sent, also when another is turned to meanwhile', async () => {
  await open(3);
  await screen.findByText('朋友圈');
  // Places on the track run one ahead of the posters: place 3 shows 海报2, and place 1 shows 海报0.
  const turnTo = (place: number) =>
    fireEvent.scroll(screen.UNSAFE_getByProps({ pagingEnabled: true, horizontal: true }), {
      nativeEvent: { contentOffset: { x: place * CONST.width } },
    });
  turnTo(3);
  expect(words()).toBe('海报2');
  await press('朋友圈');
  turnTo(1);
  expect(words()).toBe('海报2');
  await drawPictures();
  await waitFor(() =>
    expect(globalThis.nativeCalls.filter(({ module }) => module === 'jShare').map(({ args }) => args[0])).toEqual([
      expect.objectContaining({ type: 'image', platform: 'wechat_timeLine' }),
    ]),
  );
  // Once the picture is done the hidden poster follows the carousel again, which was turned to
  // place 1 in the meantime.
  expect(words()).toBe('海报0');
});

test('one poster alone is not offered', async () => {
  const app = await open(1);
  await waitFor(() => expect(app.sent('api/User/invitePoster')).toHaveLength(1));
  // Lets the answer reach the screen first; until then a missing button would prove nothing.
  await act(async () => {});
  expect(screen.queryByText('保存图片')).toBeNull();
});
