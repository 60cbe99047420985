import { focusManager, onlineManager, QueryClientProvider } from '@tanstack/react-query';
import { DarkTheme, Slot, ThemeProvider, type Theme } from 'expo-router';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useState } from 'react';
import { LogBox } from 'react-native';

import { getAuthToken, getMediaUrl } from '@/api-client';
import { onAppStateChange } from '@/platform/appState';
import { onConnectionChange } from '@/platform/network';
import { persistSession } from '@/store/auth.store';
import { persistSelectedPlayer } from '@/store/player.store';
import { AppDialogHost, configureAuthImage, theme } from '@/ui';

import { clearCachesWhenSessionEnds } from '../endSession';
import { useRegistreDeRutes } from '../routeHistory';
import { SHELL_BACKGROUND } from '../shellBackground';
import { ConnectivityOverlay } from './ConnectivityOverlay';
import { ErrorBoundary } from './ErrorBoundary';
import { ForcedDateFrame } from './ForcedDateFrame';
import { connectCrashReporter, creaQueryClientAmbTelemetria } from './reporters';
import { Splash } from './Splash';
import { useFontsReady } from './useFontsReady';
import { useSystemBack } from './useSystemBack';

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
configureAuthImage({ getToken: getAuthToken, resolveUrl: getMediaUrl });
connectCrashReporter();

export function RootLayout() {
  useRegistreDeRutes();
  const [queryClient] = useState(creaQueryClientAmbTelemetria);
  const areFontsReady = useFontsReady();

  useEffect(() => persistSession(), []);
  useEffect(() => persistSelectedPlayer(), []);
  useEffect(() => clearCachesWhenSessionEnds(queryClient), [queryClient]);
  useEffect(() => onAppStateChange((isActive) => focusManager.setFocused(isActive)), []);
  useEffect(() => onConnectionChange((isOnline) => onlineManager.setOnline(isOnline)), []);

  if (!areFontsReady) return <Splash />;

  return (
    <ErrorBoundary>
      <ThemeProvider value={NAVIGATION_THEME}>
        <QueryClientProvider client={queryClient}>
          <StatusBar style="light" />
          <ForcedDateFrame>
            <ActiveGroup />
          </ForcedDateFrame>
          <ConnectivityOverlay />
          <AppDialogHost />
        </QueryClientProvider>
      </ThemeProvider>
    </ErrorBoundary>
  );
}

/** One route group at a time: a stack could hold two signed-in areas, each with its sheets. */
function ActiveGroup() {
  useSystemBack();
  return <Slot />;
}
