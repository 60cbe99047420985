import { device } from './fakes';
import type { App } from './startApp';

/**
 * Presses a button of the hosted page that the app opened last, and follows its link back into the
 * app. A payment reaches the back end `CONFIRMATION_DELAY_MS` later.
 */
export async function finishHostedPage(app: App, outcome: 'pay' | 'fail' | 'cancel') {
  const url = device.openedUrls.at(-1);
  if (!url) throw new Error('The app has opened no page.');
  const request = new Request(url, { method: 'POST', body: JSON.stringify({ outcome }) });
  const link = (await app.server.fetch(request)).headers.get('Location');
  if (link) await app.openLink(link);
}
