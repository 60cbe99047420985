import { NavigationRouteContext, type NavigationState } from 'expo-router/react-navigation';
import { use } from 'react';

import { firstParam } from '../routeParams';
import { ONE_SHOT_PARAMS, withQuery } from '../routes';
import { ROOT_KEY, type Visit } from './routeHistory';

type Route = NavigationState['routes'][number];

const SIGNED_IN_GROUP = '(app)';

const isIndex = ({ name }: Route) => name === 'index';

function navigatorOf({ state }: Route): NavigationState | null {
  return state?.stale === false ? state : null;
}

/** The screen in view and the layouts around it, outermost first. */
function routesInView(state: NavigationState | null): Route[] {
  const route = state?.routes[state.index];
  return route ? [route, ...routesInView(navigatorOf(route))] : [];
}

/** The key of the screen or the layout that the caller is drawn in. */
export function useRouteKey(): string {
  return use(NavigationRouteContext)?.key ?? ROOT_KEY;
}

/** The link names the route group because "/" and "/club" each stand for more than one screen. */
export function screenInView(state: NavigationState, path: string): Omit<Visit, 'path'> {
  const branch = routesInView(state);
  const group = branch.find(({ name }) => name.startsWith('('));
  const isInPath = (parameter: string) =>
    branch.some(({ name }) => name.includes(`[${parameter}]`) || name === `+${parameter}`);

  const query = Object.entries(branch.at(-1)?.params ?? {})
    .filter(([name]) => !isInPath(name) && !ONE_SHOT_PARAMS.includes(name))
    .map(([name, value]) => [name, firstParam(value)]);

  return {
    link: withQuery(group ? `/${group.name}${path}` : path, Object.fromEntries(query)),
    keys: branch.map(({ key }) => key),
    tab: group?.name === SIGNED_IN_GROUP ? branch[branch.indexOf(group) + 1]?.name : undefined,
  };
}

type Keep = {
  keys: ReadonlySet<string>;
  /** The tabs that the user's bar has a button for. */
  barTabs: readonly string[];
};

/**
 * The tree with only the routes to keep and the first screens of the tabs. It is the same object
 * when there is nothing to close, and null when nothing is left.
 */
export function keepOnly(state: NavigationState, keep: Keep, folder = ''): NavigationState | null {
  const kept = state.routes.flatMap((route) => {
    if (!keep.keys.has(route.key) && !isFirstScreen(route, state, folder, keep)) return [];
    const navigator = navigatorOf(route);
    const inner = navigator && keepOnly(navigator, keep, route.name);
    if (inner === navigator) return [route];
    return inner ? [{ ...route, state: inner }] : [];
  });

  if (kept.length === 0) return null;
  if (state.routes.every((route, index) => route === kept[index])) return state;

  const focused = kept.findIndex(({ key }) => key === state.routes[state.index]?.key);
  const index = focused === -1 ? kept.length - 1 : focused;
  // A tab navigator's own history may name a closed tab. Without one, it makes itself another.
  return { ...state, routes: kept, index, history: undefined };
}

function isFirstScreen(route: Route, navigator: NavigationState, folder: string, keep: Keep) {
  if (navigator.type !== 'tab') {
    // Replacing a screen by its stack's first leaves two of those. The newer one is the one shown.
    const first = navigator.routes.findLastIndex(isIndex);
    // Left on top of a screen to keep, it would cover that one.
    const covered = navigator.routes.slice(0, first);
    return route === navigator.routes[first] && !covered.some(({ key }) => keep.keys.has(key));
  }
  if (folder === SIGNED_IN_GROUP) return keep.barTabs.includes(route.name);
  // The route groups are tabs too, but no button leads to them.
  return !navigator.routeNames.includes(SIGNED_IN_GROUP);
}
