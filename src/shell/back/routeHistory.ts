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
  /** Its tab in the signed-in area, with a button in the bar or without. */
  tab?: string;
  /** It goes as soon as another screen shows. */
  isOver?: boolean;
};

type History = {
  /** The screens that the user has seen, oldest first. */
  visits: readonly Visit[];
  /** The screen that each tab showed last, and that its button shows again. */
  lastInTabs: readonly Visit[];
};

/**
 * Screens open from other tabs, from notifications and by replacing routes, so the navigation
 * stack alone does not say where "back" is.
 */
export const useHistory = create<History>()(() => ({ visits: [], lastInTabs: [] }));

export function rutaActual(): string | null {
  return useHistory.getState().visits.at(-1)?.path ?? null;
}

export function rutaAnterior(): string | null {
  return useHistory.getState().visits.at(-2)?.path ?? null;
}

export function previousLink(): string | null {
  return useHistory.getState().visits.at(-2)?.link ?? null;
}

/** The router alone does not tell: from any tab it can always go back to the first one. */
export function useHasEarlierScreen(): boolean {
  return useHistory(({ visits }) => visits.length > 1);
}

export function registraRuta(path: string, screen?: Omit<Visit, 'path'>): void {
  // Going back must never replay the return from a payment.
  if (!path || mateixaRuta(path, routes.checkoutReturn())) return;

  const visit = { path, link: path, keys: [], ...screen };
  useHistory.setState(({ visits, lastInTabs }) => ({
    visits: withVisit(visits, visit),
    lastInTabs: [...lastInTabs.filter(({ tab }) => tab !== visit.tab), visit],
  }));
}

function withVisit(visits: readonly Visit[], visit: Visit): Visit[] {
  const last = visits.at(-1);
  const earlier = visits.slice(0, -1);
  if (!last) return [visit];

  if (isSameScreen(last, visit)) return [...earlier, { ...last, ...visit }];
  if (last.isOver) return withVisit(earlier, visit);
  if (visit.path === last.path) return [...earlier, visit];
  if (visit.path === earlier.at(-1)?.path) return [...earlier.slice(0, -1), visit];
  // A child's tabs and the siblings' files are one place: back leaves them all at once.
  if (isPlayerFile(visit.path) && isPlayerFile(last.path)) return [...earlier, visit];
  return [...visits, visit].slice(-MAX_ENTRIES);
}

function isSameScreen(a: Visit, b: Visit): boolean {
  return a.path === b.path && a.keys.at(-1) === b.keys.at(-1);
}

/** Back will not return to the screen in view once it has been left. The key may be its layout's. */
export function endVisit(key: string): void {
  const { visits, lastInTabs } = useHistory.getState();
  const last = visits.at(-1);
  if (!last?.keys.includes(key)) return;

  useHistory.setState({
    visits: [...visits.slice(0, -1), { ...last, isOver: true }],
    lastInTabs: lastInTabs.filter(({ tab }) => tab !== last.tab),
  });
}

/** Closes a screen that is not in view, by its own key or its layout's. */
export function dropVisits(key: string): void {
  const isOther = ({ keys }: Visit) => !keys.includes(key);
  useHistory.setState(({ visits, lastInTabs }) => ({
    visits: visits.filter(isOther),
    lastInTabs: lastInTabs.filter(isOther),
  }));
}

function visitOf(link: string): Visit {
  return { path: normalitzaRuta(link), link, keys: [] };
}

/** Call it before leaving a finished flow, so that back does not lead into the flow again. */
export function reiniciaHistorialA(link: string): void {
  useHistory.setState({ visits: [visitOf(link)], lastInTabs: [] });
}

/** Call it before opening a page that the user may have come from: that would count as going back. */
export function stepForwardTo(link: string): void {
  if (mateixaRuta(link, rutaActual())) return;
  useHistory.setState(({ visits }) => ({ visits: [...visits, visitOf(link)].slice(-MAX_ENTRIES) }));
}

/**
 * The keys of the screens that the user can still return to. Back leads no further than a tab's
 * first screen; beyond it, only a button of the bar does.
 */
export function reachableKeys(barTabs: readonly string[]): string[] {
  const { visits, lastInTabs } = useHistory.getState();
  const hasButton = ({ tab }: Visit) => tab !== undefined && barTabs.includes(tab);
  const lastTabStart = visits.findLastIndex(
    (visit) => hasButton(visit) && [routes.root, `/${visit.tab}`].includes(visit.path),
  );

  const byBack = visits.slice(lastTabStart + 1);
  const byButton = [...visits, ...lastInTabs].filter(hasButton);
  return [...byBack, ...byButton].flatMap(({ keys }) => keys);
}
