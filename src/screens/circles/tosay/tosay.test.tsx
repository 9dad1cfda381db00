/*
 * Drives the teacher's form inside the whole app, with the picker and the upload replaced, and
 * reads what was sent, shown and told to the opener. open prepares the answers and adds published,
 * which lists the fields of the requests to ADD. One test holds an upload open to see the order of
 * the steps; the table follows a saved document, its removal and two ways of having none.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { ossUpload, type Stored } from '@/services/ossUpload';
import { openApp, signedIn } from '@/testing/app';
import { press, tap } from '@/testing/press';

// Just ossUpload is replaced; the functions that name the files stay real.
jest.mock('@/services/ossUpload', () => ({ ...jest.requireActual('@/services/ossUpload'), ossUpload: jest.fn() }));
const upload = jest.mocked(ossUpload);

const ADD = 'api/Topic/addTopic';
const HINT = '选择要上传的Pdf或者docx的Word文件';

const write = (text: string) => fireEvent.changeText(screen.getByLabelText('写下您的内容...'), text);

async function open(params?: { topicid: number; refresh?: () => void }, post: object = {}) {
  // The reset also drops calls and one-time answers left from the test before, which the count of
  // uploads below relies on.
  upload.mockReset().mockImplementation(async ({ uri }) => ({ path: uri, url: `https://stored/${uri}` }));
  const app = await openApp('tosay', params, {
    keys: signedIn,
    native: { 'Picker.pick': [{ uri: 'file', name: '讲义.PDF' }] },
    answers: { [ADD]: { code: 200 }, 'api/Topic/topicInfo': { code: 200, data: { info: post } } },
  });
  await screen.findByText('发表');
  return { ...app, published: () => app.sent(ADD).map(({ fields }) => fields) };
}

test('the text is checked once the pictures are stored, and the post waits for its document', async () => {
  const app = await open();
  await tap('添加图片');
  await press('发表');
  await waitFor(() => expect(app.toasts()).toEqual(['写下您需要展示发布的内容！']));

  // arrive does nothing until the promise hands over its resolve. The next upload alone gets this
  // promise, and that is the document's.
  let arrive: (stored?: Stored) => void = () => {};
  upload.mockReturnValueOnce(new Promise(resolve => (arrive = resolve)));
  await press(HINT);
  write('好茶');
  await press('发表');
  await app.pressAlert('确定');
  // The question has been answered, yet nothing goes out while the document is on its way.
  expect(app.published()).toEqual([]);
  await act(async () => arrive({ path: '讲义.PDF', url: 'https://stored/讲义.PDF' }));
  await waitFor(() => expect(app.currentRoute()).not.toBe('tosay'));
  // Two uploads are one picture and one document: the second attempt did not store the picture
  // again.
  expect([upload.mock.calls.length, app.toasts().at(-1), app.published()]).toEqual([
    2,
    '发表成功！',
    [
      [
        ['tid', '10'],
        ['type', '0'],
        ['content', '好茶'],
        ['photos', '["https://stored/file"]'],
        ['file', '{"name":"讲义.PDF","url":"https://stored/讲义.PDF"}'],
      ],
    ],
  ]);
});

/**
 * The size shows the difference between what is sent, which lacks it, and what the opener is told,
 * which has it.
 */
const FILE = { url: 'a/1.docx', name: '讲义.docx', size: 3 };

test.each([
  ['its document', { file: FILE }, '', '{"name":"讲义.docx","url":"a/1.docx"}', FILE],
  ['no document that was taken off', { file: FILE }, '删除讲义.docx', '{}', {}],
  ['what stood for no document', { file: [] }, '', '[]', []],
  ['the empty text that stood for no document', { file: '' }, '', '""', ''],
])('a changed post has %s', async (_, post, removed, sent, told) => {
  const refresh = jest.fn();
  const app = await open({ topicid: 41, refresh }, { id: 41, content: '好茶', photos: ['b.jpg'], ...post });
  if (removed) await tap(removed);
  // '{}', '[]' and '""' are two characters long, so a short text means no document and the button
  // must be there.
  expect(!!screen.queryByText(HINT)).toBe(sent.length < 3);
  await press('发表');
  await app.pressAlert('确定');
  await waitFor(() => expect(app.currentRoute()).not.toBe('tosay'));
  // The first three fields, tid, type and content, are skipped.
  expect(app.published()[0].slice(3)).toEqual([
    ['photos', '["b.jpg"]'],
    ['file', sent],
    ['topicid', '41'],
  ]);
  expect(refresh.mock.calls).toEqual([[{ topicid: 41, content: '好茶', photos: '["b.jpg"]', file: told }]]);
});
