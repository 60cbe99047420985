import { router, useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { endVisit } from './routeHistory';
import { useRouteKey } from './screenTree';

/**
 * Sends the user on to `href` once in view. Unlike the router's own, it drops its entry from the
 * history: back would land on it, and be sent forward again.
 */
export function Redirect({ href }: { href: string }): null {
  const key = useRouteKey();

  // Not `useHandOver`: a screen that is just coming back into view still looks covered to it.
  useFocusEffect(
    useCallback(() => {
      endVisit(key);
      router.replace(href);
    }, [key, href]),
  );
  return null;
}
