import { CommonActions, StackActions, type NavigationAction } from '@react-navigation/native';

import { soundParams } from '@/platform/soundParams';
import { ask } from './ask';
import { navigationRef } from './frontScreen';
import { hasUnsaved } from './unsaved';

import type { RouteName, RouteParams } from './routeTypes';

export { navigationRef };

/** A route's parameters, as the last argument: needed, possible or none. */
type Params<N extends RouteName> = undefined extends RouteParams[N]
  ? [params?: RouteParams[N]]
  : [params: RouteParams[N]];

export function dispatch(action: NavigationAction): void {
  if (navigationRef.isReady()) navigationRef.dispatch(action);
}

/**
 * Back to the open screen of that name; opens one where there is none, or where that one is of
 * something else. Named without parameters, the open screen stays as it is.
 */
export function navigate<N extends RouteName>(name: N, ...[params]: Params<N>): void {
  openRoute(name, params);
}

/** The same for a name that the academy gives. An unknown one changes nothing. */
export function openRoute(name: string, params?: object): void {
  unlessUnsaved(name, () => dispatch(CommonActions.navigate(name, params && soundParams(params), { pop: true })));
}

/**
 * What is left on the way back to the open tabs that it names, or to one of them: the screens above them, and another
 * tab that was in front, whose sheet closes. Nothing where it names none. One tab shares its name with a screen: that
 * opens above other screens.
 */
function leftFor(name: string) {
  const stack = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  const isScreen = stack?.routeNames.includes(name) && !TABS.includes(stack.routes.at(-1)!.name);
  const place = stack?.routes.findIndex(
    route =>
      TABS.includes(route.name) && (route.name === name || (!isScreen && route.state?.routeNames?.includes(name))),
  );
  if (!stack || place === undefined || place < 0) return undefined;
  const { name: tabs, state } = stack.routes[place] as WithTabs;
  const tab = state?.routes[state.index ?? 0];
  const isOther = tab && ![tabs, tab.name].includes(name);
  return [...stack.routes.slice(place + 1), ...(isOther ? [tab] : [])];
}

/** Opens what is named. Where that leads back to tabs, whoever has written something that closes then is asked first. */
export function unlessUnsaved(name: string, open: () => void): void {
  if (!hasUnsaved(leftFor(name) ?? [])) return open();
  ask('提示', '未保存的内容会丢失，确定离开吗？', [{ text: '取消' }, { text: '确定', onPress: open }]);
}

/**
 * Above what is open, which stays as it is; the same screen is not opened above itself. Tabs are never there twice, so
 * whoever names one goes back to it.
 */
export function openAbove(name: string, params: object): void {
  dispatch(CommonActions.navigate(name, soundParams(params), { pop: !!leftFor(name) }));
}

/** Always a new screen on top, but never the same one twice: a finger may tap twice before the screen stands. */
export function push<N extends RouteName>(name: N, ...[params]: Params<N>): void {
  const open = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
  if (open?.name === name && JSON.stringify(open.params) === JSON.stringify(params)) return;
  dispatch(StackActions.push(name, params));
}

/** A new screen in place of the one with that key, also while others lie above it. If it has closed already, nothing opens. */
export function replaceScreen<N extends RouteName>(key: string, name: N, ...[params]: Params<N>): void {
  dispatch({ ...StackActions.replace(name, params), source: key, target: navigationRef.getRootState()?.key });
}

/** Closes the screen with that key, also while others lie above it. If it has closed already, nothing happens. */
export function closeScreen(key: string): void {
  const action = { ...StackActions.pop(), source: key, target: navigationRef.getRootState()?.key, byItself: true };
  dispatch(action);
}

/** Whether a screen closes because it has done its work, and nobody went back. */
export const isByItself = (action: NavigationAction): boolean => 'byItself' in action;

type Opened = { key?: string; name: string; params?: object; state?: object };

const TABS = ['Home', 'Clock'];

type WithTabs = Opened & { state?: { index?: number; routes: { key?: string; name: string }[] } };

/** The tabs, built anew, with the same one in front. */
const freshTabs = ({ name, state }: WithTabs): Opened => {
  const tab = state?.routes[state.index ?? 0];
  return { name, ...(tab && { state: { routes: [{ name: tab.name }] } }) };
};

/** New screens in place of everything that is open. */
function reopen(...routes: Opened[]): void {
  const stack = navigationRef.isReady() && navigationRef.getRootState();
  // It stays the same stack, so that a browser's own way back leads past what is gone.
  if (stack) dispatch({ ...CommonActions.reset({ ...stack, index: routes.length - 1, routes }), target: stack.key });
}

/** A new screen in place of everything that is open. */
export function resetTo<N extends RouteName>(name: N, ...[params]: Params<N>): void {
  reopen({ name, params });
}

export function goBack(): void {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
}

/** Back, or to the tabs where nothing else is open. */
export function leave(): void {
  if (navigationRef.isReady() && !navigationRef.canGoBack()) resetTo('Home');
  else goBack();
}

/**
 * Somebody has signed in: whatever was built for the guest gives way to the tabs. Who has gone on from
 * the login meanwhile stays where they are, on a page that is built anew. Whoever `isBack` after the
 * session had ended finds the screen below the login as they left it, or the same tab; tabs that hold words stay, too.
 */
export function openAsLearner(isBack = false): void {
  const { routes } = navigationRef.getRootState() ?? { routes: [] };
  const login = routes.findIndex(({ name }) => name === 'Login');
  const open = login < 0 ? routes : routes.slice(0, login);
  const front = open.at(-1);
  if (isBack && front) {
    const stays = ({ name, state }: WithTabs) => !TABS.includes(name) || hasUnsaved(state?.routes ?? []);
    return reopen(...open.map(route => (stays(route) ? route : freshTabs(route as WithTabs))));
  }
  if (!front || login >= 0) return resetTo('Home');
  if (front.name === 'Home') reopen(freshTabs(front as WithTabs));
  else reopen({ name: 'Home' }, { name: front.name, params: front.params });
}
