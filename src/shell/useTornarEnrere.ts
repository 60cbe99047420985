import { router, useNavigationContainerRef } from 'expo-router';
import { useCallback } from 'react';

import { sessionUserId } from '@/store/auth.store';

import { forgetHistory, keptLinkTo, rutaActual, rutaAnterior } from './routeHistory';
import { mateixaRuta, poppableStack, rutaDeSotaDeLaPila } from './routePaths';
import { routes } from './routes';

/** "/" and "/club" exist for visitors and for users; the router would stay in the group it is in. */
function inOwnGroup(path: string): string {
  const twins =
    sessionUserId() === null
      ? [routes.public.landing, routes.public.club]
      : [routes.home, routes.club.home];
  return twins.find((route) => mateixaRuta(route, path)) ?? path;
}

/** The one back action: to the screen the user saw before, or to `fallback` when there is none. */
export function useTornarEnrere(fallback: string = routes.home): () => void {
  const navigation = useNavigationContainerRef();

  return useCallback(() => {
    const previous = rutaAnterior();
    const below = rutaDeSotaDeLaPila(poppableStack(navigation.getRootState()), rutaActual());
    const popLeadsThere = previous === null || mateixaRuta(below, previous);

    // Otherwise the screen being left would become the one "before", and back would return to it.
    if (previous === null) forgetHistory();

    if (popLeadsThere && router.canGoBack()) router.back();
    else
      router.replace(previous === null ? fallback : (keptLinkTo(previous) ?? inOwnGroup(previous)));
  }, [navigation, fallback]);
}
