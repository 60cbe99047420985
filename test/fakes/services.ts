/*
 * Replaces the storage, notification, biometric, locale, network and update modules with thin
 * views of `device` and `events`. Settings are read when a function or getter runs, so a test may
 * change them after the app has loaded. Calls that matter to a test leave their trace on `device`,
 * and listeners join the sets that its methods emit to.
 */
import { device, events, launchResponse } from './device';

export const secureStore = {
  // A key never stored gives `null`, not the map's `undefined`.
  getItemAsync: async (key: string) => device.secureStorage.get(key) ?? null,
  setItemAsync: async (key: string, value: string) => void device.secureStorage.set(key, value),
  deleteItemAsync: async (key: string) => void device.secureStorage.delete(key),
};

export const notifications = {
  AndroidImportance: { MAX: 'max' },
  setNotificationHandler: () => {},
  setNotificationChannelAsync: async (id: string, settings: object) =>
    void device.notificationChannels.push({ id, ...settings }),
  // Stays undetermined even after a grant; the user's answer comes only from
  // `requestPermissionsAsync`.
  getPermissionsAsync: async () => ({ status: 'undetermined' }),
  requestPermissionsAsync: async () => ({ status: device.permissions.notifications }),
  getExpoPushTokenAsync: async () => ({ data: 'ExponentPushToken[test]' }),
  getLastNotificationResponse: launchResponse,
  addNotificationResponseReceivedListener: events.notificationTapped.listen,
  addNotificationReceivedListener: events.notificationReceived.listen,
};

export const application = { getAndroidId: () => 'test-device' };

export const localAuthentication = {
  hasHardwareAsync: async () => device.biometrics.hardware,
  isEnrolledAsync: async () => device.biometrics.enrolled,
  async authenticateAsync({ promptMessage }: { promptMessage: string }) {
    // Recorded before the answer, so refused prompts are listed too.
    device.biometricPrompts.push(promptMessage);
    return { success: device.biometrics.accepts };
  },
};

export const localization = { getLocales: () => device.locales };

export const network = { addNetworkStateListener: events.network.listen };

export const updates = {
  __esModule: true,
  isEnabled: true,
  // A getter, because `resetDevice` swaps the whole `updates` object; a plain value would stay as
  // it was when this module loaded.
  get channel() {
    return device.updates.channel;
  },
  get isEmbeddedLaunch() {
    return device.updates.isEmbeddedLaunch;
  },
};
