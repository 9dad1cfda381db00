/*
 * Tests rules of the platform modules: `.web.` files have a partner, addresses become navigation
 * states and turn back into the same address, and quick second taps are told apart from meant
 * ones. The taps run on invented times and places.
 */
import { readdirSync } from 'node:fs';

import { addressFromState, stateFromAddress } from './screenAddresses.web';
import { strayTaps } from './strayTaps';

// The bundler tries one ending after the other: beside `a.ts` it never sees `a.web.tsx`.
test('a file and its browser version have the same ending', () => {
  const files = readdirSync(__dirname);
  // `screen.web.ts` needs `screen.ts` beside it; `screen.tsx` wouldn't do.
  const alone = files.filter(name => name.includes('.web.') && !files.includes(name.replace('.web', '')));
  expect(alone).toEqual([]);
});

test.each([
  ['/Me', ['Home', 'Me']],
  ['/ClockRanking', ['Home', 'Clock', 'ClockRanking']],
  ['/Welcom', ['Welcom']],
  ['/MsgDetail?id=37&code=%2237%22&name=%E8%8C%B6', ['Home', 'MsgDetail']],
  // A tab and a screen of the same name.
  ['/Home/topicitem2', ['Home', 'topicitem2']],
  ['/topicitem2', ['Home', 'topicitem2']],
])('%s is the way %j, and back', (address, names) => {
  const state = stateFromAddress(address)!;
  // A tab sits one level deeper, in the state of the route that holds it; other screens have no
  // such state.
  const inner = state.routes[state.routes.length - 1].state;
  expect([...state.routes, ...(inner?.routes ?? [])].map(route => route.name)).toEqual(names);
  expect(addressFromState(state)).toBe(address);
});

test('anybody can write an address, and nobody can call a text', () => {
  // `refresh` and `handleInit` have to be functions, so a text or number under these names is
  // dropped; `type` arrives as the number 2.
  expect(stateFromAddress('/Me?refresh=x&handleInit=1&type=2')!.routes[0].state!.routes[0].params).toEqual({ type: 2 });
});

test('the second of two quick taps counts only on the button that the first one met', () => {
  const button = () => {
    const parts: object[] = [];
    const parentNode = { contains: (part: object) => parts.includes(part) };
    parts.push({ parentNode }, { parentNode });
    return parts as Parameters<typeof taps.isStray>[0]['place'][];
  };
  const taps = strayTaps();
  const touch = (timestamp: number, place: ReturnType<typeof button>[0], pageX = 100, endsAt = pageX) => {
    const isStray = taps.isStray({ timestamp, place, pageX, pageY: 100 });
    taps.end({ pageX: endsAt, pageY: 100 });
    return isStray;
  };
  const [[buy], [pay, price], [other]] = [button(), button(), button()];
  // The tap at 410 counts though a stray one came 110 ms before it: stray taps don't prolong the
  // wait.
  expect([touch(0, buy), touch(150, pay), touch(300, pay), touch(410, pay)]).toEqual([false, true, true, false]);
  // `price` shares its parent with `pay`, so it is the same button; `other` is met 40 further
  // right.
  expect([touch(560, price), touch(700, other, 140)]).toEqual([false, false]);
  // Two swipes over a list.
  expect([touch(2000, buy, 100, 300), touch(2200, pay, 100, 300)]).toEqual([false, false]);
});
