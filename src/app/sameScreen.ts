import {
  StackActions,
  type NavigationAction,
  type ParamListBase,
  type Router,
  type StackNavigationState,
} from '@react-navigation/native';

import { routeOf } from './routes';

type Params = Record<string, unknown>;
type State = StackNavigationState<ParamListBase>;

/** Ids arrive as number or as text, and what is missing may also be empty. */
const toText = (value: unknown): string =>
  value == null || typeof value === 'function' ? '' : typeof value === 'object' ? JSON.stringify(value) : String(value);

/** Whether an open screen is the one that is asked for, by what the route table says that it is of. */
export function isSameScreen(name: string, openParams?: object, askedParams?: object): boolean {
  const [open, asked] = [openParams, askedParams].map(params => (params ?? {}) as Params);
  const of = routeOf(name)?.of ?? Object.keys({ ...open, ...asked }).filter(key => key !== 'name');
  return of.every(key => toText(open[String(key)]) === toText(asked[String(key)]));
}

/**
 * Whoever names a route goes back (`pop`) to the open screen of that name. When that is of something else, a
 * new one takes its place: what was loaded, typed or started belongs to the old one. Without `pop` that stays
 * below the new one. Named without parameters, the open screen is meant as it is.
 */
export const freshScreens = <Action extends NavigationAction>(router: Router<State, Action>) => ({
  getStateForAction(...[state, action, options]: Parameters<typeof router.getStateForAction>) {
    const next = router.getStateForAction(state, action, options) as State | null;
    const asked = next?.routes.at(-1);
    const open = state.routes.find(({ key }) => key === asked?.key);
    if (action.type !== 'NAVIGATE' || !next || !asked || !open) return next;
    const { params, pop } = action.payload as { params?: object; pop?: boolean };
    const below = next.routes.slice(0, -1);
    if (!params) return { ...next, routes: [...below, open] };
    if (isSameScreen(asked.name, open.params, asked.params)) return next;
    const push: NavigationAction = StackActions.push(asked.name, asked.params);
    return router.getStateForAction(pop ? { ...next, routes: below } : state, push as Action, options);
  },
});
