import { AppState } from 'react-native';

/** Tells the listener whether the app is in the foreground, at each change. Returns the way to stop. */
export function onAppStateChange(listener: (isActive: boolean) => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => listener(state === 'active'));
  return () => subscription.remove();
}

/** Android opens nothing for an app in the background, and reports no failure. */
export async function untilForeground(): Promise<void> {
  if (AppState.currentState !== 'background') return;
  await new Promise<void>((resolve) => {
    const stop = onForeground(() => {
      stop();
      resolve();
    });
  });
}

export function onForeground(listener: () => void): () => void {
  return onAppStateChange((isActive) => {
    if (isActive) listener();
  });
}
