import { BackHandler } from 'react-native';

/** Takes the system's back over from the router; an open modal still comes first. Returns the way to stop. */
export function onHardwareBack(handler: () => void): () => void {
  let subscription: { remove: () => void } | undefined;
  // The newest listener is asked first, and the router adds its own once its children have mounted.
  const timer = setTimeout(() => {
    subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      handler();
      return true;
    });
  }, 0);

  return () => {
    clearTimeout(timer);
    subscription?.remove();
  };
}

export function leaveApp(): void {
  BackHandler.exitApp();
}
