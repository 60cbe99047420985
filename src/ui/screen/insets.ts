import { BottomTabBarHeightContext } from 'expo-router/js-tabs';
import { HeaderHeightContext } from 'expo-router/react-navigation';
import { use } from 'react';
import { SafeAreaInsetsContext, type EdgeInsets } from 'react-native-safe-area-context';

import { space } from '../theme/metrics';

const NO_INSETS: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/** The safe-area insets; none outside their provider, where the error page may have to draw. */
export function useInsets(): EdgeInsets {
  return use(SafeAreaInsetsContext) ?? NO_INSETS;
}

/** The space above a screen's first row: a navigator's header already clears the status bar. */
export function useTopPadding(): number {
  const navigatorHeaderHeight = use(HeaderHeightContext) ?? 0;
  const { top } = useInsets();
  return navigatorHeaderHeight > 0 ? space.md : Math.max(top, space.md) + space.sm;
}

/** The space under a screen: a tab bar already clears the system's navigation bar. */
export function useBottomInset(): number {
  const tabBarHeight = use(BottomTabBarHeightContext) ?? 0;
  const { bottom } = useInsets();
  return tabBarHeight > 0 ? 0 : bottom;
}
