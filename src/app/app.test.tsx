import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { BackHandler, DeviceEventEmitter } from 'react-native';

import { getItem, setItem } from '@/platform/storage';
import { openApp, signedIn } from '@/testing/app';
import { CONST } from '@/ui/CONST';
import { AppEntry } from './AppEntry';
import { navigate, openRoute, push } from './navigation';

const tabs = () => screen.getAllByRole('tab').map(tab => tab.props.accessibilityLabel ?? '');
const hardwareBack = () => act(async () => void DeviceEventEmitter.emit('hardwareBackPress'));

test('the first launch shows the guide, which leads to the home tabs for good', async () => {
  const app = await openApp(undefined, undefined, { keys: { isFirst: 'yes' } });
  // Any value but "false" counts as a first launch; only a missing one is written.
  expect([app.currentRoute(), await getItem('isFirst')]).toEqual(['Welcom', 'yes']);
  fireEvent.press(await screen.findByText('立即体验'));
  await waitFor(() => expect(app.currentRoute()).toBe('Index'));
});

test.each([
  [{ is_examine: 0 }, 5],
  [{}, 5],
  [{ is_examine: 1 }, 4],
  [{ is_examine: '1' }, 4],
])('with %j there are %i home tabs', async (data, count) => {
  const app = await openApp(undefined, undefined, {
    answers: { 'api/Indexnotoken/getVersion': { code: 200, data } },
  });
  await waitFor(() => expect(app.sent('api/Indexnotoken/getVersion').length).toBeGreaterThan(2));
  await waitFor(() => expect(tabs()).toHaveLength(count));
});

test.each([
  ['android', 0, '1', '1'],
  ['android', 1, '1', '2'],
  ['ios', '0', '1', '1'],
  ['ios', '1', '2', '2'],
] as const)('%s with is_examine %p: WeChat flags %s and %s', async (os, is_examine, isWx, version) => {
  await openApp(undefined, undefined, {
    os,
    answers: { 'api/Indexnotoken/getVersion': { code: 200, data: { is_examine } } },
  });
  await waitFor(() => expect([CONST.isWx, CONST.isAndroidVersionWx]).toEqual([isWx, version]));
});

test('iOS asks for consent before the guide can be used', async () => {
  await openApp('Welcom', undefined, { os: 'ios' });
  expect(await screen.findByText('隐私指引概要')).toBeTruthy();
  expect(await getItem('protocol')).toBeNull();
  fireEvent.press(screen.getByText('同意'));
  await waitFor(() => expect(screen.queryByText('隐私指引概要')).toBeNull());
  expect(await getItem('protocol')).toBe('agreenment');
});

test('the rankings belong to a signed-in learner', async () => {
  const app = await openApp('Clock');
  fireEvent.press(await screen.findByText('排名'));
  await waitFor(() => expect(app.currentRoute()).toBe('Login'));
  await act(async () => navigate('Clock'));
  expect(app.currentRoute()).toBe('ClockIndex');
  await setItem('userOpenid', signedIn.userOpenid);
  fireEvent.press(screen.getByText('排名'));
  await waitFor(() => expect(app.currentRoute()).toBe('ClockRanking'));
});

test('navigating goes back to an open screen, and to an open tab; unknown names change nothing', async () => {
  const app = await openApp('ws', { url: 'https://example.com/a', name: '甲' });
  await act(async () => push('NoNet'));
  await act(async () => openRoute('ws', { url: 'https://example.com/b', name: '乙' }));
  expect(app.currentParams()).toEqual({ url: 'https://example.com/b', name: '乙' });
  await act(async () => openRoute('Nowhere'));
  await act(async () => openRoute('noNet'));
  expect(app.currentRoute()).toBe('ws');
  await act(async () => openRoute('Me'));
  expect(app.currentRoute()).toBe('Me');
  await hardwareBack();
  expect(app.currentRoute()).toBe('Index');
});

test('the last press of the back button leaves the app', async () => {
  const exit = jest.spyOn(BackHandler, 'exitApp').mockImplementation(() => {});
  const now = jest.spyOn(Date, 'now').mockReturnValue(100_000);
  const app = await openApp();
  await hardwareBack();
  now.mockReturnValue(102_001);
  await hardwareBack();
  expect([app.toasts(), exit.mock.calls.length]).toEqual([['再按一次退出应用', '再按一次退出应用'], 0]);
  now.mockReturnValue(104_001);
  await hardwareBack();
  expect(exit).toHaveBeenCalledTimes(1);
  now.mockRestore();
});

test('Android renders only when its consent is on record', async () => {
  await openApp().then(app => app.view.unmount());
  render(<AppEntry />);
  expect(screen.toJSON()).toBeNull();
  await waitFor(() => expect(screen.getAllByRole('tab').length).toBeGreaterThan(3));
  expect(await getItem('protocol')).toBe('agreenment');
});
