import { Stack } from 'expo-router';
import type { ComponentProps, ReactNode } from 'react';

import { SHELL_BACKGROUND } from './shellBackground';

type Props = {
  /** Titles by route name. No header shows them; they name the screen to the system. */
  titles?: Record<string, string>;
  /** Wraps each screen. */
  screenLayout?: ComponentProps<typeof Stack>['screenLayout'];
  /** The screens that are more than their route, as `Stack.Screen`. */
  children?: ReactNode;
};

/**
 * Export it from a `_layout` file as `unstable_settings`: a screen that a link opens directly
 * then has the folder's index beneath it.
 */
export const indexAnchor = { anchor: 'index' };

/** The stack of a route folder. It has no headers, since every screen draws its own. */
export function StackLayout({ titles, screenLayout, children }: Props) {
  return (
    <Stack
      // By default a screen only rests under two others.
      activityEnabled={1}
      screenLayout={screenLayout}
      screenOptions={({ route }) => ({
        headerShown: false,
        contentStyle: { backgroundColor: SHELL_BACKGROUND },
        title: titles?.[route.name],
      })}
    >
      {children}
    </Stack>
  );
}
