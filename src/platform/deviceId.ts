import { getAndroidId } from 'expo-application';

/** The same on every start, and after the app is reinstalled. */
export async function getDeviceId(): Promise<string> {
  return getAndroidId();
}
