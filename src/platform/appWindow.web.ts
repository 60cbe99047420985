import { useSyncExternalStore } from 'react';

import type * as Android from './appWindow';

// In a wide window the page's body is a centred column: see public/index.html.

function onResize(listener: () => void) {
  window.addEventListener('resize', listener);
  return () => window.removeEventListener('resize', listener);
}

export const useAppWidth: typeof Android.useAppWidth = () =>
  useSyncExternalStore(onResize, () => document.body.clientWidth);

export const appLeftEdge: typeof Android.appLeftEdge = () =>
  document.body.getBoundingClientRect().left;
