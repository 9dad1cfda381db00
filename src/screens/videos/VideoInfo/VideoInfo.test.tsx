import { AppState, FlatList, View } from 'react-native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { goBack, push } from '@/services/navigation';
import { settings } from '@/base/settings';
import { openApp, signedIn } from '@/testing/app';
import { player } from '@/testing/player';
import { press, tap } from '@/testing/press';

// Jest lifts this above the imports. The app thus gets the same module as this file, and `player`
// sees the views that the screen mounts.
jest.mock('@/platform/aliPlayer', () => jest.requireActual('@/testing/player'));

const HEIGHT = 800;
const LIST = 'api/Index/indexVideoUrlList';

/** 25 videos, the third page being the last. */
const list = ({ pageNo }: Record<string, string>) => {
  // Page 2 begins at 11 and page 3 at 21, where 26 - 21 leaves five videos. Beyond that the length
  // turns negative, which Array.from takes as 0, so the list is empty.
  const first = (Number(pageNo) - 1) * 10 + 1;
  const ids = Array.from({ length: Math.min(10, 26 - first) }, (_, index) => first + index);
  return {
    code: 200,
    data: { list: ids.map(id => ({ id, name: `视频${id}`, videourl: `https://vod.a.cn/${id}.mp4`, course_id: 3 })) },
  };
};

const addressOf = (id: number) => `https://video.a.cn/${id}.mp4`;
/**
 * Reads the digits before the ending, whatever the host. An address without them gives NaN.
 */
const idOf = (address: unknown) => Number(String(address).match(/(\d+)\.mp4/)?.[1]);
/** Those that have a player, and those that play. */
const players = () => [...player.views.keys()].map(idOf).toSorted((a, b) => a - b);
const playing = () => [...player.playing].map(idOf);

/**
 * The player's records outlive a test, so they are emptied first. The layout has to come before
 * the search for the video's name, as the list isn't rendered at height 0.
 */
async function open(params = {}, { answers = {}, keys = signedIn }: { answers?: object; keys?: object } = {}) {
  player.views.clear();
  player.playing.clear();
  const answer = { [LIST]: list, ...answers };
  const app = await openApp('VideoInfo', { id: 11, page: 2, ...params }, { keys: { ...keys }, answers: answer });
  await screen.findByLabelText('返回');
  await layOut(HEIGHT);
  await screen.findByText('视频11');
  const asked = () => app.sent(LIST).map(({ fields }) => Object.fromEntries(fields));
  return { ...app, asked };
}

const layOut = async (height: number) => {
  // The stage is recognised by carrying both handlers; other views may have one of them.
  const stage = screen.UNSAFE_getAllByType(View).find(({ props }) => props.onLayout && props.onTouchEnd)!;
  await act(async () => void fireEvent(stage, 'layout', { nativeEvent: { layout: { height } } }));
};

/**
 * Looked up anew at each call, so that the props are those of the latest render.
 */
const rows = () => screen.UNSAFE_getAllByType(FlatList)[0];
/** The list moves so many videos down from its first one. */
const scroll = (to: number, height = HEIGHT) =>
  act(async () => {
    // A `height` of 0 plays a list that is covered in a browser.
    const size = { contentSize: { width: 1, height: 10 * HEIGHT }, layoutMeasurement: { width: 1, height } };
    fireEvent.scroll(rows(), { nativeEvent: { contentOffset: { x: 0, y: to * HEIGHT }, ...size } });
  });
const pull = () => act(async () => void rows().props.refreshControl.props.onRefresh());
/** With its first picture: until that has come, a video is loading and takes no press. */
const load = async (id: number, size = { width: 16, height: 9 }) => {
  // In milliseconds: 20000 becomes the 20 seconds that the progress bar shows as its maximum.
  await player.tell('onPrepared', { duration: 20000, ...size }, addressOf(id));
  await player.tell('onFirstFrame', {}, addressOf(id));
};

// 0.85 of a page is not yet enough to turn, 0.95 is. From then on 11, 12 and 13 have players, the
// current one and its two neighbours.
test('a video plays once it has the screen to itself, and its neighbours wait', async () => {
  const { asked, sent } = await open();
  expect(asked()).toEqual([{ pageNo: '2', pageSize: '10', id: '11' }]);
  for (const id of [11, 12]) await load(id);
  await waitFor(() => expect(playing()).toEqual([11]));
  await scroll(0.85);
  expect(playing()).toEqual([11]);
  await scroll(0.95);
  // It has been ready for long.
  await waitFor(() => expect(playing()).toEqual([12]));
  expect(players()).toEqual([11, 12, 13]);
  expect(screen.getByLabelText('播放进度').props['aria-valuemax']).toBe(20);

  // 1500 and 2500 ms are cut to the seconds 1 and 2. Both report the video as seen, yet a single
  // request may go out.
  await player.tell('onProgress', { position: 1500 }, addressOf(12));
  await player.tell('onProgress', { position: 2500 }, addressOf(12));
  await waitFor(() => expect(sent('api/Video/addViewedVideo').map(({ fields }) => fields)).toEqual([[['id', '12']]]));
  // The end halts playback and sets it back to 0, so it takes a tap to go on.
  await player.tell('onCompletion', {}, addressOf(12));
  expect(playing()).toEqual([]);
  await tap('播放');
  await waitFor(() => expect(playing()).toEqual([12]));
});

test('pages come on the way down, lost ones with the next turn; pulling shows the first video of the one before', async () => {
  // Page 3 fails while the eighth row is passed and is asked for again one row further. The ten
  // videos of page 2 and the five of page 3 make 15 rows.
  let isBroken = true;
  const answer = (fields: Record<string, string>) =>
    fields.pageNo === '3' && isBroken ? { code: 500, message: '请稍后再试' } : list(fields);
  const { asked } = await open({}, { answers: { [LIST]: answer } });
  await scroll(8);
  isBroken = false;
  await scroll(9);
  await waitFor(() => expect(rows().props.data).toHaveLength(15));
  await scroll(0);
  await pull();
  await waitFor(() => expect(players()).toEqual([1, 2]));
  // Nothing lies before page 1, so this second pull must not add a request to the list below.
  await pull();
  expect(asked().map(({ pageNo }) => pageNo)).toEqual(['2', '3', '3', '1']);
});

test('an earlier page that comes late leaves whoever has turned on alone', async () => {
  // Replaced as soon as page 1 is asked for; calling it then delivers the answer at a moment the
  // test chooses.
  let arrive = () => {};
  const answer = (fields: Record<string, string>) =>
    fields.pageNo === '1' ? new Promise<object>(done => (arrive = () => done(list(fields)))) : list(fields);
  await open({}, { answers: { [LIST]: answer } });
  await pull();
  await scroll(1);
  await act(async () => arrive());
  expect(players()).toEqual([11, 12, 13]);
  await scroll(0);
  // A further request for page 1 would never be answered here, as `arrive` isn't called again.
  // Videos 1 and 2 can therefore only come from the page that arrived late and was kept.
  await pull();
  await waitFor(() => expect(players()).toEqual([1, 2]));
});

test('an earlier page that comes while the comments are open waits until somebody pulls again', async () => {
  let arrive = () => {};
  const answer = (fields: Record<string, string>) =>
    fields.pageNo === '1' ? new Promise<object>(done => (arrive = () => done(list(fields)))) : list(fields);
  await open({}, { answers: { [LIST]: answer } });
  await pull();
  await press('评论');
  await screen.findByText(/^评论 \(/);
  await act(async () => arrive());
  // Video 11 is still the first row, hence two players and not three. Had the earlier page been
  // shown, the comments would stand below another video.
  expect(players()).toEqual([11, 12]);
  await tap('关闭');
  await pull();
  await waitFor(() => expect(players()).toEqual([1, 2]));
});

test('in the background it halts until a tap; whoever comes back from another screen goes on watching', async () => {
  // Set before the app opens, so that the listeners added on mounting are recorded and can be
  // called by hand.
  const listeners = jest.spyOn(AppState, 'addEventListener');
  await open();
  await load(11);
  await waitFor(() => expect(playing()).toEqual([11]));
  await act(async () => {
    for (const [type, changed] of listeners.mock.calls) if (type === 'change') changed('background');
    for (const [type, changed] of listeners.mock.calls) if (type === 'change') changed('active');
  });
  // Coming back to the foreground doesn't undo the halt; regaining the focus further down does.
  expect(playing()).toEqual([]);
  await act(async () => push('VideoList'));
  // So a browser lays out what is covered.
  await layOut(0);
  expect(players()).toEqual([11, 12]);
  await act(async () => goBack());
  await waitFor(() => expect(playing()).toEqual([11]));
});

test('who opens something from a video that comes to rest finds that one again', async () => {
  await open();
  for (const id of [11, 12]) await load(id);
  // Too little to turn while the screen is in front, as the first test shows. Leaving at this
  // moment has to settle on video 12 all the same.
  await scroll(0.85);
  await act(async () => push('VideoList'));
  // A browser's covered list tells of its beginning.
  await scroll(0, 0);
  await act(async () => goBack());
  await waitFor(() => expect(playing()).toEqual([12]));
});

test('a card that comes late opens only above the video that it was asked for', async () => {
  // One entry for each request in the order of asking, so `arrive[0]` answers the first even after
  // others have followed.
  const arrive: (() => void)[] = [];
  const card = () => new Promise<object>(done => arrive.push(() => done({ code: 200, video: {} })));
  await open({}, { answers: { 'api/Video1/getVideoDetail': card } });
  const ask = async () => {
    await press('分享');
    await screen.findByLabelText('加载中');
  };
  await ask();
  // Turning on withdraws the request: the spinner goes at once, and the answer that follows opens
  // nothing.
  await scroll(1);
  expect(screen.queryByLabelText('加载中')).toBeNull();
  await act(async () => arrive[0]());
  await ask();
  // The same video this time, but the comments have been opened since, and the card must not come
  // up over them.
  await press('评论');
  await screen.findByText('评论 (0)');
  await act(async () => arrive[1]());
  expect(screen.queryByText('保存图片')).toBeNull();
  await tap('关闭');
  await ask();
  await act(async () => arrive[2]());
  expect(await screen.findByText('保存图片')).toBeOnTheScreen();
});

test('a neighbour that could not be loaded is tried anew when it is turned to, and says so if it fails again', async () => {
  await open();
  // Video 12 is still a neighbour, and a neighbour's state is 'rests' whatever its player has
  // told.
  await player.tell('onError', { code: 4 }, addressOf(12));
  expect(screen.queryByText('视频播放出问题啦！')).toBeNull();
  // Becoming current clears the failure and raises `tries`, so a new player gets its chance before
  // anything is said.
  await scroll(1);
  expect(screen.queryByText('视频播放出问题啦！')).toBeNull();
  await player.tell('onError', { code: 4 }, addressOf(12));
  expect(screen.getByText('视频播放出问题啦！')).toBeOnTheScreen();
});

test('only a wide video can be turned on its side', async () => {
  await open();
  await load(11, { width: 9, height: 16 });
  expect(screen.queryByText('全屏')).toBeNull();
  // Loaded as a neighbour, it keeps its size for when it is turned to; 16 is wider than 9, so the
  // button appears.
  await load(12);
  await scroll(1);
  expect(screen.getByText('全屏')).toBeOnTheScreen();
});

test('a press is counted before what it does, and a guest is led to the login', async () => {
  const learner = await open({ type: 7 });
  await press('分享');
  await waitFor(() => expect(learner.sent('api/Video1/getVideoDetail')).toHaveLength(1));
  const paths = learner.requests.map(({ path }) => path);
  expect(paths.indexOf('api/Index/addUserOperate')).toBeLessThan(paths.indexOf('api/Video1/getVideoDetail'));
  // The page is the one that the video came from, and `label_id` carries the `type` of the route.
  expect(learner.sent('api/Video1/getVideoDetail')[0].fields).toEqual([
    ['id', '11'],
    ['page', '2'],
    ['pagesize', '10'],
    ['label_id', '7'],
  ]);
  learner.view.unmount();

  const guest = await open({}, { keys: { userToken: settings.guestToken } });
  // Each button leads to the login and back again, so the next one starts from the same video.
  for (const button of ['点赞', '评论', '收藏', '分享', '预约试学']) {
    await press(button);
    await waitFor(() => expect(guest.currentRoute()).toBe('Login'));
    await act(async () => goBack());
  }
  // The gate comes before the counting, so a guest's presses leave no trace in the usage.
  expect(guest.sent('api/Index/addUserOperate')).toEqual([]);
});
