/*
 * Drives the landing tab inside the whole app, with replies, stored keys and native answers
 * supplied through `openApp`, and checks what is shown, what is requested and what reaches the
 * native side. The first group follows a native version from offer to installer, the middle test
 * the wait for the review record that precedes every check, and the last group script packages,
 * which are looked for only when no newer native version exists. Requests and native calls are
 * read as logs, so a missing entry shows that a step was skipped.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { RefreshControl } from '@/platform/refreshControl';
import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

const REVIEW = 'api/Indexnotoken/getVersion';
const VERSION = 'api/Indexnotoken/version';
const MANIFEST = 'oss/hot-update/androidnew.json';
const PACKAGE = 'files/app.apk';

// Also below a dialog.
const tabBar = () => screen.queryByText('我的', { includeHiddenElements: true });
/**
 * Matches by method name alone, whichever native module it belongs to, and keeps the first
 * argument of each call in call order.
 */
const asked = (method: string) =>
  globalThis.nativeCalls.filter(call => call.method === method).map(({ args }) => args[0]);

/**
 * With nothing given, the installed 1.0.9 is also the newest version and the manifest is switched
 * off, so no update is offered; each test changes only what it needs.
 */
type Options = {
  version?: object;
  manifest?: object;
  review?: object | (() => object);
  file?: () => Response;
  native?: object;
  os?: 'ios';
};

/** The landing tab of app 1.0.9, for which the academy has these versions. */
const openHome = ({ version, manifest = { enabled: false }, review, file, native, os }: Options) =>
  openApp(undefined, undefined, {
    os,
    keys: { ...signedIn, protocol: 'agreenment' },
    native: { 'Device.info': { version: '1.0.9' }, ...native },
    answers: {
      ...(review && { [REVIEW]: typeof review === 'function' ? review : { code: 200, data: review } }),
      [VERSION]: { code: 200, data: { version: '1.0.9', ...version } },
      [MANIFEST]: manifest,
      [PACKAGE]: file ?? {},
    },
  });

// Besides keeping the output quiet, this makes `console.log` a spy, which the review test below
// waits on.
beforeEach(() => void jest.spyOn(console, 'log').mockImplementation(() => {}));

/**
 * 1.0.10 is newer than 1.0.9 only when the parts are compared as numbers; as plain text it would
 * sort lower. The '0' makes the offer optional.
 */
const newer = { version: '1.0.10', url: `https://a.cn/${PACKAGE}`, update_desc: '更流畅', is_force_update: '0' };

describe('a new native version', () => {
  test('is offered over the page and can be put off', async () => {
    const { sent } = await openHome({ version: newer });
    await screen.findByText('V1.0.10');
    expect(tabBar()).toBeNull();
    await act(async () => void fireEvent.press(screen.getByLabelText('关闭')));
    expect(screen.queryByText('发现新版本')).toBeNull();
    expect(tabBar()).toBeOnTheScreen();
    // A newer native version ends the check before the manifest is read.
    expect(sent(MANIFEST)).toEqual([]);
  });

  // Only 0 makes a native update optional, so a missing field forces it just as 1 does.
  test.each([[1], [undefined]])('can not be put off with is_force_update %s', async is_force_update => {
    await openHome({ version: { ...newer, is_force_update } });
    await screen.findByText('立即更新');
    expect(screen.queryByLabelText('关闭')).toBeNull();
  });

  test('is handed to the installer when it has arrived', async () => {
    await openHome({ version: newer, file: () => new Response('package') });
    await press('立即更新');
    await waitFor(() => expect(asked('startAutoInstall')).toEqual(['{"path":"/app/qinghelanzhou_release.apk"}']));
    // Handing over the file does not clear the offer, so the button is back once the progress is
    // gone.
    expect(screen.getByText('立即更新')).toBeOnTheScreen();
  });

  test('shows how far it is, and goes on when the offer is closed', async () => {
    // Holding the controller lets the test decide when bytes arrive and when the file ends.
    let transfer!: ReadableStreamDefaultController;
    const body = new ReadableStream({ start: controller => void (transfer = controller) });
    const { toasts } = await openHome({
      version: newer,
      file: () => new Response(body, { headers: { 'Content-Length': '10000' } }),
      native: { 'CustomAutoInstallModule.startAutoInstall': { error: '无法安装' } },
    });
    await press('立即更新');
    await act(async () => transfer.enqueue(new Uint8Array(1234)));
    // 1234 of the announced 10000 bytes are 12.34 %, shown as 12.
    await screen.findByText('下载中…已完成12%');
    expect(screen.queryByText('立即更新')).toBeNull();
    await act(async () => void fireEvent.press(screen.getByLabelText('关闭')));
    await act(async () => transfer.close());
    // The installer's own error can appear only if the download ran on to the hand-over after the
    // dialog was closed.
    await waitFor(() => expect(toasts()).toEqual(['无法安装']));
  });

  test('that does not arrive never reaches the installer, and can be tried again', async () => {
    const { toasts, sent } = await openHome({ version: newer, file: () => new Response('gone', { status: 404 }) });
    // One message per try: the second press must start a second request, so the first failure may
    // not leave the download marked as running.
    for (const tries of [1, 2]) {
      await press('立即更新');
      await waitFor(() => expect(toasts()).toEqual(Array(tries).fill('安装包下载失败')));
    }
    expect(sent(PACKAGE)).toHaveLength(2);
    expect(asked('startAutoInstall')).toEqual([]);
  });

  test('comes from the store on an iPhone', async () => {
    jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
    const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
    await openHome({ version: newer, os: 'ios' });
    await press('立即更新');
    expect(open).toHaveBeenCalledWith(expect.stringContaining('apps.apple.com'));
    // Opening the store leaves the offer standing.
    expect(screen.getByText('发现新版本')).toBeOnTheScreen();
  });

  test('is not looked for while the app is under review', async () => {
    const { sent } = await openHome({ version: newer, review: { is_examine: '1' } });
    // The list of version requests is empty before the check has run as well, so the test first
    // waits for the log line that marks its end.
    await waitFor(() => expect(console.log).toHaveBeenCalledWith('审核模式，跳过版本及热更新检查'));
    expect(sent(VERSION)).toEqual([]);
  });
});

test('a review record that does not come is waited for five seconds, and used when it comes later', async () => {
  const replies: (object | Promise<object>)[] = [];
  // While the queue is empty, the record comes without `is_examine`. That does not count as known,
  // so the next check asks again.
  const { sent } = await openHome({ review: () => replies.pop() ?? { code: 200, data: {} } });
  await waitFor(() => expect(sent(VERSION)).toHaveLength(1));
  const pull = () => act(async () => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());

  let answer!: (reply: object) => void;
  // The next question gets this promise, which stays open until `answer` is called.
  replies.push(new Promise(resolve => (answer = resolve)));
  jest.useFakeTimers();
  await pull();
  // 4900 ms is still inside the limit of 5000; the next 100 ms reach it, and the version request
  // goes out without a record.
  await act(async () => jest.advanceTimersByTime(4900));
  expect(sent(VERSION)).toHaveLength(1);
  await act(async () => jest.advanceTimersByTime(100));
  expect(sent(VERSION)).toHaveLength(2);
  jest.useRealTimers();

  // The check that asked has long gone on, but the late reply is still remembered. The next pull
  // therefore asks nothing and stops at the review flag, which keeps the version requests at two.
  await act(async () => answer({ code: 200, data: { is_examine: 1 } }));
  const questions = sent(REVIEW).length;
  await pull();
  expect(sent(REVIEW)).toHaveLength(questions);
  expect(sent(VERSION)).toHaveLength(2);
});

describe('a new script', () => {
  const manifest = { hash: 'h2', updateUrl: 'https://a.cn/h2.ppk', version: '1.0.9-2' };

  test('is offered, brought and started', async () => {
    const { sent } = await openHome({ manifest });
    await screen.findByText('V1.0.9-2');
    expect(screen.getByLabelText('关闭')).toBeOnTheScreen();
    const [{ url }] = sent(MANIFEST);
    expect(url).toMatch(/androidnew\.json\?t=\d+$/);
    await press('立即更新');
    await waitFor(() => expect(asked('switchNow')).toEqual(['h2']));
    // The manifest has no name, so its version takes that place.
    expect(asked('download')).toEqual([expect.objectContaining({ update: true, hash: 'h2', name: '1.0.9-2' })]);
  });

  // The download has to answer with the very hash that was announced; another hash, none and a
  // rejection all end in the same message.
  test.each([
    ['another package', 'h3'],
    ['no package', undefined],
    ['an error', { error: 'offline' }],
  ])('is never started when %s comes', async (_, answer) => {
    const { toasts } = await openHome({ manifest, native: { 'ScriptUpdate.download': answer } });
    await press('立即更新');
    await waitFor(() => expect(toasts()).toEqual(['热更新下载失败']));
    expect([...asked('switchNow'), ...asked('switchLater')]).toEqual([]);
    expect(screen.getByText('立即更新')).toBeOnTheScreen();
  });

  test('that must be taken comes silently, then asks for a restart and for nothing else', async () => {
    const { toasts, sent } = await openHome({
      manifest: { ...manifest, is_force_update: '1' },
      native: { 'ScriptUpdate.switchNow': { error: 'busy' } },
    });
    await screen.findByText('更新包已就绪');
    // Forced packages are only set for a later start; `switchNow` waits for the button, and fails
    // here so that the notice can be seen to stay.
    expect(asked('switchLater')).toEqual(['h2']);
    expect(screen.queryByText('发现新版本')).toBeNull();
    expect(tabBar()).toBeOnTheScreen();
    await press('立即重启');
    expect(toasts()).toEqual(['重启更新失败，请稍后重试']);
    expect(screen.getByText('更新包已就绪')).toBeOnTheScreen();
    const checks = sent(VERSION).length;
    await act(async () => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
    // A package that waits for its restart stops each further check before its first request.
    expect(sent(VERSION)).toHaveLength(checks);
  });
});
