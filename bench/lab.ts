import { chromium, type CDPSession, type Page } from '@playwright/test';
import { Hono } from 'hono';

import type { DemoAccount } from '../demo-server/accounts';
import { listen } from '../demo-server/listen';
import { createDemoServer, type DemoServer } from '../demo-server/server';
import { storeSession } from '../e2e/fixture';
import { launchOptions, PHONE } from '../scripts/chromium';
import { DEMO_API_URL } from '../scripts/expo';
import { webBuildServer } from '../scripts/webBuild';
import { BROWSER_BUILD } from './builds';

/** A page of the app's origin with nothing in it. */
export const EMPTY_PAGE = '/empty';

const CPU_SLOWDOWN = 4;
/** A slowed page on a busy machine outlasts the usual half minute. */
const LONGEST_WAIT_MS = 120_000;
/**
 * Chromium prepares the pop-ups of an address bar for each new page, which takes more work than the
 * app's start. This list replaces Playwright's own, of which only `PaintHolding` bears on the times.
 */
const LEAN =
  '--disable-features=WebUIOmniboxPopup,WebUIOmniboxAimPopup,WebUIOmniboxFullPopup,WebUIReloadButton,InitialWebUI,PreloadTopChromeWebUI,PaintHolding';

type Visit = {
  as?: DemoAccount;
  /** Runs the page at a quarter of the CPU's speed. */
  slow?: boolean;
  /** Answers in place of the usual demo back end. Visits that overlap must name the same one. */
  server?: DemoServer;
};

export type Lab = Awaited<ReturnType<typeof openLab>>;

export async function slowDown(page: Page) {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: CPU_SLOWDOWN });
}

type PageInternals = { delegate: { _mainFrameSession: { _client: CDPSession } } };
type Connected = { _connection: { toImpl: (page: Page) => PageInternals } };

/**
 * Playwright has the page copy and decode every answer for it, which more than doubles the time
 * that a long one takes to arrive. It has no public switch for that, hence the private path.
 */
export async function stopRecordingRequests(page: Page) {
  const internals = (page as Page & Connected)._connection.toImpl(page);
  await internals.delegate._mainFrameSession._client.send('Network.disable');
}

/** Chromium, the browser build and a demo back end. */
export async function openLab() {
  const demo = createDemoServer();
  let answering = demo;
  const api = await listen({ fetch: (request) => answering.fetch(request) }, { port: 0 });
  const files = new Hono()
    .get(EMPTY_PAGE, (context) => context.html(''))
    .route('/', webBuildServer(BROWSER_BUILD));
  const app = await listen({ fetch: async (request) => files.fetch(request) }, { port: 0 });

  // The browser itself turns the build's back-end address: interception would add to the times.
  const { executablePath, args } = launchOptions();
  const toApi = `--host-resolver-rules=MAP ${new URL(DEMO_API_URL).host} 127.0.0.1:${api.port}`;
  const browser = await chromium.launch({ executablePath, args: [...args, toApi, LEAN] });

  return {
    /** Hands `act` a blank page with an empty cache. */
    async visit<Result>({ as, slow, server = demo }: Visit, act: (page: Page) => Promise<Result>) {
      answering = server;
      const page = await browser.newPage({ ...PHONE, baseURL: `http://127.0.0.1:${app.port}` });
      page.setDefaultTimeout(LONGEST_WAIT_MS);
      try {
        if (as) await storeSession(page, server, as);
        await page.unrouteAll();
        if (slow) await slowDown(page);
        return await act(page);
      } finally {
        await page.close();
      }
    },

    async close() {
      await browser.close();
      await Promise.all([api.close(), app.close()]);
    },
  };
}
