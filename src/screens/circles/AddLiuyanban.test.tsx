/*
 * Takes the form for a message to the professors through one whole story in the running app: blank
 * text, a refusal by the user, a failed request and at last a success.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';

const ADD = 'api/Topic/addTopic';

const submit = () => act(async () => void fireEvent.press(await screen.findByText('提交')));

test('a message goes to the professors as it was typed, after a yes', async () => {
  const refresh = jest.fn();
  // Taken one by one with shift: the first request fails, the second succeeds. A third would get
  // undefined.
  const replies = [{ code: 500, message: '请稍后再发' }, { code: 200 }];
  const params = { id: 16, is_note: 0, refresh } as const;
  const app = await openApp('AddLiuyanban', params, { keys: signedIn, answers: { [ADD]: () => replies.shift()! } });
  const write = async (text: string) => fireEvent.changeText(await screen.findByLabelText('写下您的内容...'), text);
  await write('  ');
  await submit();
  expect([app.toasts(), app.alert().title]).toEqual([['写下您需要展示发布的内容！'], undefined]);

  await write(' 老师好 ');
  // A cancel sends nothing. The first yes meets the 500 and the form stays open, so the same text
  // can be submitted again.
  for (const answer of ['取消', '确定', '确定']) {
    await submit();
    await app.pressAlert(answer);
  }
  await waitFor(() => expect(app.currentRoute()).not.toBe('AddLiuyanban'));
  const message = [
    ['tid', '16'],
    ['type', '0'],
    ['content', ' 老师好 '],
    ['topicid', '0'],
  ];
  // Two equal requests for three submits, with the spaces around the text kept. refresh ran once
  // and without arguments, which [[]] stands for.
  expect([app.sent(ADD).map(({ fields }) => fields), app.toasts().at(-1), refresh.mock.calls]).toEqual([
    [message, message],
    '提交成功！',
    [[]],
  ]);
});
