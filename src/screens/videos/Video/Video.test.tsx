import { AppState, View } from 'react-native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { push } from '@/services/navigation';
import { openApp, signedIn } from '@/testing/app';
import { player } from '@/testing/player';
import { press, tap } from '@/testing/press';

// Jest lifts this call above the imports, so the app gets the same test player that this file
// imports as `player`.
jest.mock('@/platform/aliPlayer', () => jest.requireActual('@/testing/player'));

const HEIGHT = 800;
const LIST = 'api/Index/indexVideoUrlList';
const VIEWED = 'api/Video/addViewedVideo';

/** 25 videos, the third page being the last. Figures arrive as texts, as servers like to write them. */
const list = ({ pageNo }: Record<string, string>) => {
  // Page 3 starts at 21 and has min(10, 26 - 21) = 5 videos, 21 to 25. For page 4 the length would
  // be negative, which `Array.from` treats as empty.
  const first = (Number(pageNo) - 1) * 10 + 1;
  const ids = Array.from({ length: Math.min(10, 26 - first) }, (_, index) => first + index);
  return {
    code: 200,
    data: {
      list: ids.map(id => ({
        id,
        name: `视频${id}`,
        videourl: `https://vod.a.cn/${id}.mp4`,
        likenums: '1',
        is_like: '1',
        commentnums: 5,
      })),
    },
  };
};

/**
 * Answers given by a test are laid over the usual list, so a test can replace the list as well.
 */
async function open(params: { id: number; page: number }, { answers = {}, keys = signedIn }: Options = {}) {
  // The record of commands is shared by all tests here; it is emptied in place so that earlier
  // ones are not counted.
  player.sent.length = 0;
  const app = await openApp('Video', params, { keys, answers: { [LIST]: list, ...answers } });
  await screen.findByLabelText('返回');
  // Nothing is laid out in a test, so the height has to be told by hand.
  await act(async () => void fireEvent(stage(), 'layout', { nativeEvent: { layout: { height: HEIGHT } } }));
  const asked = () => app.sent(LIST).map(({ fields }) => Object.fromEntries(fields));
  return { ...app, asked };
}
type Options = { answers?: object; keys?: Record<string, string> };

/**
 * The stage is the first view that both measures itself and takes the finger's release.
 */
const stage = () =>
  screen.UNSAFE_getAllByType(View).find(({ props }) => props.onLayout && props.onResponderRelease) as NonNullable<
    ReturnType<typeof screen.getByText>
  >;

/**
 * Rises with every touch in the whole file, so no two touches share a time, not even across drags.
 */
let clock = 0;

/** A finger moves so far down, or up, and lets go unless it `holds`. */
async function drag(way: number, { holds = false } = {}) {
  const start = { startPageX: 9, startPageY: 0, startTimeStamp: ++clock, touchActive: true };
  let last = 0;
  // Builds a touch in the shape React Native's gesture code reads, with the place before and the
  // place now. `last` carries the place from one call to the next, so the calls must come in the
  // order of the movement.
  const at = (y: number) => {
    const touch = { ...start, previousPageX: 9, previousPageY: last, previousTimeStamp: clock };
    last = y;
    const now = { currentPageX: 9, currentPageY: y, currentTimeStamp: ++clock };
    const touchHistory = {
      touchBank: [{ ...touch, ...now }],
      numberActiveTouches: 1,
      indexOfSingleActiveTouch: 0,
      mostRecentTimeStamp: clock,
    };
    return { nativeEvent: { touches: [{}] }, touchHistory };
  };
  const { props } = stage();
  await act(async () => {
    props.onStartShouldSetResponderCapture(at(0));
    // The stage is asked at half the way. If it does not claim the movement, no further touch is
    // sent, and the drag has no effect.
    if (!props.onMoveShouldSetResponderCapture(at(way / 2))) return;
    props.onResponderGrant(at(way / 2));
    // For a way of -500 the finger is at -250 when claimed, then at -400 and at -500.
    props.onResponderMove(at(way * 0.8));
    props.onResponderMove(at(way));
    // Without the release the finger still rests on the screen, which one test needs.
    if (!holds) props.onResponderRelease(at(way));
  });
}

/**
 * Each is more than half of the 800 high stage. Moving up, the negative way, brings the next
 * video.
 */
const UP = -500;
const DOWN = 500;

/** The one that has a player. */
const current = () => String(player.view.sourceUrl).match(/(\d+)\.mp4/)?.[1];
/**
 * Ready first, then 1200 played: far enough for a view to count, while the first test shows that
 * 900 is not.
 */
const plays = async () => {
  await player.tell('onPrepared', { duration: 20000, width: 9, height: 16 });
  await player.tell('onProgress', { position: 1200 });
};

test('the chosen video plays, and one view is counted for each; one that got lost is told again', async () => {
  const timers = jest.spyOn(globalThis, 'setTimeout');
  // Holds one network failure. The first report takes it, and later ones find the list empty and
  // succeed.
  const replies = [Response.error()];
  const answers = { [VIEWED]: () => replies.pop() ?? { code: 200 } };
  const { asked, sent } = await open({ id: 13, page: 2 }, { answers });
  expect(asked()).toEqual([{ pageNo: '2', pageSize: '10', id: '13' }]);
  // The list names another host for this file, so the address is rewritten before it reaches the
  // player.
  expect(player.view.sourceUrl).toBe('https://video.a.cn/13.mp4');
  await player.tell('onPrepared', { duration: 20000 });
  await player.tell('onProgress', { position: 900 });
  expect(sent(VIEWED)).toHaveLength(0);
  await waitFor(() => expect(player.commands('start').length).toBeGreaterThan(0));
  await plays();
  await plays();
  // Playing on does not report again, even though the first report failed.
  expect(sent(VIEWED)).toHaveLength(1);
  // Finds the retry by its 5000 ms and calls it by hand. It is taken before `mockRestore` clears
  // the recorded calls.
  const [tryAgain] = timers.mock.calls.find(([, time]) => time === 5000)!;
  timers.mockRestore();
  tryAgain();
  await plays();
  await plays();
  await drag(UP);
  expect(current()).toBe('14');
  await plays();
  await drag(DOWN);
  await plays();
  // 13 appears twice because its first report was lost. Turning back to it after 14 adds nothing.
  expect(sent(VIEWED).map(({ fields }) => fields[0][1])).toEqual(['13', '13', '14']);
});

test('pages come at both ends, and a lost one is asked for again', async () => {
  let isBroken = true;
  const answer = (fields: Record<string, string>) =>
    fields.pageNo === '3' && isBroken ? { code: 500, message: '请稍后再试' } : list(fields);
  const { asked, toasts } = await open({ id: 20, page: 2 }, { answers: { [LIST]: answer } });
  await drag(UP);
  // Page 3 was refused, so there is nothing to turn to and 20 stays.
  expect(current()).toBe('20');
  isBroken = false;
  await drag(UP);
  expect(current()).toBe('21');
  // Five drags from 21: four reach 25, and the fifth finds no further video and brings the one
  // message.
  for (let id = 22; id <= 26; id++) await drag(UP);
  expect(current()).toBe('25');
  expect(toasts().filter(text => text === '已经是最后一个了!')).toHaveLength(1);

  for (let id = 24; id >= 10; id--) await drag(DOWN);
  expect(current()).toBe('10');
  // Page 3 is asked for twice, the first answer having failed, and page 1 once. No page 4 is asked
  // for, as the third was not full. Only the opening request names a video.
  expect(asked().map(({ pageNo, id }) => [pageNo, id])).toEqual([
    ['2', '20'],
    ['3', undefined],
    ['3', undefined],
    ['1', undefined],
  ]);
});

/** Somebody asks for the video above the first one. Its page comes when what this yields is called. */
async function askForEarlier() {
  // Replaced when page 1 is asked for. The function returned below looks it up only when called,
  // so it finds the real one.
  let arrive = () => {};
  const answer = (fields: Record<string, string>) =>
    fields.pageNo === '1' ? new Promise<object>(done => (arrive = () => done(list(fields)))) : list(fields);
  await open({ id: 11, page: 2 }, { answers: { [LIST]: answer } });
  // 11 is the first video of page 2, so this waits for page 1.
  await drag(DOWN);
  return () => act(async () => arrive());
}

test('an earlier page that comes late leaves whoever has turned elsewhere alone', async () => {
  const arrive = await askForEarlier();
  await drag(UP);
  expect(current()).toBe('12');
  // The ten videos of page 1 now stand above, and yet 12 must remain current. The two drags
  // afterwards, to 11 and to 10, prove that they were added.
  await arrive();
  expect(current()).toBe('12');
  await drag(DOWN);
  await drag(DOWN);
  expect(current()).toBe('10');
});

test.each([
  ['holds the video', () => drag(-100, { holds: true })],
  ['reads its comments', () => tap('评论 5')],
  ['has opened another screen', () => act(async () => push('VideoList'))],
])('an earlier page that comes late leaves whoever %s alone', async (_, turnAway) => {
  const arrive = await askForEarlier();
  // Each case keeps the person busy with 11 in its own way, so the late page must not carry out
  // the turn asked for before.
  await turnAway();
  await arrive();
  expect(current()).toBe('11');
});

test('a video that a later page shows again, as collected, is not counted twice', async () => {
  let collect = (_: object) => {};
  const collected = { is_collect: 1, collectnums: 8 };
  const answer = (fields: Record<string, string>) => {
    const reply = list(fields);
    // Puts video 20 on page 3 a second time, already collected and with a count of 8.
    if (fields.pageNo === '3') reply.data.list.unshift({ ...reply.data.list[0], id: 20, ...collected });
    return reply;
  };
  const answers = { [LIST]: answer, 'api/Video/collect': () => new Promise<object>(done => (collect = done)) };
  const { toasts } = await open({ id: 20, page: 2 }, { answers });
  await tap('收藏');
  await drag(UP);
  // The answer to the press comes after the page that already includes it. Adding one more would
  // show 9 instead of 8.
  await act(async () => collect({ code: 200 }));
  expect(toasts()).toContain('收藏成功！');
  expect(screen.getByLabelText('取消收藏 8')).toBeOnTheScreen();
});

test('an unsteady press is one, and every figure follows', async () => {
  const { sent } = await open({ id: 13, page: 2 }, { answers: { 'api/Video/like': { code: 200 } } });
  // Seven points are too few to turn the video.
  await drag(-7);
  expect(current()).toBe('13');
  await tap('取消点赞 1');
  // One like taken from one leaves none, and the label then has no number.
  expect(await screen.findByLabelText('点赞')).toBeOnTheScreen();
  expect(sent('api/Video/like')[0].fields).toEqual([
    ['id', '13'],
    ['type', '1'],
    ['operation', '2'],
  ]);
  await tap('评论 5');
  // The list of comments turns out empty although the video said 5. After closing, the button
  // follows the list and drops its number.
  expect(await screen.findByText('评论 (0)')).toBeOnTheScreen();
  await tap('关闭');
  expect(await screen.findByLabelText('评论')).toBeOnTheScreen();
});

test('a video that has loaded in the background waits there for a press', async () => {
  await open({ id: 13, page: 2 });
  // Overwrites the state the app reads, without sending a change event. It is set back before the
  // checks, and the video must still not have started by itself.
  Object.assign(AppState, { currentState: 'background' });
  await player.tell('onPrepared', { duration: 20000 });
  Object.assign(AppState, { currentState: 'active' });
  expect(player.commands('start')).toEqual([]);
  await tap('播放');
  await waitFor(() => expect(player.commands('start').length).toBeGreaterThan(0));
});

test('a broken video says so until another one is turned to', async () => {
  await open({ id: 13, page: 2 });
  await player.tell('onError', { code: 4 });
  expect(screen.getByText('视频播放出问题啦！')).toBeOnTheScreen();
  await drag(UP);
  // The error belongs to the video that failed and must not stay over the next one.
  expect(screen.queryByText('视频播放出问题啦！')).toBeNull();
});

test('the card to share is asked for with the page on which the video stands', async () => {
  const { sent } = await open({ id: 20, page: 2 });
  await drag(UP);
  await drag(UP);
  await press('分享');
  await waitFor(() => expect(sent('api/Video1/getVideoDetail')).toHaveLength(1));
  // Opened on page 2 with video 20, two drags lead to 22, which came with page 3. The request must
  // carry that page, not the one the screen was opened with.
  expect(sent('api/Video1/getVideoDetail')[0].fields).toEqual([
    ['id', '22'],
    ['page', '3'],
    ['pagesize', '10'],
    ['label_id', ''],
  ]);
});
