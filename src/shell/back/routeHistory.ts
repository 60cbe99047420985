import { create } from 'zustand';

import { routes } from '../routes';
import { isPlayerFile, mateixaRuta, normalitzaRuta } from './routePaths';

const MAX_ENTRIES = 30;
/** Long enough for a slow phone to draw the next screen. */
const NAVIGATION_MS = 2000;
/** Stands for the root layout, which no route of the navigation does. */
export const ROOT_KEY = '';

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
  /** The user did not choose to leave it: back returns to it from wherever they were taken. */
  isInterrupted?: boolean;
  /** The child that the screen acts for, once a link has selected another. */
  childId?: number;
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

  useHistory.setState((history) => {
    const visit: Visit = { path, link: path, keys: [], ...screen };
    // A button of the bar opens its tab's first screen anew, and shows any other as it was left.
    if (path !== routes.root && path !== `/${visit.tab}`) {
      visit.childId = childOf(history, visit.keys.at(-1));
    }
    return {
      visits: withVisit(history.visits, visit),
      lastInTabs: [...history.lastInTabs.filter(({ tab }) => tab !== visit.tab), visit],
    };
  });
}

function withVisit(visits: readonly Visit[], visit: Visit, isReturn = false): Visit[] {
  const last = visits.at(-1);
  const earlier = visits.slice(0, -1);
  const before = earlier.at(-1);
  if (!last) return [visit];

  if (isSameScreen(last, visit)) return [...earlier, { ...last, ...visit, isInterrupted: false }];
  if (last.isOver) return withVisit(earlier, visit, true);
  if (last.isInterrupted && !isReturn) return [...visits, visit].slice(-MAX_ENTRIES);
  if (visit.path === last.path) {
    return [...earlier, isReturn ? { ...visit, childId: last.childId } : visit];
  }
  if (before?.isInterrupted ? isSameScreen(before, visit) : before?.path === visit.path) {
    return [...earlier.slice(0, -1), visit];
  }
  // A child's tabs and the siblings' files are one place: back leaves them all at once.
  if (isPlayerFile(visit.path) && isPlayerFile(last.path)) return [...earlier, visit];
  return [...visits, visit].slice(-MAX_ENTRIES);
}

function isSameScreen(a: Visit, b: Visit): boolean {
  return a.path === b.path && a.keys.at(-1) === b.keys.at(-1);
}

/**
 * Back will not return to the screen in view once it has been left. The key may be that of a layout
 * around it. False when it is being left already.
 */
export function endVisit(key: string): boolean {
  const { visits, lastInTabs } = useHistory.getState();
  const last = visits.at(-1);
  if (!last || (key !== ROOT_KEY && !last.keys.includes(key))) return true;
  if (last.isOver) return false;

  const ended = { ...last, isOver: true };
  useHistory.setState({
    visits: [...visits.slice(0, -1), ended],
    lastInTabs: lastInTabs.filter(({ tab }) => tab !== last.tab),
  });
  // The way out may come to nothing, as when it leads to the same screen.
  setTimeout(() => replaceLast(ended, last), NAVIGATION_MS);
  return true;
}

function replaceLast(from: Visit, to: Visit): void {
  useHistory.setState(({ visits }) =>
    visits.at(-1) === from ? { visits: [...visits.slice(0, -1), to] } : {},
  );
}

/** Closes a screen that is not in view, by its own key or its layout's. */
export function dropVisits(key: string): void {
  const isOther = ({ keys }: Visit) => !keys.includes(key);
  useHistory.setState(({ visits, lastInTabs }) => ({
    visits: visits.filter(isOther),
    lastInTabs: lastInTabs.filter(isOther),
  }));
}

/** The child that a screen was left with, if that is not the selected one. */
export function childOf({ visits, lastInTabs }: History, key = ROOT_KEY): number | undefined {
  const isOfScreen = ({ keys }: Visit) => keys.includes(key);
  return (visits.findLast(isOfScreen) ?? lastInTabs.find(isOfScreen))?.childId;
}

function changeVisits(change: (visit: Visit) => Visit): void {
  useHistory.setState(({ visits, lastInTabs }) => ({
    visits: visits.map(change),
    lastInTabs: lastInTabs.map(change),
  }));
}

/** Has the screens already open go on acting for the child, all but the one just `opened`. */
export function keepChildren(childId: number, opened?: Visit): void {
  const isOpened = (visit: Visit) =>
    visit === opened ||
    (opened !== undefined && visit.link === opened.link && isSameScreen(visit, opened));
  changeVisits((visit) =>
    isOpened(visit) || visit.childId !== undefined ? visit : { ...visit, childId },
  );
}

/** Has every open screen act for the selected child again. */
export function releaseChildren(): void {
  changeVisits((visit) => ({ ...visit, childId: undefined }));
}

function visitOf(link: string): Visit {
  return { path: normalitzaRuta(link), link, keys: [] };
}

/** Call it before leaving a finished flow, so that back does not lead into the flow again. */
export function reiniciaHistorialA(link: string): void {
  useHistory.setState({ visits: [visitOf(link)], lastInTabs: [] });
}

/**
 * Call it before taking the user somewhere that they did not ask for, or to a page that they may have
 * come from, which would count as going back.
 */
export function interrupt(): void {
  const last = useHistory.getState().visits.at(-1);
  if (last) replaceLast(last, { ...last, isInterrupted: true });
}

export function isInterrupted(key: string): boolean {
  return useHistory
    .getState()
    .visits.some((visit) => visit.isInterrupted === true && visit.keys.includes(key));
}

/**
 * Back leads no further than "/" and the first screens of the bar's tabs, unless the user was taken
 * there from something else.
 */
function isStart(visits: readonly Visit[], index: number, barTabs: readonly string[]): boolean {
  const { path, tab = '' } = visits[index] ?? {};
  const isFirstScreen = path === routes.root || (barTabs.includes(tab) && path === `/${tab}`);
  return isFirstScreen && !visits[index - 1]?.isInterrupted;
}

/** Whether the system's back has nowhere to lead from the screen in view. */
export function isAtStart(barTabs: readonly string[]): boolean {
  const { visits } = useHistory.getState();
  return isStart(visits, visits.length - 1, barTabs);
}

/** The keys of the screens that the user can still return to, by back or by a button of the bar. */
export function reachableKeys(barTabs: readonly string[]): string[] {
  const { visits, lastInTabs } = useHistory.getState();
  const start = visits.findLastIndex((_, index) => isStart(visits, index, barTabs));
  const hasButton = ({ tab }: Visit) => tab !== undefined && barTabs.includes(tab);

  const byBack = visits.slice(Math.max(start, 0));
  const byButton = [...visits, ...lastInTabs].filter(hasButton);
  return [...byBack, ...byButton].flatMap(({ keys }) => keys);
}
