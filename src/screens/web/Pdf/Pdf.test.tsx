/*
 * Runs the document screen in the whole app, with prepared answers in place of the network. The
 * tests follow a document from its download into the cache, through errors and reloading, to the
 * copy saved for the user. They look at the source given to the viewer, the requests sent, the
 * files left behind and the toasts.
 */
import { PermissionsAndroid } from 'react-native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { exists, folders } from '@/platform/files';
import { PdfView } from '@/platform/pdfView';
import { openApp } from '@/testing/app';
import { cacheName } from './pdfAddress';

const shown = () => screen.UNSAFE_getByType(PdfView).props;
/**
 * An older address is stored as well, so each test that opens the screen this way also shows that
 * the route's own address goes first.
 */
const open = (name: string, answers = {}) =>
  openApp(
    'Pdf',
    { fileAddress: `https://a.cn/${name}` },
    { keys: { file_address: 'https://a.cn/older.pdf' }, answers },
  );
const cached = (name: string) => `${folders.cache}/${cacheName(`https://a.cn/${name}`)}`;
const pdf = () => new Response('%PDF-1.4');

test('a document is loaded once and then shown from the cache', async () => {
  const app = await open('a.pdf', { 'a.pdf': pdf });
  await waitFor(() => expect(shown().source).toBe(cached('a.pdf')));
  expect(app.sent('a.pdf')).toHaveLength(1);
  app.view.unmount();
  // This time there is no answer prepared for the document, as none should be asked for.
  const again = await open('a.pdf');
  await waitFor(() => expect(shown().source).toBe(cached('a.pdf')));
  expect(again.sent('a.pdf')).toHaveLength(0);
});

test('a document whose address has the name of another is loaded in its place', async () => {
  const [official, forged] = ['462789.pdf', '679192.pdf'];
  // Both addresses shorten to the same cache name. Only the address kept beside the file tells
  // them apart, so the second one opened must be loaded again and take the first one's place.
  expect(cached(forged)).toBe(cached(official));
  for (const name of [forged, official]) {
    const app = await open(name, { [name]: pdf });
    await waitFor(() => expect(shown().source).toBe(cached(name)));
    expect(app.sent(name)).toHaveLength(1);
    app.view.unmount();
  }
});

test('a page that says "not found" is no document; loading anew tries again', async () => {
  // The body begins like a document, so it is the status that must turn it down.
  let answer = () => new Response('%PDF- not', { status: 404 });
  await open('b.pdf', { 'b.pdf': () => answer() });
  // The text is there twice, in the banner and in the middle of the screen.
  expect(await screen.findAllByText('PDF下载失败，请检查网络后重试')).toHaveLength(2);
  expect(await exists(cached('b.pdf'))).toBe(false);
  answer = pdf;
  fireEvent.press(screen.getByText('重新加载'));
  await waitFor(() => expect(shown().source).toBe(cached('b.pdf')));
  // A cached file that the viewer refuses goes when it is loaded anew.
  await act(async () => shown().onError());
  expect(screen.getAllByText('PDF加载失败，请重新加载')).toHaveLength(2);
  answer = () => new Response('', { status: 500 });
  fireEvent.press(screen.getByText('重新加载'));
  expect(await screen.findAllByText('PDF下载失败，请检查网络后重试')).toHaveLength(2);
  // Loading anew deletes the cached file before it asks for another, so a failed attempt leaves
  // none.
  expect(await exists(cached('b.pdf'))).toBe(false);
});

test('a screen closed too early leaves nothing behind', async () => {
  let arrive = (_: Response) => {};
  const app = await open('c.pdf', { 'c.pdf': () => new Promise<Response>(resolve => (arrive = resolve)) });
  await screen.findByText('文档加载中...');
  app.view.unmount();
  // The answer arrives after closing has aborted the run, so the partial file never gets the
  // cached name.
  await act(async () => arrive(pdf()));
  expect(await exists(cached('c.pdf'))).toBe(false);
});

test('an old Android asks before it saves, and saves one copy', async () => {
  // The free name starts at floor(0.037 * 1000), which makes it `37.pdf`.
  jest.spyOn(Math, 'random').mockReturnValue(0.037);
  const allow = jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue('denied');
  const app = await open('d.pdf', { 'd.pdf': pdf });
  Object.assign(globalThis.nativeAnswers, { 'Device.info': { apiLevel: 28 }, 'Documents.save': { error: '没有空间' } });
  const press = async (toasts: number) => {
    fireEvent.press(await screen.findByText('下载文档'));
    await waitFor(() => expect(app.toasts()).toHaveLength(toasts));
  };
  // The four presses meet a refused permission, a failed save, a successful save and the lock that
  // only success leaves behind.
  await press(1);
  allow.mockResolvedValue('granted');
  await press(2);
  delete globalThis.nativeAnswers['Documents.save'];
  await press(3);
  await press(4);
  expect(app.toasts()).toEqual([
    '您需要给存储权限才能下载该文件',
    '没有空间',
    '已下载到系统下载目录：37.pdf',
    '请勿重复下载',
  ]);
});

test.each([
  ['android', [1, 1], ['请勿重复下载', '已下载到系统下载目录：37.pdf']],
  ['ios', [1, 2], []],
] as const)('%s drops a press while a copy is being saved', async (os, copies, toasts) => {
  jest.spyOn(Math, 'random').mockReturnValue(0.037);
  const app = await openApp('Pdf', { fileAddress: 'https://a.cn/e.pdf' }, { os, answers: { 'e.pdf': pdf } });
  const saved = () => globalThis.nativeCalls.filter(({ module, method }) => `${module}.${method}` === 'Documents.save');
  const button = await screen.findByText('下载文档');
  // Both presses fall into one `act`, so the second comes while the first is still at work.
  // Android answers it with a toast, iOS drops it silently. The later press makes a second copy on
  // iOS only.
  await act(async () => [1, 2].forEach(() => fireEvent.press(button)));
  await waitFor(() => expect(saved()).toHaveLength(copies[0]));
  expect(app.toasts()).toEqual(toasts);
  await act(async () => void fireEvent.press(button));
  await waitFor(() => expect(saved()).toHaveLength(copies[1]));
});

// A missing address falls back to the stored one, and there is none. Blanks count as given but are
// empty once trimmed. Neither leaves anything to load anew.
test.each([
  [undefined, '未获取到PDF地址'],
  ['  ', 'PDF地址无效'],
])('the address %p', async (fileAddress, text) => {
  await openApp('Pdf', { fileAddress });
  expect(await screen.findAllByText(text)).toHaveLength(2);
  expect(screen.queryByText('重新加载')).toBeNull();
});
