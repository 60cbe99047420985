import { create } from 'zustand';

import { routes } from '../routes';
import { isPlayerFile, mateixaRuta, normalitzaRuta } from './routePaths';

const MAX_ENTRIES = 30;

export type Visit = {
  /** Bare, as the navigation reports it. Only paths are compared. */
  path: string;
  /** What opens the screen again: the path with its route group and its query. */
  link: string;
  /** The router's keys for the screen and the layouts around it, outermost first. */
  keys: readonly string[];
};

/** An entry that `isOver` goes as soon as another screen shows. */
type Entry = Visit & { isOver?: boolean };

/**
 * The screens the user has seen, oldest first. They open from other tabs, from notifications and
 * by replacing routes, so the navigation stack alone does not say where "back" is.
 */
export const useHistory = create<readonly Entry[]>()(() => []);

function setHistory(entries: readonly Entry[]): void {
  useHistory.setState(entries, true);
}

export function rutaActual(): string | null {
  return useHistory.getState().at(-1)?.path ?? null;
}

export function rutaAnterior(): string | null {
  return useHistory.getState().at(-2)?.path ?? null;
}

export function previousLink(): string | null {
  return useHistory.getState().at(-2)?.link ?? null;
}

/** The router alone does not tell: from any tab it can always go back to the first one. */
export function useHasEarlierScreen(): boolean {
  return useHistory((history) => history.length > 1);
}

export function registraRuta(path: string, screen?: Omit<Visit, 'path'>): void {
  // Going back must never replay the return from a payment.
  if (!path || mateixaRuta(path, routes.checkoutReturn())) return;
  setHistory(withVisit(useHistory.getState(), { path, link: path, keys: [], ...screen }));
}

function withVisit(history: readonly Entry[], visit: Visit): Entry[] {
  const last = history.at(-1);
  const earlier = history.slice(0, -1);
  if (!last) return [visit];

  if (isSameScreen(last, visit)) return [...earlier, { ...last, ...visit }];
  if (last.isOver) return withVisit(earlier, visit);
  if (visit.path === last.path) return [...earlier, visit];
  if (visit.path === earlier.at(-1)?.path) return [...earlier.slice(0, -1), visit];
  // A child's tabs and the siblings' files are one place: back leaves them all at once.
  if (isPlayerFile(visit.path) && isPlayerFile(last.path)) return [...earlier, visit];
  return [...history, visit].slice(-MAX_ENTRIES);
}

function isSameScreen(a: Visit, b: Visit): boolean {
  return a.path === b.path && a.keys.at(-1) === b.keys.at(-1);
}

/** Back will not return to the screen with these keys once it has been left. */
export function endVisit(keys: Visit['keys']): void {
  const history = useHistory.getState();
  const last = history.at(-1);
  if (last && last.keys.at(-1) === keys.at(-1)) {
    setHistory([...history.slice(0, -1), { ...last, isOver: true }]);
  }
}

/** Closes a screen that is not in view, by its own key or its layout's. */
export function dropVisits(key: string): void {
  setHistory(useHistory.getState().filter(({ keys }) => !keys.includes(key)));
}

/** Call it before leaving a finished flow, so that back does not lead into the flow again. */
export function reiniciaHistorialA(link: string): void {
  setHistory([{ path: normalitzaRuta(link), link, keys: [] }]);
}
