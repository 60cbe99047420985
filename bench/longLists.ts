import type { Page, Request as PageRequest } from '@playwright/test';

import { createDemoServer, type DemoServer } from '../demo-server/server';
import { DEMO_API_URL } from '../scripts/expo';
import type { Figure } from './figure';
import { EMPTY_PAGE, slowDown, type Lab } from './lab';
import { LISTS, type List } from './lists';
import { against, medians } from './samples';
import { idle, openScreen } from './screens';

const MANY = 1000;
const FEW = 20;
/** A page has finished opening once it has sent nothing for this long. */
const QUIET_MS = 150;

type Answer = { body: string; headers: Headers };

function isForList(url: string, { endpoint }: List) {
  return new URL(url).pathname === `/api/v1${endpoint}`;
}

/** The demo's answer for the list, with `count` records copied from its own. */
async function withRecords(response: Response, count: number, { vary }: List, today: string) {
  const sent: object[] | { data: object[] } = await response.json();
  const records = Array.isArray(sent) ? sent : sent.data;
  const data = Array.from({ length: count }, (_, index) => ({
    ...records[index % records.length],
    id: index + 1,
    ...vary?.(index, today),
  }));
  const headers = new Headers(response.headers);
  // Without it the page may not see when the answer began to arrive.
  headers.set('Timing-Allow-Origin', '*');
  return { body: JSON.stringify(Array.isArray(sent) ? data : { ...sent, data }), headers };
}

/** `demo`, but for the list's answer. */
function answering(demo: DemoServer, list: List, answer: (request: Request) => Promise<Answer>) {
  async function fetch(request: Request) {
    if (request.method !== 'GET' || !isForList(request.url, list)) return demo.fetch(request);
    const { body, headers } = await answer(request);
    return new Response(body, { headers });
  }
  return { ...demo, fetch };
}

/** Resolves when the page has asked for the list and has nothing else left to do. */
async function waitsOnlyFor(page: Page, list: List) {
  const others = new Set<PageRequest>();
  let sent = 0;
  page.on('request', (request) => {
    sent++;
    if (!isForList(request.url(), list)) others.add(request);
  });
  page.on('requestfinished', (request) => others.delete(request));
  page.on('requestfailed', (request) => others.delete(request));

  await page.waitForRequest((request) => isForList(request.url(), list));
  for (let before = 0; sent > before || others.size > 0;) {
    before = sent;
    await page.waitForTimeout(QUIET_MS);
    await idle(page);
  }
}

/** When the list's answer began to arrive, by the page's clock. */
function firstByteAt(page: Page, { endpoint }: List) {
  return page.evaluate((address) => {
    const entries = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    const answers = entries.filter(({ name }) => name.split('?')[0] === address);
    if (answers.length === 0) throw new Error(`The page has no timing for ${address}.`);
    return Math.min(...answers.map(({ responseStart }) => responseStart));
  }, DEMO_API_URL + endpoint);
}

/** Two timings of the list with `count` records, both from the first byte of its answer. */
function timingsOf(lab: Lab, demo: DemoServer, list: List, count: number) {
  let answer: Answer | undefined;

  /** To the paint of the first rows. The answer is held back until the start-up is out of the way. */
  function firstRows() {
    const ready = Promise.withResolvers<void>();
    const server = answering(demo, list, async (request) => {
      answer ??= await withRecords(await demo.fetch(request), count, list, demo.db.clock.today());
      await ready.promise;
      return answer;
    });
    return lab.visit({ as: list.as, server }, async (page) => {
      const [, paintedAt] = await Promise.all([
        waitsOnlyFor(page, list)
          .then(() => slowDown(page))
          .finally(ready.resolve),
        openScreen(page, list),
      ]);
      return paintedAt - (await firstByteAt(page, list));
    });
  }

  /** To the end of `JSON.parse` of the same bytes on an empty page: what no client can avoid. */
  function floor() {
    const server = answering(demo, list, async () => {
      if (!answer) throw new Error('The floor is taken after the screen, from its answer.');
      return answer;
    });
    return lab.visit({ slow: true, server }, async (page) => {
      await page.goto(EMPTY_PAGE);
      await idle(page);
      const parsedAt = await page.evaluate(async (address) => {
        JSON.parse(await (await fetch(address)).text());
        return performance.now();
      }, DEMO_API_URL + list.endpoint);
      return parsedAt - (await firstByteAt(page, list));
    });
  }

  return { firstRows, floor };
}

async function measure(lab: Lab, demo: DemoServer, list: List) {
  const [many, few] = [timingsOf(lab, demo, list, MANY), timingsOf(lab, demo, list, FEW)];
  const ms = await medians({
    many: many.firstRows,
    few: few.firstRows,
    manyFloor: many.floor,
    fewFloor: few.floor,
  });
  const net = (ms.many - ms.manyFloor) / (ms.few - ms.fewFloor);
  const raw = `raw ${(ms.many / ms.few).toFixed(2)} (${against(ms.many, ms.few)})`;
  const floor = `floor ${against(ms.manyFloor, ms.fewFloor)}`;
  return { net, text: `${list.path}: ${net.toFixed(2)} times; ${raw}; ${floor}` };
}

export async function longLists(lab: Lab): Promise<Figure> {
  const demo = createDemoServer();
  const results = [];
  for (const list of LISTS) results.push(await measure(lab, demo, list));
  return {
    name: `First rows of ${MANY} against ${FEW}, less the floor, worst list`,
    value: Math.max(...results.map(({ net }) => net)),
    target: 1.25,
    unit: 'times',
    details: results.map(({ text }) => text),
  };
}
