import Constants from 'expo-constants';

// The bundler replaces each `process.env.EXPO_PUBLIC_…` by its value, so they are written out whole.
export const buildSettings = {
  apiBaseUrl: process.env.EXPO_PUBLIC_API_URL || 'http://localhost:4010/api/v1',
  /** The academy's public site; video providers see it as the page that embeds their player. */
  webOrigin: process.env.EXPO_PUBLIC_WEB_ORIGIN || 'https://example.com',
  sentryDsn: process.env.EXPO_PUBLIC_SENTRY_DSN || undefined,
  appVersion: Constants.expoConfig?.version ?? '',
  projectId: Constants.expoConfig?.extra?.eas?.projectId as string | undefined,
};
