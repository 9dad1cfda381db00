/*
 * Presses a row of the morning news once signed in and once as a guest. The first must reach the
 * web page with the row's id and title, and the second must stay on the list with its parameters
 * unchanged.
 */
import { screen } from '@testing-library/react-native';

import { settings } from '@/base/settings';
import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

const answers = { 'api/Index/morningNews': { code: 200, data: { list: [{ id: 7, img: 'a.png', title: '霜降' }] } } };

test.each([
  ['a learner', signedIn, 'ws', { url: `${settings.wapserver}storematerialdetail?id=7&pt=app&isapp=1`, name: '霜降' }],
  // The page is made for who reads it.
  ['a guest', {}, 'morning', { name: '早报' }],
])('a row opens its page for %s', async (_, keys, route, params) => {
  const app = await openApp('morning', { name: '早报' }, { keys, answers });
  await screen.findByText('早报');
  await press('霜降');
  expect([app.currentRoute(), app.currentParams()]).toEqual([route, params]);
});
