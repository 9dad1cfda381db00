/*
 * Opens the black list in the app with prepared answers from the academy, then presses buttons as
 * a person would. The tests compare what is on the screen with the requests sent and the toasts
 * shown. Where an answer has to change during a test, it is a function that reads a variable of
 * that test.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';

const LIST = 'api/blocked/getBlockedList';
const OUT = 'api/blocked/outBlocked';

/**
 * Entries in `more` come last, so they replace the default answer for the same address.
 */
const openList = (data?: object, more: object = {}) =>
  openApp('BlackList', undefined, {
    keys: signedIn,
    answers: { [LIST]: { code: 200, data }, [OUT]: { code: 200 }, ...more },
  });
const people = (count: number) =>
  Array.from({ length: count }, (_, i) => ({ id: i + 1, nickname: `客${i + 1}`, add_time: '昨天' }));
/**
 * `place` counts the buttons from 0, so 1 is the button of 客2.
 */
const pressOut = (place: number) => act(async () => void fireEvent.press(screen.getAllByText('移除黑名单')[place]));

test('whoever is let out leaves the list, which goes on where the others have moved to', async () => {
  // One more than a page of ten: page 1 holds 客1 to 客10, and page 2 only 客11.
  let blocked = people(11);
  const { sent, toasts, alert, pressAlert } = await openList(undefined, {
    [LIST]: ({ pageNo }: Record<string, string>) => ({
      code: 200,
      data: blocked.slice(+pageNo * 10 - 10, +pageNo * 10),
    }),
    [OUT]: ({ id }: Record<string, string>) => {
      blocked = blocked.filter(person => person.id !== +id);
      return { code: 200 };
    },
  });
  await screen.findByText('客1');
  await pressOut(1);
  expect(alert()).toEqual({ title: '确认将对方移除黑名单？', message: undefined, buttons: ['取消', '确定'] });
  await pressAlert('取消');
  expect(sent(OUT)).toEqual([]);
  await pressOut(1);
  await pressAlert('确定');
  await waitFor(() => expect(screen.queryByText('客2')).toBeNull());
  expect(toasts()).toEqual(['黑名单移除成功！']);
  expect(sent(OUT).map(({ fields }) => fields)).toEqual([[['id', '2']]]);
  // Ten people are left, so 客11 has moved up to page 1. Asking for page 2 would give `slice(10,
  // 20)`, which is empty, and 客11 would never appear; hence page 1 is asked for twice.
  await act(async () => void fireEvent(screen.getAllByText('昨天')[0], 'endReached'));
  expect(sent(LIST).map(({ fields }) => fields[0][1])).toEqual(['1', '1']);
});

test('the last one leaves an empty list; a refusal leaves the list as it is', async () => {
  // Steers both answers: at 400 the removal is refused and the list still has its one person, at
  // 200 the removal succeeds and the list is empty.
  let code = 400;
  const { toasts, pressAlert } = await openList(undefined, {
    [LIST]: () => ({ code: 200, data: people(code === 400 ? 1 : 0) }),
    [OUT]: () => ({ code, message: '稍后再试' }),
  });
  await screen.findByText('客1');
  // Without a declaration the loop assigns the outer `code`, which the answers read when they are
  // asked.
  for (code of [400, 200]) {
    expect(screen.getByText('客1')).toBeOnTheScreen();
    await pressOut(0);
    await pressAlert('确定');
    await waitFor(() => expect(toasts()).toContain(code === 400 ? '稍后再试' : '黑名单移除成功！'));
  }
  expect(await screen.findByText('暂无信息')).toBeOnTheScreen();
});

test('a record in place of a list is an empty one', async () => {
  await openList({});
  expect(await screen.findByText('暂无信息')).toBeOnTheScreen();
});

test('a list that the academy refuses says why', async () => {
  await openList(undefined, { [LIST]: { code: 500, message: '黑名单暂停使用' } });
  expect(await screen.findByText('点击重试')).toBeOnTheScreen();
  // The reason may stand in more than one place, where `getByText` would throw.
  expect(screen.getAllByText('黑名单暂停使用').length).toBeGreaterThan(0);
  expect(screen.queryByText('哎呀，网络好像出了点问题')).toBeNull();
});
