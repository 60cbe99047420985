/*
 * Opens every screen of the route table and counts the requests to the back end that are sent more
 * than once while it opens. Four workers take rows from a shared iterator, and each visit records
 * what its page sends. Repeats that match a rule in `INTENDED` are listed with their reason but
 * kept out of the value, so any other repeat misses the target of none.
 */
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

/** The repeats that the product asks for: which request, on which screens, and why. */
const INTENDED = [
  {
    request: /^GET \/me$/,
    screens: '(app)/compte/',
    why: 'the role poll, the account and the card each keep their own copy',
  },
  {
    request: /^GET \/players\/\d+$/,
    screens: '(app)/jugadors/[id]/',
    why: "a player file's frame loads apart from its tabs",
  },
  {
    request: /^GET \/guardians\/me\/players$/,
    screens: '',
    why: "the start-up's load of the children, beside the list's or the consent gate's",
  },
  {
    request: /^GET \/sessions\?/,
    screens: '(app)/jugadors/[id]/sessions/index',
    why: 'the coming sessions reload whenever they are shown',
  },
  // These show only when an answer outruns the screen's focus, or on a slow machine.
  {
    request: /^GET \/club\/(membership|reservations|activities)$/,
    screens: '(app)/club/index',
    why: 'the club reloads whenever it is shown',
  },
  {
    request: /^GET \/players\/\d+\/(evaluations|observations)$/,
    screens: '(app)/jugadors/[id]/stats',
    why: 'the evaluations and comments reload whenever they are shown',
  },
  {
    request: /^GET \/(subscriptions|payments)$/,
    screens: '(app)/checkout-retorn',
    why: 'the return from a payment polls until it is confirmed',
  },
];

type Repeat = { file: string; request: string };

/**
 * The first rule that fits gives the reason. An empty `screens` fits every file, since every
 * string starts with the empty one.
 */
function reasonFor({ file, request }: Repeat): string | undefined {
  return INTENDED.find((rule) => file.startsWith(rule.screens) && rule.request.test(request))?.why;
}

// What each row shows is true of the tests' day.
const server = createDemoServer({ now: () => TEST_NOW });

function repeatsOf(lab: Lab, row: RouteRow): Promise<Repeat[]> {
  // The visits overlap, so all of them must name this one server: the lab answers from whichever
  // was named last.
  return lab.visit({ as: row.as, server }, async (page) => {
    // Sets the page's clock to the server's day before the app loads, so that both agree on what
    // today is.
    await page.clock.setSystemTime(TEST_NOW);
    const sent: string[] = [];
    // Listens before the page is opened, so that the requests of the start-up count too.
    page.on('request', (request) => {
      if (!request.url().startsWith(DEMO_API_URL)) return;
      const address = request.url().slice(DEMO_API_URL.length);
      // The body is part of the comparison: two posts to one address with different contents are
      // not a repeat.
      sent.push(`${request.method()} ${address} ${request.postData() ?? ''}`.trim());
    });
    await page.goto(routeUrl(row));
    const shown = page.getByTestId(row.shows).or(page.getByText(row.shows));
    // Attached is enough here, so a match that is in the page but not visible also counts as
    // shown.
    await shown.first().waitFor({ state: 'attached' });
    await page.waitForTimeout(SETTLE_MS);
    return sent
      .filter((request, index) => sent.indexOf(request) < index)
      .map((request) => ({ file: row.file, request }));
  });
}

export async function repeatedRequests(lab: Lab): Promise<Figure> {
  const repeats: Repeat[] = [];
  // The workers share one iterator, so each row goes to whichever is free.
  const rows = ROUTE_TABLE.values();
  const workers = Array.from({ length: AT_ONCE }, async () => {
    for (const row of rows) repeats.push(...(await repeatsOf(lab, row)));
  });
  await Promise.all(workers);

  const unintended = repeats.filter((repeat) => !reasonFor(repeat));
  return {
    name: 'Identical requests sent twice as a screen opens',
    value: unintended.length,
    target: 0,
    unit: 'requests',
    details: [
      `over ${ROUTE_TABLE.length} screens`,
      ...unintended.map(({ file, request }) => `${file}: ${request}`),
      ...INTENDED.map(
        ({ why }) =>
          `${repeats.filter((repeat) => reasonFor(repeat) === why).length} not counted: ${why}`,
      ),
    ],
  };
}
