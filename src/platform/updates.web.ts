/*
 * Reports the browser's bundle as built in, with no update channel.
 */
import type * as Android from './updates';

export const updateInfo: typeof Android.updateInfo = () => ({ channel: null, isEmbedded: true });
