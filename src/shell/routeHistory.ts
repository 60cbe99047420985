import { usePathname } from 'expo-router';
import { useEffect } from 'react';

import { mateixaRuta, normalitzaRuta } from './routePaths';

const MAX_ENTRIES = 30;
/** Going back must never replay the return from a payment, nor land on a route that only redirects. */
const UNRECORDED_PATHS = ['/checkout-retorn', '/about', '/pricing'];
/** An activity's path without an id only redirects too, to the wizard. */
const ACTIVITY_WITHOUT_ID_PATH = /^\/admin\/activitats\/(?!galeria$|[1-9]\d*$)[^/]+$/;
const PLAYER_FILE_PATH = /^\/jugadors\/\d+(\/[^/]+)?$/;

/**
 * The paths the user has seen, oldest first. Screens open from other tabs, from notifications
 * and by replacing routes, so the navigation stack alone does not say where "back" is.
 */
let history: string[] = [];
let keptLink: string | null = null;

export function rutaActual(): string | null {
  return history.at(-1) ?? null;
}

export function rutaAnterior(): string | null {
  return history.at(-2) ?? null;
}

/** The history holds bare paths. A screen that is lost without its query leaves its link here. */
export function keepLinkForReturn(link: string): void {
  keptLink = link;
}

export function keptLinkTo(path: string): string | null {
  return mateixaRuta(keptLink, path) ? keptLink : null;
}

/** The root of a child's file or one of its tabs, and not a page deeper inside. */
export function isPlayerFile(path: string | null): boolean {
  return path !== null && PLAYER_FILE_PATH.test(normalitzaRuta(path));
}

/** Whether the current page, or one that back leads to, lies below `folder`. */
export function hasPageInside(folder: string): boolean {
  return history.some((path) => normalitzaRuta(path).startsWith(`${normalitzaRuta(folder)}/`));
}

export function registraRuta(path: string): void {
  if (!path || UNRECORDED_PATHS.includes(normalitzaRuta(path)) || path === rutaActual()) return;
  if (ACTIVITY_WITHOUT_ID_PATH.test(normalitzaRuta(path))) return;

  if (path === rutaAnterior()) {
    history = history.slice(0, -1);
  } else if (isPlayerFile(path) && isPlayerFile(rutaActual())) {
    // A child's tabs and the siblings' files are one place: back leaves them all at once.
    history = [...history.slice(0, -1), path];
  } else {
    history = [...history, path].slice(-MAX_ENTRIES);
  }
}

/** Call it before leaving a finished flow, so that back does not lead into the flow again. */
export function reiniciaHistorialA(path: string): void {
  history = [normalitzaRuta(path)];
}

/** Call it before replacing a route that back must not return to. */
export function forgetCurrentRoute(): void {
  history = history.slice(0, -1);
}

export function forgetHistory(): void {
  history = [];
  keptLink = null;
}

/** Records every change of path; the history lives as long as the root layout that mounts this. */
export function useRegistreDeRutes(): void {
  const path = usePathname();

  useEffect(() => registraRuta(path), [path]);
  useEffect(() => forgetHistory, []);
}
