import { readdirSync } from 'node:fs';

import { addressFromState, stateFromAddress } from './screenAddresses.web';
import { strayTaps } from './strayTaps';

// The bundler tries one ending after the other: beside `a.ts` it never sees `a.web.tsx`.
test('a file and its browser version have the same ending', () => {
  const files = readdirSync(__dirname);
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
  const inner = state.routes[state.routes.length - 1].state;
  expect([...state.routes, ...(inner?.routes ?? [])].map(route => route.name)).toEqual(names);
  expect(addressFromState(state)).toBe(address);
});

test('anybody can write an address, and nobody can call a text', () => {
  expect(stateFromAddress('/Me?refresh=x&handleInit=1&type=2')!.routes[0].state!.routes[0].params).toEqual({ type: 2 });
});

test('the second of two quick taps counts only where the first one did', () => {
  const isStray = strayTaps();
  const touch = (timestamp: number, target: string, pageX = 100) => isStray({ timestamp, target, pageX, pageY: 100 });
  const buy = touch(0, 'buy');
  expect([buy, touch(150, 'pay'), touch(300, 'pay'), touch(410, 'pay')]).toEqual([false, true, true, false]);
  expect([touch(1000, 'more'), touch(1150, 'more'), touch(1300, 'less', 140)]).toEqual([false, false, false]);
});
