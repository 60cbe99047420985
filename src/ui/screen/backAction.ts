import { NavigationContext } from 'expo-router/react-navigation';
import { use, useEffect, useEffectEvent } from 'react';

type BackAction = { isInView: () => boolean; run: () => void };

/** Oldest first. Screens stay mounted under the one in view, and so do their actions. */
const actions: BackAction[] = [];

/**
 * Makes the system's back do what a back control on screen does. The control that appeared last
 * comes first, so a step inside a screen is undone before the screen is left.
 */
export function useBackAction(onBack: (() => void) | undefined): void {
  const navigation = use(NavigationContext);
  const run = useEffectEvent(() => onBack?.());
  const isOffered = onBack !== undefined;

  useEffect(() => {
    if (!isOffered) return;
    const action = { isInView: () => navigation?.isFocused() ?? false, run: () => run() };
    actions.push(action);
    return () => void actions.splice(actions.indexOf(action), 1);
  }, [isOffered, navigation]);
}

/** The action of the screen in view, if it has one. */
export function currentBackAction(): (() => void) | undefined {
  return actions.findLast(({ isInView }) => isInView())?.run;
}
