/*
 * Holds the route tables against the folders under screens and the browser's tab list. In
 * routes.ts the areas are spread into one object, where a repeated name would silently replace the
 * earlier screen.
 */
import { readdirSync } from 'node:fs';

import { TABS } from '@/platform/screenAddresses.web';
import { homeTabs, routes, tabScreens } from './routes';

test('no two areas name a screen the same', () => {
  const areas = readdirSync(`${__dirname}/../screens`).map(area => require(`@/screens/${area}/routes`));
  const tables = areas.flatMap(area => Object.keys(area).map(key => (key.endsWith('Routes') ? area[key] : {})));
  const names = tables.flatMap(Object.keys);
  expect(names).toContain('Login');
  expect(names.filter((name, place) => names.indexOf(name) !== place)).toEqual([]);
});

test('the browser knows every tab by its address', () => {
  // Tabs that are also screens of the stack are left out.
  const tabs = Object.keys(tabScreens).filter(name => !(name in routes));
  const holderOf = (tab: string) => (homeTabs.some(({ name }) => name === tab) ? 'Home' : 'Clock');
  expect(TABS).toEqual(Object.fromEntries(tabs.map(name => [name, holderOf(name)])));
});
