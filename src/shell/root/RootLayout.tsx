/*
 * Builds the frame around all screens: it configures images and crash reports when the module
 * loads, then creates the query client, starts the session and player persistence, and feeds the
 * app's focus and connection state to the query library. The routes are drawn once the fonts are
 * ready or have taken too long.
 */
import { focusManager, onlineManager, QueryClientProvider } from '@tanstack/react-query';
import { DarkTheme, type Theme, ThemeProvider } from 'expo-router';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useState } from 'react';
import { LogBox } from 'react-native';

import { getAuthToken, getMediaUrl } from '@/api-client';
import { onAppStateChange } from '@/platform/appState';
import { onConnectionChange } from '@/platform/network';
import { persistSession, useAuthStore } from '@/store/auth.store';
import { persistSelectedPlayer } from '@/store/player.store';
import { AppDialogHost, configureAuthImage, TextScaleProvider, theme } from '@/ui';

import { useRegistreDeRutes } from '../back/useRegistreDeRutes';
import { clearCachesWhenSessionEnds } from '../endSession';
import { NotificationListeners } from '../push/NotificationListeners';
import { SHELL_BACKGROUND } from '../shellBackground';
import { ConnectivityOverlay } from './ConnectivityOverlay';
import { ErrorBoundary } from './ErrorBoundary';
import { ForcedDateFrame } from './ForcedDateFrame';
import { connectCrashReporter, creaQueryClientAmbTelemetria } from './reporters';
import { RouteGroups } from './RouteGroups';
import { Splash } from './Splash';
import { useFontsReady } from './useFontsReady';

const NAVIGATION_THEME: Theme = {
  ...DarkTheme,
  colors: {
    ...DarkTheme.colors,
    primary: theme.blue,
    background: SHELL_BACKGROUND,
    card: SHELL_BACKGROUND,
  },
};

LogBox.ignoreLogs(["Can't perform a React state update on a component that hasn't mounted yet"]);
// Runs at module level so that the token and address lookups are in place before any image is
// drawn.
configureAuthImage({
  getToken: getAuthToken,
  resolveUrl: getMediaUrl,
  onTokenChange: useAuthStore.subscribe,
});
connectCrashReporter();

export function RootLayout() {
  useRegistreDeRutes();
  // The function is passed, not called, so React runs it for the first draw and keeps that one
  // client. A client made on each draw would lose the cache.
  const [queryClient] = useState(creaQueryClientAmbTelemetria);
  const areFontsReady = useFontsReady();

  useEffect(() => persistSession(), []);
  useEffect(() => persistSelectedPlayer(), []);
  useEffect(() => clearCachesWhenSessionEnds(queryClient), [queryClient]);
  useEffect(() => {
    // The last window left the focus lost, and a new one is active before anybody listens.
    focusManager.setFocused(undefined);
    return onAppStateChange((isActive) => focusManager.setFocused(isActive));
  }, []);
  // Coming back online makes the library load the active queries again.
  useEffect(() => onConnectionChange((isOnline) => onlineManager.setOnline(isOnline)), []);

  // This return must stay below the hooks, whose order may not change between draws. The effects
  // above therefore run while the splash is still showing.
  if (!areFontsReady) return <Splash />;

  // The boundary is outermost so that it also catches failures in the providers. The overlay and
  // the dialog host stand beside the routes and outlast any change of screen.
  return (
    <ErrorBoundary>
      <TextScaleProvider>
        <ThemeProvider value={NAVIGATION_THEME}>
          <QueryClientProvider client={queryClient}>
            <StatusBar style="light" />
            <ForcedDateFrame>
              <RouteGroups />
            </ForcedDateFrame>
            <NotificationListeners />
            <ConnectivityOverlay />
            <AppDialogHost />
          </QueryClientProvider>
        </ThemeProvider>
      </TextScaleProvider>
    </ErrorBoundary>
  );
}
