/*
 * Runs the list of answerers in the whole app with made-up replies and checks when the quota
 * calendar asks for data again. The requests sent so far serve as the measure.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

const DAYS = 'api/Askbaike/dailyNum';

/**
 * Both professors have such a button, so `place` picks the card: 0 is id 11, 1 is id 12.
 */
const open = (place: number) => press('点击查看教授每日提问名额', place);
const close = () => act(async () => void fireEvent.press(screen.getAllByLabelText('关闭')[0]));

test('the calendar keeps its month and what it knows of a professor; what did not come is asked for again', async () => {
  let works = true;
  const teachers = [11, 12].map(id => ({ id, nickname: `教授${id}`, usertype: 4 }));
  const app = await openApp('talist', undefined, {
    keys: signedIn,
    answers: {
      'api/Asklist/assistantList': { code: 200, data: { list: teachers } },
      // Reads `works` at each request, so flipping it later changes the replies that follow.
      [DAYS]: () => (works ? { code: 200, data: { daily_limit: [] } } : { code: 500, message: '稍后再试' }),
    },
  });
  // One string per request, its values joined by a space: professor, then month, as in `11
  // 2030-05`.
  const asked = () => app.sent(DAYS).map(({ fields }) => fields.map(([, value]) => value).join(' '));
  await open(0);
  await waitFor(() => expect(asked()).toHaveLength(1));
  await act(async () => void fireEvent.press(screen.getByLabelText('下个月')));
  await waitFor(() => expect(asked()).toHaveLength(2));
  // Cuts off the id and keeps the month that was paged to.
  const month = asked()[1].slice('11 '.length);
  expect(asked()[0]).not.toBe(asked()[1]);

  await close();
  await open(0);
  expect(screen.getByText(`${month.replace('-', '年')}月`)).toBeOnTheScreen();
  // Still two: reopening asked for nothing.
  expect(asked()).toHaveLength(2);

  works = false;
  await close();
  await open(1);
  await waitFor(() => expect(app.toasts()).toEqual(['稍后再试']));
  // A failed reading must not pass for days without places.
  expect(screen.queryByText('0个')).toBeNull();
  await close();
  await open(1);
  await waitFor(() => expect(asked().slice(2)).toEqual([`12 ${month}`, `12 ${month}`]));
  works = true;
  await press('点击重试');
  // Even the shortest month has 28 days.
  expect((await screen.findAllByText('0个')).length).toBeGreaterThan(27);
});
