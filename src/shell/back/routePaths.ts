import { StackActions } from 'expo-router/react-navigation';

import { parseId } from '../routeParams';

type NavigatorRoute = { key?: string; name: string; params?: object; state?: NavigatorState };
type NavigatorState = {
  key?: string;
  type?: string;
  index?: number;
  routes: readonly NavigatorRoute[];
};

const GROUP_SEGMENT = /^\(.*\)$/;
const DYNAMIC_SEGMENT = /^\[(?:\.\.\.)?(.+)\]$/;
const PLAYER_FILE_PATH = /^\/jugadors\/\d+(\/[^/]+)?$/;
const CHILD_PATH = /^\/(?:jugadors|inscripcio)\/(\d+)/;

/** The path as the navigation reports it: no groups, query or fragment. */
export function normalitzaRuta(path: string): string {
  const segments = path
    .replace(/[?#].*/s, '')
    .split('/')
    .filter((segment) => segment !== '' && !GROUP_SEGMENT.test(segment));
  return `/${segments.join('/')}`;
}

export function mateixaRuta(a: string | null | undefined, b: string | null | undefined): boolean {
  return typeof a === 'string' && typeof b === 'string' && normalitzaRuta(a) === normalitzaRuta(b);
}

/** The root of a child's file or one of its tabs, and not a page deeper inside. */
export function isPlayerFile(path: string): boolean {
  return PLAYER_FILE_PATH.test(normalitzaRuta(path));
}

/** The child whose file or enrolment the path opens. */
export function childInPath(path: string): number | null {
  return parseId(CHILD_PATH.exec(normalitzaRuta(path))?.[1]);
}

/** The relative path a navigator's route stands for: "usuaris/[id]" with id 4 is "usuaris/4". */
function resolNomDeRuta(name: string, params: object = {}): string | null {
  const values = new Map<string, unknown>(Object.entries(params));
  const segments = name
    .split('/')
    .filter((segment) => segment !== '' && segment !== 'index')
    .map((segment) => {
      const parameter = DYNAMIC_SEGMENT.exec(segment)?.[1];
      return parameter === undefined ? segment : String(values.get(parameter) ?? '');
    });
  return segments.includes('') ? null : segments.join('/');
}

/** The path of the screen that popping the stack would show. */
export function rutaDeSotaDeLaPila(
  state: NavigatorState | null | undefined,
  currentPath: string | null,
): string | null {
  if (!state || !currentPath || (state.type ?? 'stack') !== 'stack') return null;

  const index = focusedIndex(state);
  const focused = state.routes[index];
  const below = state.routes[index - 1];
  if (!focused || !below) return null;

  const focusedPath = resolNomDeRuta(focused.name, focused.params);
  const belowPath = resolNomDeRuta(below.name, below.params);
  if (focusedPath === null || belowPath === null) return null;

  const current = normalitzaRuta(currentPath);
  const ending = focusedPath === '' ? '' : `/${focusedPath}`;
  if (!current.endsWith(ending)) return null;

  return normalitzaRuta(`${current.slice(0, current.length - ending.length)}/${belowPath}`);
}

/** The innermost stack that has a screen to pop, with each route standing for the screen it shows. */
export function poppableStack(state: NavigatorState | undefined): NavigatorState | null {
  if (!state) return null;
  const inner = poppableStack(state.routes[focusedIndex(state)]?.state);
  if (inner || state.type === 'tab' || focusedIndex(state) < 1) return inner;
  return { ...state, routes: state.routes.map(shownScreen) };
}

function shownScreen({ key, name, params, state }: NavigatorRoute): NavigatorRoute {
  const child = state?.routes[focusedIndex(state)];
  if (!child) return { key, name, params };
  const shown = shownScreen(child);
  return { key, name: `${name}/${shown.name}`, params: { ...params, ...shown.params } };
}

/** The key of the route that popping the stack would show. */
export function keyBeneath(stack: NavigatorState): string {
  return stack.routes[focusedIndex(stack) - 1]?.key ?? '';
}

/** Pops the stack's focused screen and no other, however often it is dispatched. */
export function popFocused(stack: NavigatorState) {
  const source = stack.routes[focusedIndex(stack)]?.key;
  return { ...StackActions.pop(), target: stack.key, source };
}

function focusedIndex(state: NavigatorState): number {
  return state.index ?? state.routes.length - 1;
}
