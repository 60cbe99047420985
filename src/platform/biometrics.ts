import * as LocalAuthentication from 'expo-local-authentication';

/** True when the device has a sensor and the user has enrolled on it. */
export async function hasBiometrics(): Promise<boolean> {
  return (
    (await LocalAuthentication.hasHardwareAsync()) && (await LocalAuthentication.isEnrolledAsync())
  );
}

/** False when the user is refused or cancels. */
export async function promptBiometrics(promptMessage: string): Promise<boolean> {
  return (await LocalAuthentication.authenticateAsync({ promptMessage })).success;
}
