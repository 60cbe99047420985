import { createDemoServer } from '../demo-server/server';
import { DEMO_API_URL } from '../scripts/expo';
import { ROUTE_TABLE, type RouteRow } from '../test/sweep/routeTable';
import { routeUrl } from '../test/sweep/routeUrl';
import { TEST_NOW } from '../test/testNow';
import type { Figure } from './figure';
import type { Lab } from './lab';

const AT_ONCE = 4;
/** A screen has finished opening once it has shown its data for this long. */
const SETTLE_MS = 1000;

const API_ORIGIN = new URL(DEMO_API_URL).origin;

// What each row shows is true of the tests' day.
const server = createDemoServer({ now: () => TEST_NOW });

function repeatsOf(lab: Lab, row: RouteRow): Promise<string[]> {
  return lab.visit({ as: row.as, server }, async (page) => {
    await page.clock.setSystemTime(TEST_NOW);
    const sent: string[] = [];
    page.on('request', (request) => {
      if (!request.url().startsWith(API_ORIGIN)) return;
      const address = request.url().slice(API_ORIGIN.length);
      sent.push(`${request.method()} ${address} ${request.postData() ?? ''}`.trim());
    });
    await page.goto(routeUrl(row));
    const shown = page.getByTestId(row.shows).or(page.getByText(row.shows));
    await shown.first().waitFor({ state: 'attached' });
    await page.waitForTimeout(SETTLE_MS);
    return sent
      .filter((request, index) => sent.indexOf(request) < index)
      .map((request) => `${row.file} as ${row.as ?? 'a visitor'}: ${request}`);
  });
}

export async function repeatedRequests(lab: Lab): Promise<Figure> {
  const repeats: string[] = [];
  // The workers share one iterator, so each row goes to whichever is free.
  const rows = ROUTE_TABLE.values();
  const workers = Array.from({ length: AT_ONCE }, async () => {
    for (const row of rows) repeats.push(...(await repeatsOf(lab, row)));
  });
  await Promise.all(workers);
  return {
    name: 'Identical requests sent twice as a screen opens',
    value: repeats.length,
    target: 0,
    unit: 'requests',
    details: [`over ${ROUTE_TABLE.length} screens`, ...repeats.toSorted()],
  };
}
