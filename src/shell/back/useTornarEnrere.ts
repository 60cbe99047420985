import { router, useNavigationContainerRef } from 'expo-router';
import { NavigationContext, NavigationRouteContext } from 'expo-router/react-navigation';
import { use, useCallback } from 'react';

import { useBackTarget } from '../routeParams';
import { routes } from '../routes';
import { dropVisits, endVisit, previousLink, rutaActual, rutaAnterior } from './routeHistory';
import { mateixaRuta, poppableStack, rutaDeSotaDeLaPila } from './routePaths';
import { keysInView } from './screenTree';

/**
 * A slow answer can finish a screen that another has covered. It then only closes itself: the user
 * stays where they are, and back does not lead to a form that was already sent.
 */
function useCloseIfCovered(): () => boolean {
  const screen = use(NavigationContext);
  const key = use(NavigationRouteContext)?.key;

  return useCallback(() => {
    const isCovered = screen?.isFocused() === false;
    if (isCovered && key) dropVisits(key);
    return isCovered;
  }, [screen, key]);
}

/** The one back action: to the screen the user saw before, or to `fallback` when there is none. */
export function useTornarEnrere(fallback: string = routes.home): () => void {
  const navigation = useNavigationContainerRef();
  const closeIfCovered = useCloseIfCovered();

  return useCallback(() => {
    if (closeIfCovered()) return;
    const state = navigation.getRootState();
    const previous = previousLink();
    const below = rutaDeSotaDeLaPila(poppableStack(state), rutaActual());
    const popLeadsThere = previous === null || mateixaRuta(below, previous);

    endVisit(keysInView(state));
    if (popLeadsThere && router.canGoBack()) router.back();
    else router.replace(previous ?? fallback);
  }, [navigation, closeIfCovered, fallback]);
}

/** Replaces the screen in view for good: it closes, and back from `link` does not return to it. */
export function useHandOver(): (link: string) => void {
  const navigation = useNavigationContainerRef();
  const closeIfCovered = useCloseIfCovered();

  return useCallback(
    (link) => {
      if (closeIfCovered()) return;
      endVisit(keysInView(navigation.getRootState()));
      router.replace(link);
    },
    [navigation, closeIfCovered],
  );
}

/** Back for a screen whose link may name, in `from`, where to return. */
export function useBackToCaller(fallback?: string): () => void {
  const from = useBackTarget();
  const handOver = useHandOver();
  const goBack = useTornarEnrere(fallback);

  return () => {
    // A bare path says less of the previous screen than the history does.
    const isPlainBack = from === null || (!from.includes('?') && mateixaRuta(from, rutaAnterior()));
    if (isPlainBack) goBack();
    else handOver(from);
  };
}
