/*
 * Runs the poster editor with a poster laid into storage under clockinfo and with canned
 * materials. The tests check what goes to the punch address, what listeners of changeClockIn hear,
 * and the times at which nothing may be sent. They also cover a refusal, after which the editor
 * must be usable again.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { removeItems } from '@/platform/storage';
import { listen } from '@/services/events';
import { goBack } from '@/services/navigation';
import { openApp, signedIn } from '@/testing/app';
import { press, tap } from '@/testing/press';
import { drawPictures } from '@/testing/pictures';

const PUNCH = 'api/Punch/punch';

/**
 * Its material_id 1 is among none of the offered pictures, so the first mark has to come from the
 * img_id of the route.
 */
const clockinfo = {
  punch_rule_id: 1,
  punch_id: 7,
  material_id: 1,
  background: 'a.jpg',
  content: '早安',
  hcon: '早安',
  content_color: '#fff',
  daily_question_id: 30,
};
const material = {
  code: 200,
  data: {
    photos: [
      { name: '晨光', img_paths: [{ material_id: 4, img_path: 'b.jpg' }] },
      { name: '夜色', img_paths: [{ material_id: 5, img_path: 'c.jpg' }] },
    ],
    contents: [
      { content: '早安', daily_question_id: 30 },
      { content: '日出而作', daily_question_id: 31 },
    ],
  },
};

/**
 * Storing an empty object stands for arriving without a poster. Without an answer given, the punch
 * address isn't among the canned ones.
 */
const open = (answer?: object, stored: object = { clockinfo, punch_rule_id: 1 }) =>
  openApp(
    'EditClockIn',
    { img_id: 4 },
    {
      keys: { ...signedIn, clockinfo: JSON.stringify(stored) },
      answers: { 'api/Punch/punchMaterial': material, ...(answer && { [PUNCH]: answer }) },
    },
  );

test('what is chosen is stored together, and goes to the other screen with its picture', async () => {
  const heard = jest.fn();
  const stop = listen('changeClockIn', heard);
  const app = await open({ code: 200 });
  // Picture 4 is the first of the first category, marked through img_id before anything was
  // chosen.
  expect(await screen.findByRole('radio', { name: '底图1' })).toBeChecked();
  await press('夜色');
  // The labels count within the open category, so 底图1 now means picture 5 and no longer picture 4.
  await tap('底图1');
  await press('换文案');
  await press('黑色');
  await press('日出而作');
  // The sentence stands on the poster and in the list of suggestions; the poster comes first in
  // the tree.
  expect(screen.getAllByText('日出而作')[0]).toHaveStyle({ color: '#000' });
  await drawPictures();
  // A device without room has no copy of what was handed over.
  await removeItems(['clockinfo']);
  await press('生成图片');
  // The values are texts, as the sent fields are. Their order matters, too, because the entries
  // are compared as a list, with type at the end.
  const fields = {
    punch_rule_id: '1',
    material_id: '5',
    background: 'c.jpg',
    content: '日出而作',
    punch_id: '7',
    content_color: '#000',
    daily_question_id: '31',
  };
  await waitFor(() =>
    expect(app.sent(PUNCH).map(sent => sent.fields)).toEqual([Object.entries({ ...fields, type: '1' })]),
  );
  expect(await screen.findByLabelText('分享图片', undefined, { timeout: 4000 })).toBeOnTheScreen();
  // Told a single time, and with the picture's address added to the chosen fields.
  expect(heard).toHaveBeenCalledTimes(1);
  expect(heard.mock.lastCall[0]).toMatchObject({
    background: 'c.jpg',
    daily_question_id: 31,
    imgurl: expect.any(String),
  });
  stop();
});

test('a refusal leaves the poster to be worked on, and nobody hears of it', async () => {
  const heard = jest.fn();
  const stop = listen('changeClockIn', heard);
  const app = await open({ code: 400, message: '请先打卡' });
  await press('生成图片');
  await waitFor(() => expect(app.toasts()).toContain('请先打卡'));
  // Panel and button rest while a picture is made, so reaching the texts shows that the refusal
  // has ended that state.
  fireEvent.press(await screen.findByText('换文案'));
  expect(await screen.findByText('推荐')).toBeOnTheScreen();
  expect(heard).not.toHaveBeenCalled();
  stop();
});

test('there is nothing to store before the poster stands, and nothing to ask once it is stored', async () => {
  // A promise runs its function at once, so arrive is already the real resolver when the next line
  // is done. The materials stay pending until the test calls it.
  let arrive = (_: object) => {};
  const materials = new Promise<object>(resolve => (arrive = resolve));
  const app = await openApp('EditClockIn', undefined, {
    keys: { ...signedIn, clockinfo: JSON.stringify({ clockinfo, punch_rule_id: 1 }) },
    answers: { 'api/Punch/punchMaterial': () => materials, [PUNCH]: { code: 200 } },
  });
  // Pressed while the materials are still on their way: the button is disabled, and no request may
  // go out.
  await press('生成图片');
  expect(app.sent(PUNCH)).toEqual([]);
  await act(async () => arrive(material));
  await screen.findByText('晨光');
  await press('生成图片');
  await waitFor(() => expect(app.sent(PUNCH)).toHaveLength(1));
  // Lets work that is still pending finish, so that the sending is over before the way back is
  // tried.
  await act(async () => {});
  await act(async () => goBack());
  expect(app.currentRoute()).not.toBe('EditClockIn');
});

// With no poster in storage even the materials aren't asked for, since that request is paused
// without one.
test('without a poster from the other screen nothing is asked for or sent', async () => {
  const app = await open(undefined, {});
  await press('生成图片');
  expect(app.requests.filter(({ path }) => path.startsWith('api/Punch'))).toEqual([]);
});
