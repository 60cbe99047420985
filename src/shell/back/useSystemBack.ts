import { router, usePathname, useSegments } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { leaveApp, onHardwareBack } from '@/platform/hardwareBack';
import { useAuthStore } from '@/store/auth.store';
import { currentBackAction } from '@/ui';

import { routes } from '../routes';
import { barTabKeys } from '../tabs/navTabs';
import { useTornarEnrere } from './useTornarEnrere';

/**
 * The system's back does what the screen's own back control does. Without one, it leaves the app
 * from the home and the landing, goes home from the first screen of any other tab of the bar, and
 * elsewhere retraces the history.
 */
export function useSystemBack(): void {
  const path = usePathname();
  const [group] = useSegments();
  const goBack = useTornarEnrere(routes.root);

  const onPress = useEffectEvent(() => {
    const control = currentBackAction();
    const barTabs = barTabKeys(useAuthStore.getState().user?.tavmir_roles);

    if (control) control();
    else if (path === routes.root) leaveApp();
    else if (group === '(app)' && barTabs.includes(path.slice(1))) router.replace(routes.home);
    else goBack();
  });

  useEffect(() => onHardwareBack(() => onPress()), []);
}
