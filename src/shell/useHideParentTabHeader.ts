import { useFocusEffect, useNavigation } from 'expo-router';
import { useCallback } from 'react';

/** For a screen that draws its own header inside a tab: hides the tab's header while it is focused. */
export function useHideParentTabHeader(): void {
  const navigation = useNavigation();

  useFocusEffect(
    useCallback(() => {
      const parent = navigation.getParent();
      parent?.setOptions({ headerShown: false });
      return () => parent?.setOptions({ headerShown: true });
    }, [navigation]),
  );
}
