import { router, useNavigation } from 'expo-router';
import { useCallback } from 'react';

import { rutaActual, rutaAnterior } from './routeHistory';
import { mateixaRuta, rutaDeSotaDeLaPila } from './routePaths';
import { routes } from './routes';

/** The one back action: to the screen the user saw before, or to `fallback` when there is none. */
export function useTornarEnrere(fallback: string = routes.home): () => void {
  const navigation = useNavigation();

  return useCallback(() => {
    const previous = rutaAnterior();
    const below = rutaDeSotaDeLaPila(navigation.getState(), rutaActual());
    const popLeadsThere = previous === null || mateixaRuta(below, previous);

    if (popLeadsThere && router.canGoBack()) router.back();
    else router.replace(previous ?? fallback);
  }, [navigation, fallback]);
}
