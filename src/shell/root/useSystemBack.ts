import { usePathname } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { leaveApp, onHardwareBack } from '@/platform/hardwareBack';
import { currentBackAction } from '@/ui';

import { routes } from '../routes';
import { useTornarEnrere } from '../useTornarEnrere';

/**
 * The system's back does what the screen's own back control does. Without one it retraces the
 * history, and leaves the app from the home and the landing. The router alone would go from any tab
 * to the first, reopen a route group at its first screen, and show the public site to someone who
 * has just signed in.
 */
export function useSystemBack(): void {
  const isAtStart = usePathname() === routes.root;
  const goBack = useTornarEnrere(routes.root);
  const onPress = useEffectEvent(() => {
    const action = currentBackAction() ?? (isAtStart ? leaveApp : goBack);
    action();
  });

  useEffect(() => onHardwareBack(() => onPress()), []);
}
