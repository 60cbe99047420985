import type { DemoAccount } from '../demo-server/accounts';
import { addDays } from '../demo-server/core/clock';
import { createDemoServer, type DemoServer } from '../demo-server/server';
import type { Figure } from './figure';
import type { Lab } from './lab';
import { compare } from './samples';
import { openScreen, type Screen } from './screens';

const MANY = 1000;
const FEW = 20;

type List = Screen & {
  as: DemoAccount;
  /** The endpoint that fills it. */
  endpoint: string;
  /** Spreads the records over the sections of a list that has them. */
  vary?: (index: number, today: string) => object;
};

/** Lists that arrive whole. A paged one never holds more than its first page when it opens. */
const LISTS: List[] = [
  { path: '/coach/jugadors', shows: 'coach-player-', as: 'coach', endpoint: '/players' },
  {
    path: '/admin/schedules-global',
    shows: 'schedule-row-',
    as: 'admin',
    endpoint: '/admin/schedules',
  },
  {
    path: '/compte/pagaments',
    shows: 'payment-row-',
    as: 'family',
    endpoint: '/payments',
    vary: (index, today) => ({ paid_at: `${addDays(today, -index * 3)}T10:00:00Z` }),
  },
  {
    path: '/sessions',
    shows: 'session-row-',
    as: 'admin',
    endpoint: '/sessions',
    vary: overAMonth,
  },
  { path: '/coach', shows: 'coach-session-', as: 'coach', endpoint: '/sessions', vary: overAMonth },
];

function overAMonth(index: number, today: string) {
  return { session_date: addDays(today, index % 30) };
}

/** A demo back end whose answer for the list holds `count` records, copied from its own. */
function serverWith(count: number, { endpoint, vary }: List): DemoServer {
  const server = createDemoServer();
  const today = server.db.clock.today();

  async function fetch(request: Request) {
    const response = await server.fetch(request);
    if (request.method !== 'GET' || !isForList(request.url, endpoint)) return response;
    const body: { data: object[] } = await response.json();
    const data = Array.from({ length: count }, (_, index) => ({
      ...body.data[index % body.data.length],
      id: index + 1,
      ...vary?.(index, today),
    }));
    return Response.json({ ...body, data }, { headers: response.headers });
  }
  return { ...server, fetch };
}

function isForList(url: string, endpoint: string) {
  return new URL(url).pathname === `/api/v1${endpoint}`;
}

/** From the first byte of the list's answer to the paint of its first rows, without the start-up. */
function firstRows(lab: Lab, list: List, count: number) {
  const server = serverWith(count, list);
  return () =>
    lab.visit({ as: list.as, slow: true, server }, async (page) => {
      const [answer, paintedAt] = await Promise.all([
        page.waitForResponse((response) => isForList(response.url(), list.endpoint)),
        openScreen(page, list),
      ]);
      const { startTime, responseStart } = answer.request().timing();
      const pageStart = await page.evaluate(() => performance.timeOrigin);
      return pageStart + paintedAt - (startTime + responseStart);
    });
}

export async function longLists(lab: Lab): Promise<Figure> {
  const ratios: number[] = [];
  const details: string[] = [];
  for (const list of LISTS) {
    const { ratio, text } = await compare(firstRows(lab, list, MANY), firstRows(lab, list, FEW));
    ratios.push(ratio);
    details.push(`${list.path}: ${ratio.toFixed(2)} times, ${text}`);
  }
  return {
    name: `First rows of ${MANY} records against ${FEW}, the worst list`,
    value: Math.max(...ratios),
    target: 1.5,
    unit: 'times',
    details,
  };
}
