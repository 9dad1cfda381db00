import {
  CommonActions,
  createNavigationContainerRef,
  StackActions,
  type NavigationAction,
} from '@react-navigation/native';

import type { RouteName, RouteParams } from './routeTypes';

/** The one way from screen to screen, for screens and for code that is none. It does nothing before the app stands. */
export const navigationRef = createNavigationContainerRef<RouteParams>();

/** A route's parameters, as the last argument: needed, possible or none. */
type Params<N extends RouteName> = undefined extends RouteParams[N]
  ? [params?: RouteParams[N]]
  : [params: RouteParams[N]];

export function dispatch(action: NavigationAction): void {
  if (navigationRef.isReady()) navigationRef.dispatch(action);
}

/**
 * Back to the open screen of that name; opens one where there is none, or where that one is of
 * something else. Without parameters it is meant as it is.
 */
export function navigate<N extends RouteName>(name: N, ...[params]: Params<N>): void {
  openRoute(name, params);
}

/** The same for a name that the academy gives. An unknown one changes nothing. */
export function openRoute(name: string, params?: object): void {
  dispatch(CommonActions.navigate(name, params, { pop: true }));
}

/** Always a new screen on top, but never the same one twice: a finger may tap twice before the screen stands. */
export function push<N extends RouteName>(name: N, ...[params]: Params<N>): void {
  const open = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
  if (open?.name === name && JSON.stringify(open.params) === JSON.stringify(params)) return;
  dispatch(StackActions.push(name, params));
}

/** A new screen in place of the one with that key, also while others lie above it. One that was left stays left. */
export function replaceScreen<N extends RouteName>(key: string, name: N, ...[params]: Params<N>): void {
  dispatch({ ...StackActions.replace(name, params), source: key, target: navigationRef.getRootState()?.key });
}

/** Closes the screen with that key, also while others lie above it. One that was left already changes nothing. */
export function closeScreen(key: string): void {
  dispatch({ ...StackActions.pop(), source: key, target: navigationRef.getRootState()?.key });
}

type Opened = { name: string; params?: object; state?: { routes: { name: string }[] } };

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
 * the login meanwhile stays where they are, on a page that is built anew.
 */
export function openAsLearner(): void {
  const { routes } = navigationRef.getRootState() ?? { routes: [] };
  const front = routes.at(-1);
  if (!front || routes.some(({ name }) => name === 'Login')) return resetTo('Home');
  const { name, params } = front;
  if (name === 'Home') reopen({ name, state: { routes: [{ name: navigationRef.getCurrentRoute()!.name }] } });
  else reopen({ name: 'Home' }, { name, params });
}
