/*
 * Checks the phone's `postForm` against a replaced upload, which reads the form from the disk as a
 * server would receive it. One test compares the whole body, the other lets the post fail before
 * or during the upload. Both then look into the cache, where the temporary form must be gone and
 * the video still there.
 */
import { File, Paths } from 'expo-file-system';

// The phone's own file: other tests have the browser's in its place.
const { postForm } = jest.requireActual<typeof import('./files')>('./files');

const left = () => Paths.cache.list().map(({ name }) => name);

/** What the phone sends, and what it hears. */
function receive(answer: () => { status: number }) {
  const sent: { address: string; type?: string; body: string }[] = [];
  // A plain function, as `this` is the form's file. It is read here because `postForm` deletes it
  // afterwards, and noted before `answer` may throw, so a failed upload counts too.
  jest.spyOn(File.prototype, 'upload').mockImplementation(async function (this: File, address, options) {
    sent.push({ address, type: options?.headers?.['Content-Type'], body: this.textSync() });
    return { body: '', headers: {}, ...answer() };
  });
  return sent;
}

test('a form arrives field by field in its order, and its file last and whole', async () => {
  const video = new File(Paths.cache, '37.mov');
  // More than one piece of it, and not a whole number of them.
  const content = '茶'.repeat(500_000);
  // Three bytes a character make 1,500,000 bytes: one piece of 1,048,576 and one of 451,424. The
  // cut falls inside a character, so the text survives only if the bytes are joined exactly.
  video.write(content);
  const sent = receive(() => ({ status: 200 }));

  const file = { path: video.uri, name: '茶"1.mp4', type: 'multipart/form-data' };
  expect(await postForm('https://bucket.example/', { key: 'u/1', Signature: 's' }, file)).toEqual({ status: 200 });

  const [{ address, type, body }] = sent;
  const [kind, boundary] = type!.split('; boundary=');
  expect([address, kind]).toEqual(['https://bucket.example/', 'multipart/form-data']);
  expect(body.split(`--${boundary}`)).toEqual([
    '',
    '\r\nContent-Disposition: form-data; name="key"\r\n\r\nu/1\r\n',
    '\r\nContent-Disposition: form-data; name="Signature"\r\n\r\ns\r\n',
    '\r\nContent-Disposition: form-data; name="file"; filename="茶%221.mp4"\r\n' +
      `Content-Type: multipart/form-data\r\n\r\n${content}\r\n`,
    '--\r\n',
  ]);
  expect(left()).toEqual(['37.mov']);
});

test.each([
  ['the storage is out of reach', '37.mov', 1],
  ['the file is gone', 'gone.mov', 0],
])('nothing is left on the disk when %s', async (_, name, times) => {
  new File(Paths.cache, '37.mov').create({ overwrite: true });
  const sent = receive(() => {
    throw new Error('offline');
  });
  const file = { path: new File(Paths.cache, name).uri, name: '1', type: 'video/mp4' };
  // A missing file fails while the form is being written, so nothing is sent; offline, one upload
  // is tried.
  await expect(postForm('https://bucket.example/', {}, file)).rejects.toThrow();
  expect([sent.length, left()]).toEqual([times, ['37.mov']]);
});
