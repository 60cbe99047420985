import { act } from '@testing-library/react-native';
import { router } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import type { ReactElement } from 'react';

import { useAuthStore } from '@/store/auth.store';

import type { DemoAccount } from '../demo-server/accounts';
import { type BackEnd, startBackEnd } from './backEnd';
import { device } from './fakes';
import { deliverLink } from './incomingLinks';
import { resetApp } from './resetApp';
import { TEST_NOW } from './testNow';
import { createUser } from './user';

type StartOptions = {
  /** Who is signed in; without it, a visitor. */
  as?: DemoAccount;
  now?: Date;
  dayOffset?: number;
  /** Changes the back end's data or answers before the app's first request. */
  prepare?: (backEnd: BackEnd) => void;
  /** Stand-ins by route file, for a test about navigation and not about those screens. */
  screens?: Record<string, () => ReactElement>;
};

export type App = Awaited<ReturnType<typeof startApp>>;

let running: BackEnd | undefined;

afterEach(() => {
  const unknownRoutes = running?.unknownRoutes ?? [];
  running = undefined;
  if (unknownRoutes.length > 0) {
    throw new Error(`The demo back end does not know: ${[...new Set(unknownRoutes)].join(', ')}`);
  }
});

/** Starts the real app (routes, client and cache) at `path`, against a fresh demo back end. */
export async function startApp(path: string, options: StartOptions = {}) {
  const { as, now = TEST_NOW, dayOffset, prepare, screens = {} } = options;
  jest.useFakeTimers({ now });
  const backEnd = startBackEnd({ dayOffset });
  running = backEnd;
  await resetApp();
  prepare?.(backEnd);
  if (as) useAuthStore.getState().setAuth(backEnd.server.signIn(as));

  const view = await renderRouter(
    { appDir: './src/app', overrides: screens },
    { initialUrl: path },
  );
  const user = createUser(() => (backEnd.isWorking() ? Symbol('working') : backEnd.log.length));
  await user.settle();

  async function navigate(action: () => void) {
    await act(async () => action());
    await user.settle();
  }

  return {
    ...backEnd,
    ...user,
    /** The current path, without groups, and its parameters. */
    path: () => view.getPathname(),
    params: () => view.getSearchParams(),
    segments: () => view.getSegments(),
    go: (href: string) => navigate(() => router.push(href)),
    openLink: (url: string) => navigate(() => deliverLink(url)),
    /** Presses the system's back button. */
    async goBack() {
      await device.pressBack();
      await user.settle();
    },
    /** Puts the app in the background, by default for long enough to load anew what it shows. */
    async comeBackLater(ms = 60_000) {
      await device.setAppState('background');
      await user.wait(ms);
      await device.setAppState('active');
      await user.settle();
    },
    async isAt(expected: string) {
      await user.eventually(() => view.getPathname() === expected);
      expect(view.getPathname()).toBe(expected);
    },
  };
}
