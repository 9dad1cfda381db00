import { soundParams } from './soundParams';

import type { LinkingOptions, NavigationState, PartialState } from '@react-navigation/native';

type State = PartialState<NavigationState> | NavigationState;

/** Every tab that has its name for itself, and the route that holds it. */
export const TABS: Record<string, string> = {
  Index: 'Home',
  Queans: 'Home',
  Teacher: 'Home',
  Me: 'Home',
  ClockIndex: 'Clock',
  ClockRanking: 'Clock',
};
// Routes that stand alone at the bottom of the stack.
const ALONE = ['Home', 'Welcom'];

const fromText = (text: string): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
};

/** Text stays readable, unless it would come back as something else. */
const toText = (value: unknown): string =>
  typeof value === 'string' && fromText(value) === value ? value : JSON.stringify(value);

/**
 * "/MsgDetail?id=37" is that screen above the home tabs; "/Me" is a tab. The stack has a screen with
 * the name of one tab, which is "/Home/topicitem2".
 */
export function stateFromAddress(address: string): PartialState<NavigationState> | undefined {
  const url = new URL(address, 'http://app');
  const names = url.pathname.slice(1).split('/').map(decodeURIComponent);
  const name = names[names.length - 1];
  if (!name) return undefined;
  url.searchParams.delete('os');
  const params = soundParams(Object.fromEntries([...url.searchParams].map(([key, text]) => [key, fromText(text)])));
  const holder = names.length > 1 ? names[0] : TABS[name];
  const route = holder ? { name: holder, state: { routes: [{ name, params }] } } : { name, params };
  const below = ALONE.includes(route.name) ? [] : [{ name: 'Home' }];
  return { routes: [...below, route] };
}

export function addressFromState(state: State, holder = ''): string {
  const route = state.routes[state.index ?? state.routes.length - 1];
  if (route.state) return addressFromState(route.state, route.name);
  const query = Object.entries(route.params ?? {})
    .filter(([key, value]) => value !== undefined && typeof value !== 'function' && key !== 'tabBarVisible')
    .map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(toText(value))}`);
  const path = holder && !TABS[route.name] ? [holder, route.name] : [route.name];
  return `/${path.map(encodeURIComponent).join('/')}${query.length ? `?${query.join('&')}` : ''}`;
}

export const screenAddresses: LinkingOptions<object> = {
  prefixes: [],
  getStateFromPath: stateFromAddress,
  getPathFromState: state => addressFromState(state),
};
