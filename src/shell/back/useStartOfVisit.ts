import { useEffect, useEffectEvent, useRef } from 'react';

import { isInterrupted } from './routeHistory';
import { useRouteKey } from './screenTree';

/** Calls back each time the user opens the screen, and not when they return from a notification. */
export function useStartOfVisit(listener: () => void): void {
  const key = useRouteKey();
  const goesOn = useRef(false);
  const start = useEffectEvent(listener);

  // Effects run at each showing of a screen.
  useEffect(() => {
    if (!goesOn.current) start();
    return () => {
      goesOn.current = isInterrupted(key);
    };
  }, [key]);
}
