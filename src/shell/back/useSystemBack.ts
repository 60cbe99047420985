import { router, usePathname } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { leaveApp, onHardwareBack } from '@/platform/hardwareBack';
import { useAuthStore } from '@/store/auth.store';
import { currentBackAction } from '@/ui';

import { routes } from '../routes';
import { barTabKeys } from '../tabs/navTabs';
import { isAtStart } from './routeHistory';
import { useTornarEnrere } from './useTornarEnrere';

/**
 * The system's back does what the screen's own back control does. Without one, it leaves the app
 * from the home and the landing, and goes home from the first screen of any other tab of the bar.
 * Elsewhere, and where a notification has led, it retraces the history.
 */
export function useSystemBack(): void {
  const path = usePathname();
  const goBack = useTornarEnrere(routes.root);

  const onPress = useEffectEvent(() => {
    const control = currentBackAction();
    const barTabs = barTabKeys(useAuthStore.getState().user?.tavmir_roles);

    if (control) control();
    else if (!isAtStart(barTabs)) goBack();
    else if (path === routes.root) leaveApp();
    else router.replace(routes.home);
  });

  useEffect(() => onHardwareBack(() => onPress()), []);
}
