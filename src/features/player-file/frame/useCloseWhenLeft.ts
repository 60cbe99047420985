import { useNavigation, usePathname } from 'expo-router';
import { useEffect } from 'react';

import { hasPageInside } from '@/shell/routeHistory';
import { routes } from '@/shell/routes';

/**
 * Going back to another tab pops nothing, so the file would stay mounted and reopen as it was left:
 * an old record, a half-filled form. It is closed as soon as no back step can lead to it.
 */
export function useCloseWhenLeft(): void {
  const navigation = useNavigation<{
    getParent: () => { isFocused: () => boolean } | undefined;
    popTo: (routeName: string) => void;
  }>();
  const path = usePathname();

  useEffect(() => {
    // The history learns of the new path only after this effect.
    const timer = setTimeout(() => {
      if (navigation.getParent()?.isFocused() || hasPageInside(routes.players.list)) return;
      navigation.popTo('index');
    });
    return () => clearTimeout(timer);
  }, [navigation, path]);
}
