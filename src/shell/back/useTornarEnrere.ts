import { router, useNavigationContainerRef } from 'expo-router';
import { NavigationContext } from 'expo-router/react-navigation';
import { use, useCallback } from 'react';

import { useBackTarget } from '../routeParams';
import { routes } from '../routes';
import {
  dropVisits,
  endVisit,
  previousVisit,
  rutaActual,
  rutaAnterior,
  uncover,
} from './routeHistory';
import {
  keyBeneath,
  mateixaRuta,
  popFocused,
  poppableStack,
  rutaDeSotaDeLaPila,
} from './routePaths';
import { useRouteKey } from './screenTree';

/**
 * Ends the caller's screen, and navigates if it is in view. A slow answer can finish a screen that
 * another has covered. It then only closes itself: the user stays where they are, and back does
 * not lead to a form that was already sent.
 */
function useLeave(): (navigate: () => void) => void {
  const screen = use(NavigationContext);
  const key = useRouteKey();

  return useCallback(
    (navigate) => {
      if (screen?.isFocused() === false) return dropVisits(key);
      // A second press can land before the first has been drawn, and must not close a further screen.
      if (endVisit(key)) navigate();
    },
    [screen, key],
  );
}

/** The one back action: to the screen the user saw before, or to `fallback` when there is none. */
export function useTornarEnrere(fallback: string = routes.home): () => void {
  const navigation = useNavigationContainerRef();
  const leave = useLeave();

  return useCallback(() => {
    leave(() => {
      const previous = previousVisit();
      if (previous) uncover(previous);
      const stack = poppableStack(navigation.getRootState());

      if (!previous) {
        if (stack) navigation.dispatch(popFocused(stack));
        else if (router.canGoBack()) router.back();
        else router.replace(fallback);
        return;
      }
      const isBeneath = mateixaRuta(rutaDeSotaDeLaPila(stack, rutaActual()), previous.path);
      // Beneath may also lie the child's file that holds it, with another tab in view.
      if (stack && (isBeneath || previous.keys.includes(keyBeneath(stack)))) {
        navigation.dispatch(popFocused(stack));
      }
      if (!isBeneath) router.replace(previous.link);
    });
  }, [navigation, leave, fallback]);
}

/** Replaces the screen in view for good: it closes, and back from `link` does not return to it. */
export function useHandOver(): (link: string) => void {
  const leave = useLeave();
  return (link) => leave(() => router.replace(link));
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
