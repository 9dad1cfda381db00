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

/** Back to the open screen of that name, which gets the new parameters; opens one where there is none. */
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

/** A new screen in place of everything that is open. */
export function resetTo<N extends RouteName>(name: N, ...[params]: Params<N>): void {
  if (navigationRef.isReady()) navigationRef.resetRoot({ index: 0, routes: [{ name, params }] });
}

export function goBack(): void {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
}
