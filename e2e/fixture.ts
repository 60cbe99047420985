import { serve } from '@hono/node-server';
import { test as base, expect, type Page } from '@playwright/test';

import type { DemoAccount } from '../demo-server/accounts';
import { listen } from '../demo-server/listen';
import { createDemoServer } from '../demo-server/server';
import { DEMO_API_URL } from '../scripts/expo';
import { webBuildServer } from '../scripts/webBuild';
import { TEST_NOW } from '../test/testNow';

const HOST = '127.0.0.1';

export type DemoServer = ReturnType<typeof createDemoServer>;

type Fixtures = {
  /** A demo back end of this test's own. */
  server: DemoServer;
  /** Opens a path of the app, signed in when an account is named. */
  open: (path: string, options?: { as?: DemoAccount }) => Promise<void>;
};

/** Stores a session where the app would have left it. */
export async function storeSession(page: Page, server: DemoServer, account: DemoAccount) {
  const { user, access_token, refresh_token } = server.signIn(account);
  const state = {
    user,
    accessToken: access_token,
    refreshToken: refresh_token,
    isAuthenticated: true,
  };
  await page.route('**/blank', (route) => route.fulfill({ contentType: 'text/html', body: '' }));
  await page.goto('/blank');
  await page.evaluate(
    (entry) => {
      sessionStorage.clear();
      sessionStorage.setItem('tavmir-auth', entry);
    },
    JSON.stringify({ state, version: 0 }),
  );
}

/** A sheet that starts to slide in between a click's press and its release would swallow the click. */
function keepSheetsStill() {
  const styles = new CSSStyleSheet();
  styles.replaceSync('[aria-modal] [style*="translateY"] { transform: none !important }');
  document.adoptedStyleSheets = [styles];
}

/** A journey goes on sooner than people do, which the app would take for a double tap. */
function hidePlaceOfPresses() {
  const origin = { pageX: { value: 0 }, pageY: { value: 0 } };
  addEventListener('click', (press) => void Object.defineProperties(press, origin), true);
}

export const test = base.extend<Fixtures, { appUrl: string }>({
  /** The browser build, or the running dev server that `APP_URL` names. */
  appUrl: [
    async ({}, use) => {
      if (process.env.APP_URL) return use(process.env.APP_URL);
      const { promise: port, resolve } = Promise.withResolvers<number>();
      const app = serve({ fetch: webBuildServer().fetch, port: 0, hostname: HOST }, (address) =>
        resolve(address.port),
      );
      await use(`http://${HOST}:${await port}`);
      app.close();
    },
    { scope: 'worker' },
  ],

  baseURL: ({ appUrl }, use) => use(appUrl),

  server: [
    async ({ context }, use) => {
      // Both clocks start at the same moment on any day, and then run: a payment takes its time.
      const skewMs = TEST_NOW.getTime() - Date.now();
      const server = createDemoServer({ now: () => new Date(Date.now() + skewMs) });
      await context.clock.setSystemTime(TEST_NOW);
      await context.addInitScript(keepSheetsStill);
      await context.addInitScript(hidePlaceOfPresses);
      const faults: string[] = [];
      const { port, close } = await listen(server, { port: 0, host: HOST });
      // The build has one back-end address in it; each test's requests are turned to its own.
      const { origin } = new URL(DEMO_API_URL);
      await context.route(`${origin}/**`, (route) =>
        route.continue({ url: route.request().url().replace(origin, `http://${HOST}:${port}`) }),
      );
      context.on('weberror', (error) => faults.push(error.error().message));
      context.on('response', (response) => {
        if (response.headers()['x-demo-unknown-route']) faults.push(`Unknown: ${response.url()}`);
      });
      await use(server);
      await context.close();
      await close();
      expect(faults).toEqual([]);
    },
    { auto: true },
  ],

  open: ({ page, server }, use) =>
    use(async (path, { as } = {}) => {
      if (as) await storeSession(page, server, as);
      await page.goto(path);
    }),
});

export { expect };
