/*
 * Plays one learner's day against a fresh academy, calling it directly through `request`. The
 * steps build on each other: the punches change what the later questions about streak, calendar
 * and points return.
 */
import { createAcademy } from '../app';

type Day = { time: string; morning: number; evening: number };

test('the evening punch opens with the morning’s, each counts once, and both make a day with its points', async () => {
  const academy = createAcademy();
  // Without a form the second argument is undefined and the request is a GET. The large page size
  // is there to get the ledger in one piece.
  const ask = async (path: string, form?: Record<string, string>) => {
    const body = new FormData();
    Object.entries({ token: 'sample-user-token', ...form }).forEach(([name, value]) => body.append(name, value));
    const address = `http://phone.test/app/api/${path}?token=sample-user-token&pageSize=500`;
    return (await academy.request(address, form && { method: 'POST', body })).json();
  };
  const punch = async (punch_rule_id: string) => (await ask('Punch/punch', { punch_rule_id })).code;
  const streak = async () => (await ask('Punch/calendar')).data.continue_num;
  const before = await streak();
  // The calls are awaited one by one, in this order: evening too soon, morning accepted, morning
  // again refused.
  expect([await punch('2'), await punch('1'), await punch('1')]).toEqual([400, 200, 400]);
  expect((await ask('Punch/punchIndex')).data.punchInfo).toMatchObject({ punch_rule_id: 2, is_punched: 0 });
  expect(await punch('2')).toBe(200);
  expect(await streak()).toBe(before + 1);

  // The calendar and the ledger of points tell the same days.
  const days: Day[] = (await ask('Punch/calendar')).data.calendar;
  const complete = days.filter(({ morning, evening }) => morning && evening).map(({ time }) => time);
  const rewards: { title: string; time: string }[] = (await ask('Integral/integralList')).data.list;
  const rewarded = rewards.filter(({ title }) => title === '早晚打卡').map(({ time }) => time.slice(0, 10));
  // The calendar runs forwards and covers one month, the ledger starts with the latest and reaches
  // further back. So the days are reversed, the ledger is cut to their number, and its dates get
  // dots for dashes.
  expect(complete.reverse()).toEqual(rewarded.slice(0, complete.length).map(time => time.replaceAll('-', '.')));
});
