import type { Schemas } from './loadSchemas';

const LONGEST_WAIT_MS = 2000;

/** Safari has no idle callback. */
function whenIdle(): Promise<unknown> {
  return new Promise((resolve) => {
    if (typeof requestIdleCallback === 'undefined') setTimeout(resolve);
    else requestIdleCallback(resolve, { timeout: LONGEST_WAIT_MS });
  });
}

/** Waits for a quiet moment, so that an answer is drawn before it is checked. */
export async function loadSchemas(): Promise<Schemas> {
  // The dev server's runtime reports a lazy module's first, expected miss as a fatal error.
  if (__DEV__) return require('../records/schemas');
  await whenIdle();
  return import('../records/schemas');
}
