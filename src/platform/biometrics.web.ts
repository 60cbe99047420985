/**
 * Both calls resolve to false without asking the browser anything.
 */
export async function hasBiometrics(): Promise<boolean> {
  return false;
}

export async function promptBiometrics(): Promise<boolean> {
  return false;
}
