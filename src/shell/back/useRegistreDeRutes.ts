import { useNavigationContainerRef, usePathname, useRootNavigationState } from 'expo-router';
import { useEffectEvent, useLayoutEffect } from 'react';

import { useAuthStore } from '@/store/auth.store';

import { chooseChild, selectChild } from '../family/screenChild';
import { barTabKeys } from '../tabs/navTabs';
import { reachableKeys, registraRuta, useHistory, type Visit } from './routeHistory';
import { childInPath, isPlayerFile } from './routePaths';
import { keepOnly, screenInView } from './screenTree';

/**
 * Records every screen shown, and closes those that nothing leads back to. The router closes a
 * screen only when its own stack pops it: left for another tab or route group, it would go on
 * loading out of sight, and open next time as it was left.
 */
export function useRegistreDeRutes(): void {
  const navigation = useNavigationContainerRef();
  const state = useRootNavigationState();
  const path = usePathname();
  const screen = screenInView(state, path);

  const record = useEffectEvent(() => {
    const { visits: earlier, exit } = useHistory.getState();
    registraRuta(path, screen);
    const { visits } = useHistory.getState();
    const fileId = isPlayerFile(path) ? childInPath(path) : null;
    const isOfChild = (visit?: Visit) => childInPath(visit?.path ?? '') === fileId;
    // Opening a file is a choice, unless a notification or a form that was sent has led there.
    const left = earlier.at(-1);
    const goesOn = isOfChild(left) && (exit !== null || isPlayerFile(left?.path ?? ''));
    const wasTaken = visits.findLast((visit) => !isOfChild(visit))?.isInterrupted;
    if (fileId !== null && !goesOn && !wasTaken) chooseChild(fileId);
    else selectChild(visits.at(-1)?.childId);
  });
  const closeScreensLeft = useEffectEvent(() => {
    const barTabs = barTabKeys(useAuthStore.getState().user?.tavmir_roles);
    // The officials' list leads to matches, which are in the administrators' tab.
    if (barTabs.includes('taula')) barTabs.push('admin');
    const keys = new Set([...screen.keys, ...reachableKeys(barTabs)]);
    const payload = keepOnly(state, { keys, barTabs });
    // Not queued: by its turn, this tree would undo the navigations queued before it.
    if (payload && payload !== state) {
      navigation.dispatchSync({ type: 'RESET', payload, target: state.key });
    }
  });

  // The history lives as long as the root layout that mounts this.
  useLayoutEffect(() => {
    useHistory.setState(useHistory.getInitialState());
    return useHistory.subscribe(() => closeScreensLeft());
  }, []);

  // Ahead of the screens' own effects, so that one that redirects finds its entry.
  const screenKey = screen.keys.at(-1);
  useLayoutEffect(() => record(), [screen.link, screenKey]);
}
