import { exportApp } from '../scripts/expo';

export const ANDROID_BUILD = 'dist/bench/android';
export const BROWSER_BUILD = 'dist/bench/web';

/** The browser's source maps tell which module a piece of code came from. */
export async function buildBoth() {
  await exportApp('android', ANDROID_BUILD);
  await exportApp('web', BROWSER_BUILD, ['--source-maps']);
}
