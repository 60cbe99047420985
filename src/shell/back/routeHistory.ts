import { create } from 'zustand';

import { routes } from '../routes';
import { childInPath, isPlayerFile, mateixaRuta, normalitzaRuta } from './routePaths';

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
  /** The user did not choose to leave it: back returns to it from wherever they were taken. */
  isInterrupted?: boolean;
  /** The child that the screen acts for: its path's, or its own once a link has selected another. */
  childId?: number;
};

/** How the screen in view is being left, until another shows. */
type Exit = 'ended' | 'interrupted';

type History = {
  /** The screens that the user has seen, oldest first. */
  visits: readonly Visit[];
  /** The screen that each tab showed last, and that its button shows again. */
  lastInTabs: readonly Visit[];
  exit: { how: Exit } | null;
};

/**
 * Screens open from other tabs, from notifications and by replacing routes, so the navigation
 * stack alone does not say where "back" is.
 */
export const useHistory = create<History>()(() => ({ visits: [], lastInTabs: [], exit: null }));

export function rutaActual(): string | null {
  return useHistory.getState().visits.at(-1)?.path ?? null;
}

export function rutaAnterior(): string | null {
  return useHistory.getState().visits.at(-2)?.path ?? null;
}

export function previousVisit(): Visit | null {
  return useHistory.getState().visits.at(-2) ?? null;
}

/** The router alone does not tell: from any tab it can always go back to the first one. */
export function useHasEarlierScreen(): boolean {
  return useHistory(({ visits }) => visits.length > 1);
}

export function registraRuta(path: string, screen?: Omit<Visit, 'path'>): void {
  // Going back must never replay the return from a payment.
  if (!path || mateixaRuta(path, routes.checkoutReturn())) return;

  useHistory.setState((history) => {
    const childId = childInPath(path) ?? undefined;
    const visit = { path, link: path, keys: [], childId, ...screen };
    const visits = withVisit(history, visit);
    // A tab keeps what it showed before the user was taken to another of its screens, but not the
    // one that they have just left: it would cover what was interrupted.
    const wasTakenHere = visits.at(-2)?.isInterrupted === true;
    const replaced = [visit, ...history.visits.slice(-1)];
    const kept = history.lastInTabs.filter(
      (left) =>
        left.tab !== visit.tab ||
        (wasTakenHere && !replaced.some((other) => isSameScreen(left, other))),
    );
    return { visits, lastInTabs: [...kept, ...visits.slice(-1)], exit: null };
  });
}

function withVisit(history: History, visit: Visit): Visit[] {
  const visits = visitsLeft(history);
  const last = visits.at(-1);
  const earlier = visits.slice(0, -1);
  const before = earlier.at(-1);
  if (!last) return [visit];

  const sameVisit = { ...visit, childId: visit.childId ?? last.childId };
  if (history.exit?.how === 'ended' && visit.path === last.path) return [...earlier, sameVisit];

  // A tab or a link can also lead back to what was interrupted. Whatever else was, since then, waits on.
  const resumed = visits.findLastIndex(
    (other) => other.isInterrupted && other.link === visit.link && isSameScreen(other, visit),
  );
  if (resumed !== -1) {
    const later = visits.slice(resumed + 1).filter(({ isInterrupted }) => isInterrupted);
    return [...visits.slice(0, resumed), ...later, visit];
  }

  if (!last.isInterrupted) {
    if (isSameScreen(last, visit)) return [...earlier, sameVisit];
    // A child's tabs and the siblings' files are one place: back leaves them all at once.
    const isSamePlace = isPlayerFile(visit.path) && isPlayerFile(last.path);
    if (isSamePlace || visit.path === last.path) return [...earlier, visit];
    if (!before?.isInterrupted && visit.path === before?.path) {
      return [...earlier.slice(0, -1), visit];
    }
  }
  return [...visits, visit].slice(-MAX_ENTRIES);
}

/** The visits that stay once the screen in view has been left. */
function visitsLeft({ visits, exit }: History): readonly Visit[] {
  const last = visits.at(-1);
  if (!last || !exit) return visits;
  const earlier = visits.slice(0, -1);
  if (exit.how === 'interrupted') return [...earlier, { ...last, isInterrupted: true }];
  // A button of the bar may have led to it before. A tab's first screen never closes.
  const isFirstOfTab = last.path === routes.root || last.path === `/${last.tab}`;
  return isFirstOfTab ? earlier : earlier.filter((visit) => !isSameScreen(visit, last));
}

function isSameScreen(a: Visit, b: Visit): boolean {
  return a.path === b.path && a.keys.at(-1) === b.keys.at(-1);
}

/**
 * Back will not return to the screen in view once it has been left. The key may be that of a layout
 * around it. False when it is being left already.
 */
export function endVisit(key: string): boolean {
  const { visits, lastInTabs, exit } = useHistory.getState();
  const last = visits.at(-1);
  if (!last || (key !== ROOT_KEY && !last.keys.includes(key))) return true;
  if (exit?.how === 'ended') return false;

  useHistory.setState({ lastInTabs: lastInTabs.filter((visit) => !isSameScreen(visit, last)) });
  leave('ended');
  return true;
}

/** The way out may come to nothing, as when it leads to the same screen. */
function leave(how: Exit): void {
  const exit = { how };
  useHistory.setState({ exit });
  setTimeout(() => {
    if (useHistory.getState().exit === exit) useHistory.setState({ exit: null });
  }, NAVIGATION_MS);
}

/**
 * Closes a screen that is not in view, by its own key or its layout's. If it was interrupted, back
 * returns to the one before it.
 */
export function dropVisits(key: string): void {
  const isOther = ({ keys }: Visit) => !keys.includes(key);
  useHistory.setState(({ visits, lastInTabs }) => ({
    visits: visits.reduce<Visit[]>((kept, visit) => {
      if (isOther(visit)) return [...kept, visit];
      const before = kept.at(-1);
      if (!before || !visit.isInterrupted) return kept;
      return [...kept.slice(0, -1), { ...before, isInterrupted: true }];
    }, []),
    lastInTabs: lastInTabs.filter(isOther),
  }));
}

/** Before going back to a screen: closes what its tab has shown since, which would cover it. */
export function uncover(visit: Visit): void {
  useHistory.setState(({ lastInTabs }) => ({
    lastInTabs: lastInTabs.filter((left) => left.tab !== visit.tab || isSameScreen(left, visit)),
  }));
}

/** The child that a screen was left with, if that is not the selected one. */
export function childOf({ visits, lastInTabs }: History, key: string): number | undefined {
  const isOfScreen = ({ keys }: Visit) => keys.includes(key);
  return (visits.findLast(isOfScreen) ?? lastInTabs.find(isOfScreen))?.childId;
}

/** The child that a button of the bar returns to. It opens its tab's first screen anew. */
export function childOfTab(name: string): number | undefined {
  const left = useHistory.getState().lastInTabs.findLast(({ tab }) => tab === name);
  return left?.path === routes.root || left?.path === `/${name}` ? undefined : left?.childId;
}

function changeVisits(change: (visit: Visit) => Visit): void {
  useHistory.setState(({ visits, lastInTabs }) => ({
    visits: visits.map(change),
    lastInTabs: lastInTabs.map(change),
  }));
}

/** Has the screens already open go on acting for the child, whoever is selected next. */
export function keepChildren(childId: number): void {
  changeVisits((visit) => (visit.childId === undefined ? { ...visit, childId } : visit));
}

/** Has the open screens act for the selected child again: all of them, or those of one path. */
export function releaseChildren(path?: string): void {
  changeVisits((visit) =>
    path === undefined || visit.path === path ? { ...visit, childId: undefined } : visit,
  );
}

/** As `releaseChildren`, but what was interrupted comes back as it was. */
export function releaseUninterrupted(): void {
  changeVisits((visit) =>
    isInterrupted(visit.keys.at(-1) ?? ROOT_KEY) ? visit : { ...visit, childId: undefined },
  );
}

function visitOf(link: string): Visit {
  return { path: normalitzaRuta(link), link, keys: [] };
}

/** Call it before leaving a finished flow, so that back does not lead into the flow again. */
export function reiniciaHistorialA(link: string): void {
  useHistory.setState({ visits: [visitOf(link)], lastInTabs: [], exit: null });
}

/**
 * Call it before taking the user somewhere that they did not ask for, or to a page that they may have
 * come from, which would count as going back.
 */
export function interrupt(): void {
  if (!useHistory.getState().exit) leave('interrupted');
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

/**
 * The keys of the screens that the user can still return to, by back or by a button of the bar. What
 * was interrupted also outlives a look at other tabs.
 */
export function reachableKeys(barTabs: readonly string[]): string[] {
  const { visits, lastInTabs } = useHistory.getState();
  const start = visits.findLastIndex((_, index) => isStart(visits, index, barTabs));
  const hasButton = ({ tab }: Visit) => tab !== undefined && barTabs.includes(tab);

  const byBack = visits.filter((visit, index) => index >= start || visit.isInterrupted);
  const byButton = [...visits, ...lastInTabs].filter(hasButton);
  return [...byBack, ...byButton].flatMap(({ keys }) => keys);
}
