/*
 * Registers this device for pushes: it sets up the channel, asks for permission, then posts the
 * push token with the device id. Without a push service, or when permission is refused, it stops
 * early and sends nothing.
 */
import { useEffect } from 'react';

import { authApi } from '@/api-client';
import { getDeviceId } from '@/platform/deviceId';
import { pushService } from '@/platform/push';
import { T } from '@/ui';

const CHANNEL = {
  id: 'default',
  name: 'default',
  vibrationPattern: [0, 250, 250, 250],
  lightColor: T.teal,
};

async function registerDevice(): Promise<void> {
  const push = pushService();
  if (!push) return;

  push.showInForeground();
  // The channel comes before the permission request because Android 13 and later may not show the
  // prompt until a channel exists.
  await push.setChannel(CHANNEL);
  if (!(await push.ensurePermission())) return;

  const expoToken = await push.getToken();
  const deviceId = await getDeviceId();
  await authApi.registerPushToken({ expoToken, deviceId, platform: 'android' });
}

/** Registers the device once per mount. The app works without pushes, so a failure is silent. */
export function usePushNotifications(): void {
  useEffect(() => {
    registerDevice().catch(() => {});
  }, []);
}
