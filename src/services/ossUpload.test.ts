/*
 * Uploads a small file against faked answers and checks the two steps of `ossUpload`: asking for a
 * policy, then posting the form to the host it names. The tests compare the requests sent, the
 * form's parts and the address that comes back. Failures have to end in `undefined`, not in an
 * exception.
 */
import { answerRequests } from '@/testing/app';
import { folders, writeBase64 } from '@/platform/files';
import { documentName, extensionOf, headName, ossUpload } from './ossUpload';
import { settings } from '@/base/settings';

const picture = (name: string) => ({ uri: `${folders.cache}/${name}` });
const POLICY = 'api/Sysinfo/getOssWeb';

beforeEach(async () => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  await writeBase64(picture('a.png').uri, 'cG5n');
});

test('a file goes to the storage with exactly what its policy covers', async () => {
  const requests = answerRequests({
    [POLICY]: {
      code: 200,
      data: { accessid: 'id', host: 'https://bucket.example/', policy: 'p', signature: 's', dir: 'u/' },
    },
    '': () => new Response(),
  });
  const send = jest.spyOn(globalThis, 'fetch');
  const stored = await ossUpload(picture('a.png'), headName);

  // At least 14 digits: one random digit and the 13 of the time. Sixteen random digits make 29,
  // within the limit of 30.
  const path = expect.stringMatching(/^u\/\d{14,30}head\.png$/);
  expect(requests.map(({ method, url }) => [method, url.split('?')[0]])).toEqual([
    ['GET', settings.wapserver + POLICY],
    ['POST', 'https://bucket.example/'],
  ]);
  const parts = [...(send.mock.lastCall![1]!.body as FormData).entries()];
  expect(parts).toEqual([
    ['key', path],
    ['OSSAccessKeyId', 'id'],
    ['policy', 'p'],
    ['Signature', 's'],
    ['Filename', path],
    ['success_action_status', '200'],
    ['file', expect.any(Blob)],
  ]);
  const [key, file] = [parts[0][1] as string, parts[6][1] as File];
  // The file part is named without the policy's `dir`, while `key` and `Filename` carry it.
  expect([file.name, file.type, await file.text()]).toEqual([key.slice('u/'.length), 'multipart/form-data', 'png']);
  expect(stored).toEqual({ path: key, url: settings.imageHost + key });
});

// The last column counts requests: 2 when the policy came and the upload failed, 1 when no file
// was sent at all. A 204 fails too, because `upload` accepts nothing but 200.
test.each([
  ['the storage answers 204', { 'oss/': () => new Response(null, { status: 204 }) }, 2],
  ['the storage is out of reach', { 'oss/': () => Response.error() }, 2],
  ['there is no policy', { [POLICY]: { code: 500, message: '' } }, 1],
  ['the policy says nothing', { [POLICY]: { code: 200, data: {} } }, 1],
])('nothing counts as stored when %s', async (_, answers, sent) => {
  const requests = answerRequests(answers);
  expect([await ossUpload(picture('a.png'), headName), requests.length]).toEqual([undefined, sent]);
});

test('a second document of the same name leaves the first one alone, and has a policy of its own', async () => {
  const requests = answerRequests();
  const handout = { ...picture('a.png'), name: '讲义 #2.pdf' };
  // The array's awaits run one after the other, which gives the order of paths expected below.
  const urls = [await ossUpload(handout, documentName), await ossUpload(handout, documentName)].map(file => file?.url);
  expect(requests.map(({ path }) => path)).toEqual([POLICY, 'oss/', POLICY, 'oss/']);
  expect(new Set(urls).size).toBe(2);
  // `addressOf` turns `#` into `%23` and leaves the space and the Chinese characters as they are.
  for (const url of urls) expect(url).toMatch(/\/\d+\/讲义 %232\.pdf$/);
});

// The address goes before the name, and the name before the type: `tea.heic` wins over
// `image/jpeg`. A dot further up in the address doesn't count, since the match must reach its end.
test.each([
  [{ uri: 'file:///com.app/cache/1.2.JPG' }, '.JPG'],
  [{ uri: 'content://media.app/37', name: 'tea.heic', type: 'image/jpeg' }, '.heic'],
  [{ uri: 'blob:http://a.cn/37', type: 'image/jpeg' }, '.jpg'],
  [{ uri: 'content://media/37' }, ''],
])('the extension of %j is "%s"', (file, extension) => {
  expect(extensionOf(file)).toBe(extension);
});
