import { router, useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

import { reiniciaHistorialA } from '@/shell/back';
import { routes } from '@/shell/routes';

/**
 * Leaves the form for the screen that follows it. The user may have opened a page over a slow form,
 * and then leaves it on coming back.
 */
export function useNextScreen(): (route: string) => void {
  const [next, setNext] = useState<string | null>(null);

  useFocusEffect(
    useCallback(() => {
      if (next === null) return;
      // Going back from the wizard must lead home, not to the form.
      reiniciaHistorialA(routes.home);
      router.replace(next);
    }, [next]),
  );
  return setNext;
}
