/*
 * Runs the card list, the videos by label, the search and its results in the whole app against
 * made-up answers. Helpers build pages of numbered videos, type into the search field and read the
 * stored history. The tests then look at what a user would meet: the route and its parameters, the
 * fields sent, the texts on screen and what is left in storage.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { emit } from '@/services/events';
import { goBack } from '@/services/navigation';
import { CONST } from '@/base/CONST';
import { settings } from '@/base/settings';
import { getItem } from '@/platform/storage';
import { openApp, signedIn } from '@/testing/app';
import { press, tap } from '@/testing/press';
import { Image } from '@/ui/Image';

const BY_LABEL = 'api/Indexnotoken/indexVideoList';

const page = (count: number, more: object = {}) => ({
  code: 200,
  data: { list: Array.from({ length: count }, (_, index) => ({ id: index + 1, name: `视频${index + 1}`, ...more })) },
});
/**
 * Answers by `pageNo` with ids that run on from page to page. `paged(2, 1)` gives ids 1 and 2,
 * then 3, then empty pages.
 */
const paged =
  (...counts: number[]) =>
  ({ pageNo }: Record<string, string>) => {
    // The rows of all pages before the asked one: for page 2 of `paged(2, 1)` that is 2.
    const first = counts.slice(0, Number(pageNo) - 1).reduce((sum, count) => sum + count, 0);
    // Builds the rows from the very first one, so that the numbering is right, and cuts off the
    // earlier ones below: 3 built, 2 cut, id 3 left.
    const { data } = page(first + (counts[Number(pageNo) - 1] ?? 0));
    return { code: 200, data: { list: data.list.slice(first) } };
  };

/** The addresses of the pictures on screen. */
const pictures = () => screen.UNSAFE_getAllByType(Image).map(({ props }) => props.source);

const search = async (text: string) => {
  const field = await screen.findByPlaceholderText('搜一下你想找的视频');
  await act(async () => void fireEvent.changeText(field, text));
  await press('搜索');
};
const history = async () => JSON.parse((await getItem('searchHistory')) ?? 'null');

/** Few rows are drawn in a test. */
const withSmallPages = () => jest.replaceProperty(CONST.global as { pagesize: number }, 'pagesize', 2);
// Also gives back the page size that `withSmallPages` has replaced, so that no later test runs
// with 2.
afterEach(() => jest.restoreAllMocks());

test('a card opens the pager on the page where it stands', async () => {
  withSmallPages();
  const app = await openApp('VideoList', undefined, {
    answers: { 'api/Video/videoList': paged(2, 1) },
  });
  expect((await screen.findAllByText('0浏览')).length).toBeGreaterThan(0);
  // The event climbs from the text to the list around it, which then loads its second page.
  await act(async () => void fireEvent(screen.getByText('视频1'), 'endReached'));
  await press('视频3');
  // Video 3 has place 2, and with 2 rows a page that is page 2.
  expect([app.currentRoute(), app.currentParams()]).toEqual(['Video', { id: 3, page: 2 }]);
  // Sent while the pager lies above the list, so the list must take in the figure before it is
  // seen again.
  await act(async () => emit('changeShortVideo', { id: 3, likenums: 8 }));
  await act(async () => goBack());
  expect(await screen.findByText('8点赞')).toBeOnTheScreen();
});

test('a cover on the old video host moves to the new one, which makes no smaller pictures', async () => {
  const [old, current] = [settings.vodHost, settings.videoHost];
  const covers = ['https://a.cn/1.jpg', `https://${old}/2.jpg`, ''];
  const list = covers.map((img, id) => ({ id, img }));
  await openApp('VideoList', undefined, { answers: { 'api/Video/videoList': { code: 200, data: { list } } } });
  await screen.findAllByText('0点赞');
  // Only the cover on another host gets the resizing query. The one from the old video host
  // changes its host and keeps a bare address.
  expect(pictures()).toEqual([
    'https://a.cn/1.jpg?x-oss-process=image/resize,m_fill,h_213,w_379/quality,q_100',
    `https://${current}/2.jpg`,
  ]);
});

test('videos by label: each label filters, the one shown is left alone', async () => {
  const labels = { code: 200, list: [{ id: 7, name: '药膳' }] };
  const app = await openApp('VideoStudy', undefined, {
    keys: { userToken: settings.guestToken },
    answers: { 'api/Indexnotoken/geVideoLabelList': labels, [BY_LABEL]: page(2, { viewed: '4' }) },
  });
  expect(await screen.findAllByText('4')).toHaveLength(2);
  await press('药膳');
  // The same label a second time must not ask again; the requests counted below would be three.
  await press('药膳');
  await press('视频2');
  // The first two fields are the page number and size, so only the filter is compared.
  expect(app.sent(BY_LABEL).map(({ fields }) => fields.slice(2))).toEqual([[['is_jx', '1']], [['label_id', '7']]]);
  expect([app.currentRoute(), app.currentParams()]).toEqual(['VideoInfo', { type: 7, id: 2, page: 2 }]);
  await act(async () => goBack());
  // Reading goes without an account, but this guest is sent to sign in before the search opens.
  await press('搜一下你想看的短视频');
  await waitFor(() => expect(app.currentRoute()).toBe('Login'));
});

test('what is searched stays on the device, as it was typed, from both pages', async () => {
  const app = await openApp('Search', undefined, { keys: { ...signedIn, searchHistory: '["茶","中医"]' } });
  await screen.findByText('中医');
  await search('中医');
  await waitFor(() => expect(app.currentRoute()).toBe('SearchResult'));
  await search(' 中医');
  await search('');
  // The newest word stands first. 中医 was stored already and moves up instead of standing there
  // twice, while the one with a space in front counts as another word.
  await waitFor(async () => expect(await history()).toEqual(['', ' 中医', '中医', '茶']));
  const words = app.sent(BY_LABEL).map(({ fields }) => Object.fromEntries(fields).keyword);
  expect(words).toEqual(['中医', ' 中医', '']);

  await act(async () => goBack());
  await press('茶');
  expect(app.currentParams()).toEqual({ val: '茶' });
  // A word taken from the history opens its results but keeps its old place in the list.
  expect(await history()).toEqual(['', ' 中医', '中医', '茶']);
  await act(async () => goBack());
  await tap('清空历史搜索');
  expect(screen.queryByText('历史搜索')).toBeNull();
  // Clearing removes the entry itself and does not leave an empty list behind.
  await waitFor(async () => expect(await getItem('searchHistory')).toBeNull());
});

// An object, a list with something other than text, and text that is no JSON. None may break the
// page, and the next search starts a new history.
test.each(['{"a":1}', '[1]', 'nothing'])('a history that holds %s counts as none', async searchHistory => {
  await openApp('Search', undefined, { keys: { searchHistory } });
  await screen.findByText('热门');
  expect(screen.queryByText('历史搜索')).toBeNull();
  await search('茶');
  await waitFor(async () => expect(await history()).toEqual(['茶']));
});

test.each([
  [0, '没有搜索到内容，换个词试试吧'],
  [4, '没有更多数据了'],
])('a search that finds %i videos says so', async (count, text) => {
  await openApp('SearchResult', { val: '茶' }, { answers: { [BY_LABEL]: page(count) } });
  expect(await screen.findByText(text)).toBeOnTheScreen();
});

test('further pages belong to the word of the first, and a lost first page can be asked for again', async () => {
  withSmallPages();
  let isBroken = true;
  // Looks at `isBroken` on each request, so that the same page can fail first and succeed on the
  // retry.
  const answer = (fields: Record<string, string>) => (isBroken ? { code: 500, message: '' } : paged(2, 1)(fields));
  const app = await openApp('SearchResult', { val: '茶' }, { keys: {}, answers: { [BY_LABEL]: answer } });
  await screen.findByText('点击重试');
  isBroken = false;
  await press('点击重试');
  const card = await screen.findByText('视频1');
  // Typed but not sent off: the next page must still ask for 茶.
  await act(async () => void fireEvent.changeText(screen.getByPlaceholderText('搜一下你想找的视频'), '酒'));
  await act(async () => void fireEvent(card, 'endReached'));
  await screen.findByText('视频3');
  // Three requests: the first page that failed, the same page again, and the second page.
  expect(app.sent(BY_LABEL).map(({ fields }) => fields)).toEqual(
    ['1', '1', '2'].map(pageNo => [
      ['pageNo', pageNo],
      ['pageSize', '2'],
      ['keyword', '茶'],
    ]),
  );
  // Nobody is signed in here. Searching worked all the same, but opening a video asks for an
  // account.
  await press('视频3');
  await waitFor(() => expect(app.currentRoute()).toBe('Login'));
});
