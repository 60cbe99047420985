import type { Page, Request as PageRequest } from '@playwright/test';

import { createDemoServer, type DemoServer } from '../demo-server/server';
import { DEMO_API_URL } from '../scripts/expo';
import type { Figure } from './figure';
import { EMPTY_PAGE, slowDown, stopRecordingRequests, type Lab } from './lab';
import { LISTS, type List } from './lists';
import { against, byTurns, undisturbed } from './samples';
import { idle, openScreen } from './screens';

const MANY = 1000;
const FEW = 20;
/** A page has finished opening once it has sent nothing for this long. */
const QUIET_MS = 150;

type Answer = { body: string; headers: Headers };
type Sample = { rows: number; floor: number };

function isForList(url: string, { endpoint }: List) {
  return new URL(url).pathname === `/api/v1${endpoint}`;
}

/** The demo's answer for the list, with `count` records copied from its own. */
async function withRecords(demo: DemoServer, request: Request, list: List, count: number) {
  const url = new URL(request.url);
  url.search = list.search ?? url.search;
  const response = await demo.fetch(new Request(url, { headers: request.headers }));
  const today = demo.db.clock.today();
  const sent: object[] | { data: object[] } = await response.json();
  const records = Array.isArray(sent) ? sent : sent.data;
  const data = Array.from({ length: count }, (_, index) => ({
    ...records[index % records.length],
    id: index + 1,
    ...list.vary?.(index, today),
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

/** Both times start from here, so that neither pays for the garbage of what ran before. */
async function clearUp(page: Page) {
  await page.requestGC();
  await idle(page);
}

/** To the paint of the first rows. The answer is held back until the start-up is out of the way. */
async function timeFirstRows(page: Page, list: List, sendAnswer: () => void) {
  const [paintedAt] = await Promise.all([
    openScreen(page, list),
    waitsOnlyFor(page, list)
      .then(() => clearUp(page))
      .then(() => Promise.all([stopRecordingRequests(page), slowDown(page)]))
      .finally(sendAnswer),
  ]);
  return paintedAt - (await firstByteAt(page, list));
}

/** To the end of `JSON.parse` of the same bytes on an empty page: what no client can avoid. */
async function timeFloor(page: Page, list: List) {
  await page.goto(EMPTY_PAGE);
  await clearUp(page);
  const parsedAt = await page.evaluate(async (address) => {
    const request = new XMLHttpRequest();
    request.open('GET', address);
    await new Promise((resolve) => {
      request.addEventListener('loadend', resolve);
      request.send();
    });
    JSON.parse(request.responseText);
    return performance.now();
  }, DEMO_API_URL + list.endpoint);
  return parsedAt - (await firstByteAt(page, list));
}

/** Takes both times for a list of `count` records, each from the first byte of the answer. */
function sampler(lab: Lab, demo: DemoServer, list: List, count: number) {
  let answer: Answer | undefined;

  return (): Promise<Sample> => {
    const released = Promise.withResolvers<void>();
    const server = answering(demo, list, async (request) => {
      answer ??= await withRecords(demo, request, list, count);
      await released.promise;
      return answer;
    });
    return lab.visit({ as: list.as, server }, async (page) => ({
      rows: await timeFirstRows(page, list, released.resolve),
      floor: await timeFloor(page, list),
    }));
  };
}

function undisturbedOf(samples: Sample[]): Sample {
  return {
    rows: undisturbed(samples.map(({ rows }) => rows)),
    floor: undisturbed(samples.map(({ floor }) => floor)),
  };
}

async function measure(lab: Lab, demo: DemoServer, list: List) {
  const samples = await byTurns(sampler(lab, demo, list, MANY), sampler(lab, demo, list, FEW));
  const [many, few] = [undisturbedOf(samples[0]), undisturbedOf(samples[1])];
  const net = (many.rows - many.floor) / (few.rows - few.floor);
  const raw = `raw ${(many.rows / few.rows).toFixed(2)}, ${against(many.rows, few.rows)}`;
  const floor = `floor ${against(many.floor, few.floor)}`;
  return { net, text: `${list.path}: ${net.toFixed(2)} times (${raw}; ${floor})` };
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
