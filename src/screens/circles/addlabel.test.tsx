/*
 * Checks how the labels of an existing post are changed, from the route's parameters to the
 * request and the `refresh` callback. `open` starts the screen with five labels already held, one
 * more than may be chosen, and can hold back the list of labels until a test lets it arrive.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

const SAVE = 'api/Topic/saveLabel';

const held = [1, 2, 3, 4, 5].map(id => ({ lable_id: `${id}`, lable_name: `旧${id}` }));

/**
 * Without `groups` the path of the label list gets no answer from here.
 */
async function open(topicid: number, groups?: Promise<object>) {
  const refresh = jest.fn();
  const app = await openApp(
    'addlabel',
    { topicid, label_list: held, refresh },
    { keys: signedIn, answers: { [SAVE]: { code: 200 }, ...(groups && { 'api/Asklist/labelList': () => groups }) } },
  );
  return { ...app, refresh, saved: () => app.sent(SAVE).map(({ fields }) => Object.fromEntries(fields)) };
}

test('labels that nobody has seen yet stay on the post; then what is chosen is saved once', async () => {
  let arrive: (reply: object) => void = () => {};
  const app = await open(41, new Promise(resolve => (arrive = resolve)));
  await press('确定');
  expect([app.saved(), app.currentRoute()]).toEqual([[], 'addlabel']);

  const labels = [1, 2, 3, 4, 5, 6].map(id => ({ id, name: `#茶${id}` }));
  await act(async () =>
    arrive({ code: 200, data: { list: [{ labels: labels.slice(0, 2) }, { labels: labels.slice(2) }] } }),
  );
  // It came with more than there may be.
  await press('#茶1');
  // Taking 1 off leaves 2, 3, 4 and 5, already the limit of four, so 6 is refused. Once 3 is off,
  // 6 fits.
  await press('#茶6');
  expect(app.toasts()).toEqual(['最多只能选择4个标签']);
  await press('#茶3');
  await press('#茶6');
  // The choice works on a copy: the list passed in by the route still has its five labels.
  expect(held).toHaveLength(5);
  // Both presses fall into one `act`, before the button can be drawn as busy, and still a single
  // save goes out.
  await act(async () => {
    fireEvent.press(screen.getByText('确定'));
    fireEvent.press(screen.getByText('确定'));
  });
  await waitFor(() => expect(app.currentRoute()).not.toBe('addlabel'));
  expect(app.saved()).toEqual([{ topicid: '41', labels: '2,4,5,6' }]);
  // Labels held before return as they were, with string ids and old names; the new one has a
  // numeric id and loses its '#'.
  const chosen = [held[1], held[3], held[4], { lable_id: 6, lable_name: '茶6' }];
  expect(app.refresh.mock.calls).toEqual([[{ topicid: 41, labels: chosen }]]);
});

test('without a post there is nothing to save', async () => {
  const app = await open(0);
  await press('确定');
  await waitFor(() => expect(app.currentRoute()).not.toBe('addlabel'));
  expect([app.saved(), app.refresh.mock.calls]).toEqual([[], []]);
});
