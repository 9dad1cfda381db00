/*
 * Checks `turnOf` on both sides of its limits at this height: 400 points far, 300 milliseconds, 20
 * points down.
 */
import { turnOf } from './turning';

const HEIGHT = 800;

test.each([
  ['a quick flick up', -9, 200, 1],
  ['a slow short way up', -390, 300, 0],
  ['a slow long way up', -401, 2000, 1],
  ['a quick flick down', 21, 200, -1],
  ['a quick twitch down', 20, 200, 0],
  ['a slow long way down', 401, 2000, -1],
  ['up and down again', 0, 100, 0],
])('%s', (_, way, time, turn) => {
  expect(turnOf(way, time, HEIGHT)).toBe(turn);
});
