/*
 * Tests rating an answer, starting from the question's page so that the callback to it and the way
 * back are covered too. The picture picker and the upload are mocked; the rating request is either
 * answered as usual or held back by the test to see what happens meanwhile.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { pickPictures } from '@/platform/picker';
import { ossUpload } from '@/services/ossUpload';
import { openApp, signedIn } from '@/testing/app';
import { press, tap } from '@/testing/press';

jest.mock('@/platform/picker', () => ({ pickPictures: jest.fn() }));
jest.mock('@/services/ossUpload', () => ({ ossUpload: jest.fn() }));

const RATING = 'api/Askbaike/evaluate';

/** From the question's page, where the button goes once the answer is rated. */
async function open(answers: object = {}) {
  const app = await openApp('QDetail', { id: 9002 }, { keys: signedIn, answers: answers as never });
  await press('评分');
  await screen.findByText('给我打个分吧');
  return app;
}

test('what was rated goes out whole, whatever is hidden by then, and the question knows', async () => {
  const app = await open();
  await press('提交');
  expect(app.toasts()).toEqual(['请打分！']);
  expect(screen.queryByText('内容专业性')).toBeNull();

  // Two stars bring up the separate sides, and three for one of them bring up its labels. Pressing
  // a label twice keeps it chosen. Five stars then hide first the labels and later all the sides.
  await tap('2星');
  await tap('内容专业性3星');
  await press('概念有误');
  await press('概念有误');
  await press('依据不充分');
  await tap('内容专业性5星');
  expect(screen.queryByText('概念有误')).toBeNull();
  await tap('5星');
  expect(screen.queryByText('内容专业性')).toBeNull();
  fireEvent.changeText(screen.getByLabelText('写下您的内容...'), ' 很好 ');
  const button = screen.getByText('提交');
  await act(async () => {
    fireEvent.press(button);
    fireEvent.press(button);
  });

  await waitFor(() => expect(app.currentRoute()).toBe('QDetail'));
  expect(app.toasts()).toEqual(['请打分！', '评价成功！']);
  // The button is gone because the rating screen told the page through refresh.
  expect(screen.queryByText('评分')).toBeNull();
  // What goes out for a side that nobody touched: 6 stars and an empty list as text.
  const nothing = { stars: 6, label: '[]' };
  expect(app.sent(RATING).map(({ fields }) => fields)).toEqual([
    [
      ['askid', '9002'],
      ['stars', '5'],
      ['option', JSON.stringify([{ stars: 5, label: '["概念有误","依据不充分"]' }, nothing, nothing])],
      ['suggestion', ' 很好 '],
      ['photos', '[]'],
    ],
  ]);
});

test('a refused rating keeps everything, and nobody who has left loses another screen', async () => {
  // Holds the resolver of the pending request, so the test decides when the reply comes. It is
  // cleared before the second attempt to wait for a new one.
  let answer: ((reply: object) => void) | undefined;
  const app = await open({ [RATING]: () => new Promise(resolve => (answer = resolve)) });
  await tap('4星');
  fireEvent.changeText(screen.getByLabelText('写下您的内容...'), '写了很久');
  await press('提交');
  await waitFor(() => expect(answer).toBeDefined());
  await act(async () => answer!({ code: 500, message: '请稍后' }));
  expect(screen.getByDisplayValue('写了很久')).toBeOnTheScreen();

  answer = undefined;
  await press('提交');
  await waitFor(() => expect(answer).toBeDefined());
  // Leaves while the request is pending. The late success still brings its toast but must not
  // close the question's page.
  await tap('返回');
  await act(async () => answer!({ code: 200 }));
  expect([app.currentRoute(), app.toasts()]).toEqual(['QDetail', ['请稍后', '评价成功！']]);
});

test('up to four pictures go with it, or nothing does', async () => {
  // Offers three pictures at most: a limit of 4 yields a, b and c, and the one place left yields a
  // again.
  jest.mocked(pickPictures).mockImplementation(async most => ['a', 'b', 'c'].slice(0, most).map(uri => ({ uri })));
  const upload = jest.mocked(ossUpload).mockResolvedValue(undefined);
  const app = await open();
  await tap('3星');
  await tap('添加图片');
  await tap('添加图片');
  expect(jest.mocked(pickPictures).mock.calls).toEqual([[4], [1]]);
  expect(screen.queryByLabelText('添加图片')).toBeNull();
  // Takes out b, which leaves a, c, a: the same picture may be in the list twice, and the order is
  // kept.
  await tap('删除图片2');
  await press('提交');
  // The upload gives undefined at first, so the rating must not go out without its pictures.
  expect(app.sent(RATING)).toHaveLength(0);

  upload.mockImplementation(async ({ uri }) => ({ path: uri, url: `https://stored/${uri}` }));
  await press('提交');
  await waitFor(() => expect(app.sent(RATING)).toHaveLength(1));
  expect(app.sent(RATING)[0].fields.at(-1)).toEqual([
    'photos',
    JSON.stringify(['a', 'c', 'a'].map(uri => `https://stored/${uri}`)),
  ]);
});
