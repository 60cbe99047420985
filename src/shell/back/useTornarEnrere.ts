import { router, useNavigationContainerRef } from 'expo-router';
import { useCallback } from 'react';

import { useBackTarget } from '../routeParams';
import { routes } from '../routes';
import { endVisit, previousLink, rutaActual, rutaAnterior } from './routeHistory';
import { mateixaRuta, poppableStack, rutaDeSotaDeLaPila } from './routePaths';
import { keysInView } from './screenTree';

/** The one back action: to the screen the user saw before, or to `fallback` when there is none. */
export function useTornarEnrere(fallback: string = routes.home): () => void {
  const navigation = useNavigationContainerRef();

  return useCallback(() => {
    const state = navigation.getRootState();
    const previous = previousLink();
    const below = rutaDeSotaDeLaPila(poppableStack(state), rutaActual());
    const popLeadsThere = previous === null || mateixaRuta(below, previous);

    endVisit(keysInView(state));
    if (popLeadsThere && router.canGoBack()) router.back();
    else router.replace(previous ?? fallback);
  }, [navigation, fallback]);
}

/** Replaces the screen in view for good: it closes, and back from `link` does not return to it. */
export function useHandOver(): (link: string) => void {
  const navigation = useNavigationContainerRef();

  return useCallback(
    (link) => {
      endVisit(keysInView(navigation.getRootState()));
      router.replace(link);
    },
    [navigation],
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
