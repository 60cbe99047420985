import { AppState, BackHandler, Dimensions, Linking, Share } from 'react-native';

import { device, events } from './device';

/** The user changes the system's text size or, with its display size, the window's width. */
export function setWindow(changes: { fontScale?: number; width?: number }) {
  Dimensions.set({ window: { ...Dimensions.get('window'), ...changes } });
}

/** Plain assignments, so that a test's `jest.restoreAllMocks` leaves them in place. */
export function connectReactNative() {
  // The preset's phone has its text at twice the size.
  setWindow({ fontScale: 1 });
  Object.defineProperty(AppState, 'currentState', { get: () => device.appState });
  Object.assign(AppState, {
    addEventListener: (type: string, listener: (state: string) => void) =>
      events.appState.listen((state) => type === 'change' && listener(state)),
  });
  Object.assign(BackHandler, {
    addEventListener: (_type: string, handler: () => boolean) => events.back.listen(handler),
    exitApp: () => void (device.hasLeftApp = true),
  });
  Object.assign(Linking, {
    async openURL(url: string) {
      if (!device.opensUrls) throw new Error(`No app opens ${url}`);
      // Android ignores an app in the background, and reports no failure.
      if (device.appState === 'active') device.openedUrls.push(url);
    },
  });
  Object.assign(Share, {
    share: async ({ message }: { message: string }) => void device.sharedTexts.push(message),
  });
}
