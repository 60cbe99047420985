import { addNetworkStateListener } from 'expo-network';

/** Tells the listener when the connection is lost or comes back. Returns the way to stop. */
export function onConnectionChange(listener: (isOnline: boolean) => void): () => void {
  const subscription = addNetworkStateListener(({ isConnected }) =>
    listener(isConnected !== false),
  );
  return () => subscription.remove();
}
