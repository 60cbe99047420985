import { usePathname, useSegments } from 'expo-router';
import { useState } from 'react';

import { useAuthStore } from '@/store/auth.store';

import { routes } from '../routes';
import { useNotificationListeners } from './useNotificationListeners';

/** Notifications open their screens for a signed-in user, whichever route group is in view. */
export function NotificationListeners() {
  return useAuthStore((state) => state.isHydrated && state.user !== null) ? <OnceArrived /> : null;
}

/** Starting up and signing in end by replacing the route, which would close what a tap opened. */
function OnceArrived() {
  const [group] = useSegments();
  const isAtRoot = usePathname() === routes.root;
  const isOnTheWay = group === '(auth)' || (isAtRoot && group !== '(app)');
  const [hasArrived, setArrived] = useState(false);

  if (!hasArrived && !isOnTheWay) setArrived(true);
  return hasArrived ? <Listeners /> : null;
}

function Listeners() {
  useNotificationListeners();
  return null;
}
