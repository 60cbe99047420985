export type Schemas = typeof import('../records/schemas');

const LONGEST_WAIT_MS = 2000;

/** Android has all its code at hand: only running it is put off, until the answer has been drawn. */
export async function loadSchemas(): Promise<Schemas> {
  // In development, and so in the tests, a fault in an answer shows as soon as it has come.
  if (!__DEV__) {
    await new Promise((resolve) => requestIdleCallback(resolve, { timeout: LONGEST_WAIT_MS }));
  }
  return require('../records/schemas');
}
