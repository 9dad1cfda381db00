/*
 * Checks what requests carry, what becomes of their answers and when a write may be sent again.
 * Most tests hold an answer back or make it fail, then look at the toasts, the open screen, the
 * stored login and the number of requests sent. `getFetch`, `postFetch` and `getRequest` are
 * tested for single answers, and `send` for presses that are repeated, answered late or made by
 * another person. Tests with fake timers advance them by hand past the limits.
 */
import { act, waitFor } from '@testing-library/react-native';

import { goBack, navigationRef } from './navigation';
import { giveUpReading } from './noNet';
import { answerRequests, openApp, signedIn } from '@/testing/app';
import { pause } from '@/testing/press';
import { getItem, removeItems, setItem } from '@/platform/storage';
import { gate, getFetch, getRequest, postFetch, send, toForm } from './request';
import { personLeft } from './person';
import { settings } from '@/base/settings';

const api = `${settings.server}api/Sample/one`;
const page = `${settings.wapserver}api/Sample/one`;
/**
 * Keeps the order of the address, so the tests also pin down where each field stands and that
 * `sign` comes last.
 */
const keysOf = (url: string) => [...new URL(url).searchParams.keys()];

beforeEach(async () => {
  await personLeft();
  // `personLeft` spares these three keys, so they have to be removed separately for the phone to
  // count as new.
  await removeItems(['userToken', 'userOpenid', 'protocol']);
});

test('the first request of a new phone goes without a token, the next as a guest', async () => {
  const requests = answerRequests({ 'api/Sample/one': { code: 200 } });
  await getFetch(page);
  // A request to `page` leaves no token behind. The first one to `api` still goes without, with
  // just `id`, `tn` and `sign`; the one after it carries the guest's token.
  expect(await getItem('userToken')).toBeNull();
  await getFetch(api, { id: 7 });
  expect(keysOf(requests[1].url)).toEqual(['id', 'tn', 'sign']);
  await getFetch(api);
  expect(new URL(requests[2].url).searchParams.get('token')).toBe(settings.guestToken);
});

test('device fields come with consent and replace the caller’s own', async () => {
  const requests = answerRequests({ 'api/Sample/one': { code: 200 } });
  await setItem('userOpenid', 'an openid');
  await setItem('protocol', 'agreenment');
  // `a` from the address stays in front. `platform` keeps the caller's place but loses the value
  // "mine", and `none` is dropped because it is undefined. The token here is the stored open id,
  // with its space written as %20.
  await getFetch(`${page}?a=1`, { platform: 'mine', none: undefined });
  const { url } = requests[0];
  expect(keysOf(url)).toEqual(['a', 'platform', 'token', 'deviceId', 'version', 'mode', 'brand', 'tn', 'sign']);
  expect(url).toContain('?a=1&platform=');
  expect(url).not.toContain('mine');
  expect(url).toContain('token=an%20openid');
});

test('a form holds one part for each field with a value, and lists one level deep', () => {
  // Null and undefined make no part at all, while an empty list makes one part with empty text. A
  // list with entries gets one numbered part for each.
  const form = toForm({ ids: ['a', 'b'], n: 1, none: null, empty: [], missing: undefined });
  expect([...form.entries()]).toEqual([
    ['ids[0]', 'a'],
    ['ids[1]', 'b'],
    ['n', '1'],
    ['empty', ''],
  ]);
});

const broken = () => Response.error();
const busy = () => new Response('', { status: 500 });

// After the method and the answer, a row names the toast, the screen that opens, the result and
// how often the callback runs. A GET whose connection breaks, or whose text holds no envelope,
// opens `NoNet`; a POST stays where it is and shows a toast. A failed status and code 500 never
// reach the callback, but the codes "200" and 1 do. The last row has a message that is
// deliberately not shown as a toast.
test.each([
  ['GET', broken, '请求异常，请稍后重试！', 'NoNet', undefined, 0],
  ['GET', () => new Response('<p>'), '请求异常，请稍后重试！', 'NoNet', undefined, 0],
  ['GET', () => new Response('[1]'), '请求异常，请稍后重试！', 'NoNet', undefined, 0],
  ['POST', () => new Response('null'), '当前网络不可用，请检查网络设置！', 'Index', undefined, 0],
  ['GET', busy, '服务器繁忙，请稍后再试！', 'Index', undefined, 0],
  ['POST', broken, '当前网络不可用，请检查网络设置！', 'Index', undefined, 0],
  ['POST', busy, undefined, 'Index', { msg: '服务器繁忙，请稍后再试！' }, 0],
  ['GET', () => ({ code: 500 }), undefined, 'Index', { code: 500 }, 0],
  ['GET', () => ({ code: '200' }), undefined, 'Index', { code: '200' }, 1],
  ['GET', () => ({ code: 1, message: '坏了' }), '坏了', 'Index', { code: 1, message: '坏了' }, 1],
  ['GET', () => ({ code: 1, message: '今日提问次数已用完！明天再来' }), undefined, 'Index', expect.anything(), 1],
])('%s answered by %s', async (method, answer, toast, route, result, calls) => {
  const app = await openApp(undefined, undefined, { answers: { 'api/Sample/one': answer as () => object } });
  const callback = jest.fn();
  const request = method === 'GET' ? getFetch : postFetch;
  const reply = request(api, {}, callback);
  await waitFor(() => expect(app.currentRoute()).toBe(route));
  // While that page is open, a failed reading may yet be repeated.
  giveUpReading();
  await act(async () => expect(await reply).toEqual(result));
  expect(app.toasts()).toEqual(toast ? [toast] : []);
  expect(callback).toHaveBeenCalledTimes(calls);
});

test.each([
  ['somebody has signed in', 'a newer token'],
  ['somebody goes on as a guest', settings.guestToken],
])('an expired login leads to the login screen, unless %s since', async (_, newer) => {
  // Set anew by each request, so the test can change the stored login while the request is still
  // out.
  let answer: (reply: object) => void = () => {};
  const app = await openApp(undefined, undefined, {
    keys: signedIn,
    answers: { 'api/Sample/one': () => new Promise(resolve => (answer = resolve)) },
  });
  const callback = jest.fn();
  const late = getFetch(api, {}, callback);
  await waitFor(() => expect(app.sent('api/Sample/one')).toHaveLength(1));
  // The request left with the old token, so its 4000 says nothing about the newer one. Clearing
  // the login here would sign out somebody who has just signed in.
  await setItem('userToken', newer);
  answer({ code: 4000 });
  await late;
  expect([await getItem('userToken'), app.currentRoute()]).toEqual([newer, 'Index']);

  const expired = getFetch(api, {}, callback);
  await waitFor(() => expect(app.sent('api/Sample/one')).toHaveLength(2));
  // This time the stored token is the one that was sent, so both login keys go. The code counts as
  // text, too.
  answer({ code: '4000' });
  await expired;
  expect([await getItem('userToken'), await getItem('userOpenid')]).toEqual([null, null]);
  expect(callback).toHaveBeenCalledTimes(2);
  expect(app.toasts()).toEqual([]);
});

test('a guest who presses twice gets one login screen', async () => {
  await openApp(undefined, undefined, { keys: { userToken: settings.guestToken } });
  const action = jest.fn();
  // Both calls start before either can have opened the login screen, so looking at the current
  // route alone wouldn't be enough to stop the second one.
  await act(async () => void (await Promise.all([gate(action), gate(action)])));
  expect(navigationRef.getRootState()?.routes.map(({ name }) => name)).toEqual(['Home', 'Login']);
  expect(action).not.toHaveBeenCalled();
});

test('half an emoji in a search ends like a broken connection', async () => {
  answerRequests();
  await expect(getRequest(api, { keyword: '茶\ud83c' })).resolves.toBeUndefined();
});

test('an answer after 30 seconds counts as none', async () => {
  jest.useFakeTimers();
  answerRequests({ 'api/Sample/one': () => new Promise(() => {}) });
  const result = getRequest(api, {});
  await jest.advanceTimersByTimeAsync(30000);
  expect(await result).toBeUndefined();
  jest.useRealTimers();
});

test('what says nothing ends where an answer arrives', async () => {
  answerRequests({
    'api/Sample/one': { code: 200, data: { name: null, rows: [null, { id: 1, tags: [null] }], scores: [7, null, 0] } },
  });
  const reply = await getFetch(api);
  // `toStrictEqual` tells an absent field from an undefined one. `name` is gone, as is the null
  // row, and `tags` is left empty. In `scores` the first known entry is a number, so the null
  // becomes undefined in its place and 0 stays third.
  expect(reply?.data).toStrictEqual({ rows: [{ id: 1, tags: [] }], scores: [7, undefined, 0] });
});

test('a broken connection holds up nobody who has left the screen that asked', async () => {
  let fail = () => {};
  const app = await openApp('settings', undefined, {
    answers: { 'api/Sample/one': () => new Promise(resolve => (fail = () => resolve(Response.error()))) },
  });
  const asked = getFetch(api);
  await waitFor(() => expect(app.sent('api/Sample/one')).toHaveLength(1));
  // The screen that asked is left before the connection breaks. Failing earlier would open
  // `NoNet`, as the table above expects of a GET.
  await act(async () => goBack());
  fail();
  await act(() => asked);
  expect(app.currentRoute()).toBe('Index');
});

// Each row gives the answer, the toasts and how often `onRefused` runs. It runs only when the
// academy has answered with a refusal, not for a failed status or connection. Its own text is
// shown only where the answer brings neither `msg` nor `message`. Code 4000 calls it as well, but
// shows nothing.
test.each<[answer: () => object, told: string[], refusals: number]>([
  [busy, ['服务器繁忙，请稍后再试！'], 0],
  [broken, ['当前网络不可用，请检查网络设置！'], 0],
  [() => ({ code: 500 }), ['保存失败'], 1],
  [() => ({ code: 1, msg: '余额不足' }), ['余额不足'], 1],
  [() => ({ code: 1, message: '坏了' }), ['坏了'], 1],
  [() => ({ code: 4000 }), [], 1],
])('a person is told once why nothing was saved: %s', async (answer, told, refusals) => {
  const app = await openApp(undefined, undefined, { answers: { 'api/Sample/one': answer } });
  const onRefused = jest.fn(() => '保存失败');
  await act(async () => expect(await send(api, {}, onRefused)).toBeUndefined());
  expect(app.toasts()).toEqual(told);
  expect(onRefused).toHaveBeenCalledTimes(refusals);
});

test('a second press sends nothing until the first has ended', async () => {
  let answers = () => busy();
  const requests = answerRequests({ 'api/Sample/one': () => answers() });
  const press = (id = 1) => send(api, { id });
  // The second press has the same fields as the first and is dropped with undefined. The third has
  // another id and is sent. All three yield undefined, so only the list of requests shows the
  // difference.
  expect(await Promise.all([press(), press(), press(2)])).toEqual([undefined, undefined, undefined]);
  expect(requests.map(({ fields }) => fields)).toEqual([[['id', '1']], [['id', '2']]]);
  answers = () => Response.json({ code: 200 });
  // The first press has failed, so the same one may be sent again at once. The half second of rest
  // applies after a success.
  expect(await press()).toEqual({ code: 200 });
  // Nobody presses twice within half a second because they want it twice.
  expect([await press(), await press(3)]).toEqual([undefined, { code: 200 }]);
  // Has to outlast the half second, or this press would be dropped like the one before.
  await pause();
  expect(await press()).toEqual({ code: 200 });
});

test('a write that is answered late is not sent twice', async () => {
  jest.useFakeTimers();
  const waiting: ((answer: object) => void)[] = [];
  const requests = answerRequests({ 'api/Sample/one': () => new Promise(resolve => waiting.push(resolve)) });
  // Hands back a mock instead of awaiting `send`, which would never return while the timers stand
  // still. The 10 ms let the request get under way.
  const press = async (id: number) => {
    const end = jest.fn();
    send(api, { id }).then(end);
    await jest.advanceTimersByTimeAsync(10);
    return end;
  };
  const first = await press(1);
  // At 30 seconds the caller is told undefined, although the request itself is still open and may
  // yet succeed.
  await jest.advanceTimersByTimeAsync(30000);
  expect(first).toHaveBeenCalledWith(undefined);

  // The next press waits, also longer than a request may take, and hears that the first one went through.
  const second = await press(1);
  await jest.advanceTimersByTimeAsync(60000);
  expect(second).not.toHaveBeenCalled();
  // The answer to the first request ends the second press, so the person learns of the success
  // without a second write.
  waiting[0]({ code: 200, data: 'there' });
  await jest.advanceTimersByTimeAsync(0);
  expect(second).toHaveBeenCalledWith({ code: 200, data: 'there' });
  expect(requests).toHaveLength(1);

  // Two minutes after the first request it is sent anew.
  await press(2);
  await jest.advanceTimersByTimeAsync(30000);
  await press(2);
  // About 115 seconds have passed since the first request with id 2, and the repeated press is
  // still waiting for it. Ten seconds more go beyond two minutes, and only then is the third
  // request sent.
  await jest.advanceTimersByTimeAsync(85000);
  expect(requests).toHaveLength(2);
  await jest.advanceTimersByTimeAsync(10000);
  expect(requests).toHaveLength(3);
  jest.useRealTimers();
});

test('a late answer belongs to the person who pressed, and to the same exam however long it has taken', async () => {
  jest.useFakeTimers();
  const waiting: ((answer: object) => void)[] = [];
  const requests = answerRequests({ 'api/Sample/one': () => new Promise(resolve => waiting.push(resolve)) });
  // `costTime` grows between two attempts to hand in the same exam. It must not make them
  // different writes: 60 and 95 share one request.
  const handIn = async (costTime: number) => {
    const end = jest.fn();
    send(api, { id: 1, costTime }).then(end);
    await jest.advanceTimersByTimeAsync(10);
    return end;
  };
  await setItem('userOpenid', 'a');
  await handIn(60);
  // Longer than the 30 seconds after which the first attempt gives up, so the next one meets a
  // request that is open but no longer awaited.
  await jest.advanceTimersByTimeAsync(35000);
  const again = await handIn(95);
  expect(requests).toHaveLength(1);
  waiting[0]({ code: 200 });
  await jest.advanceTimersByTimeAsync(10);
  expect(again).toHaveBeenCalledWith({ code: 200 });
  // Lets the half second after a success go by; otherwise the next press would be dropped instead
  // of sent.
  await jest.advanceTimersByTimeAsync(500);

  // The first person is gone before the time is over, and the next one presses the same.
  await handIn(60);
  // The request of "a" is still unanswered and within its 30 seconds. The same press by "b" must
  // neither be dropped as a repetition nor wait for it, so a third request goes out.
  await personLeft();
  await setItem('userOpenid', 'b');
  await handIn(60);
  expect(requests).toHaveLength(3);
  await jest.advanceTimersByTimeAsync(35000);
  // Only the stored open id changes here, without `personLeft`. That alone must keep "c" from
  // waiting for the late answer to "b".
  await setItem('userOpenid', 'c');
  await handIn(60);
  expect(requests).toHaveLength(4);
  jest.useRealTimers();
});
