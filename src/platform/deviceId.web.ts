/**
 * Always rejects, so a caller must cope without an identifier.
 */
export async function getDeviceId(): Promise<string> {
  throw new Error('A browser has no device identifier');
}
