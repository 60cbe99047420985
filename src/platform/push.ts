import Constants, { ExecutionEnvironment } from 'expo-constants';
import type * as Notifications from 'expo-notifications';

import { buildSettings } from './buildSettings';
import { secureStorage } from './secureStorage';

/** The `data` member of a notification, as the server wrote it. */
type PushData = Record<string, unknown> | undefined;

type PushChannel = { id: string; name: string; vibrationPattern: number[]; lightColor: string };
type Unsubscribe = () => void;

export type PushService = {
  /** Notifications that arrive while the app is open are shown, listed and heard like any other. */
  showInForeground: () => void;
  /** Creates or updates a channel of the highest importance. */
  setChannel: (channel: PushChannel) => Promise<void>;
  /** Asks the user only when the permission is not granted yet. */
  ensurePermission: () => Promise<boolean>;
  getToken: () => Promise<string>;
  /** Reports each tap once, starting with the one that opened the app. */
  onTapped: (listener: (data: PushData) => void) => Unsubscribe;
  onReceived: (listener: (data: PushData) => void) => Unsubscribe;
};

/** The library keeps offering the last tap, which must not reopen its screen at a later sign-in. */
const reportedTaps = new Set<string>();
const LAUNCH_TAP_KEY = 'tavmir-launch-tap';

function createService(library: typeof Notifications): PushService {
  return {
    showInForeground() {
      library.setNotificationHandler({
        handleNotification: async () => ({
          shouldShowBanner: true,
          shouldShowList: true,
          shouldPlaySound: true,
          shouldSetBadge: true,
        }),
      });
    },
    async setChannel({ id, ...settings }) {
      await library.setNotificationChannelAsync(id, {
        ...settings,
        importance: library.AndroidImportance.MAX,
      });
    },
    async ensurePermission() {
      if ((await library.getPermissionsAsync()).status === 'granted') return true;
      return (await library.requestPermissionsAsync()).status === 'granted';
    },
    async getToken() {
      const { projectId } = buildSettings;
      return (await library.getExpoPushTokenAsync(projectId ? { projectId } : undefined)).data;
    },
    onTapped(listener) {
      function report(response: Notifications.NotificationResponse | null) {
        const request = response?.notification.request;
        if (!request || reportedTaps.has(request.identifier)) return;
        reportedTaps.add(request.identifier);
        listener(request.content.data);
      }

      let isListening = true;
      /**
       * Having ended the app to free memory, Android starts it again with the tap that first opened
       * it, be it days later and from the list of recent apps.
       */
      async function reportLaunch() {
        const launch = library.getLastNotificationResponse();
        const tap = launch?.notification.request.identifier;
        if (!tap || reportedTaps.has(tap)) return;

        const lastTap = await secureStorage.getItem(LAUNCH_TAP_KEY).catch(() => null);
        if (!isListening || lastTap === tap) return;
        report(launch);
        await secureStorage.setItem(LAUNCH_TAP_KEY, tap).catch(() => {});
      }

      void reportLaunch();
      const subscription = library.addNotificationResponseReceivedListener(report);
      return () => {
        isListening = false;
        subscription.remove();
      };
    },
    onReceived(listener) {
      const subscription = library.addNotificationReceivedListener((notification) =>
        listener(notification.request.content.data),
      );
      return () => subscription.remove();
    },
  };
}

/** The push service, or null where there is none. */
export function pushService(): PushService | null {
  // Expo Go has no remote notifications, and merely loading the library there raises an error.
  if (Constants.executionEnvironment === ExecutionEnvironment.StoreClient) return null;
  try {
    return createService(require('expo-notifications'));
  } catch {
    return null;
  }
}
