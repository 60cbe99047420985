/*
 * Starts the demo back end and the app together on this machine. Both ports are checked first, so
 * a busy one is reported before any build begins. With --dev the app comes from Expo's dev server;
 * otherwise it is exported and served as static files.
 */
import { createServer } from 'node:net';

import { serve } from '@hono/node-server';

import { DEMO_ACCOUNTS } from '../demo-server/accounts';
import { listen } from '../demo-server/listen';
import { createDemoServer } from '../demo-server/server';
import { serverSettings } from '../demo-server/settings';
import { DEMO_API_URL, exportApp, runDevServer } from './expo';
import { run } from './run';
import { webBuildServer } from './webBuild';

const HOST = '127.0.0.1';
const APP_BUILD = 'dist/demo';

const appPort = Number(process.env.APP_PORT ?? 8081);
/**
 * Taken from the URL that is built into the app, so the back end listens where the app will call.
 */
const demoPort = Number(new URL(DEMO_API_URL).port);

function assertFree(port: number, setting: string) {
  return new Promise<void>((resolve, reject) => {
    // Listening briefly is the test. The promise resolves only once the probe has closed and
    // released the port.
    const probe = createServer()
      .once('error', () => reject(new Error(`Port ${port} is busy. Free it, or set ${setting}.`)))
      .listen(port, HOST, () => probe.close(() => resolve()));
  });
}

function printWelcome(code: string) {
  console.log(`\nTavmir Sports   http://${HOST}:${appPort}\nDemo back end   ${DEMO_API_URL}\n`);
  for (const { email, description } of Object.values(DEMO_ACCOUNTS)) {
    console.log(`  ${email.padEnd(32)}${description}`);
  }
  console.log(`\nThe sign-in code is ${code}. Ctrl-C stops both.\n`);
}

run(async () => {
  await assertFree(appPort, 'APP_PORT');
  await assertFree(demoPort, 'DEMO_PORT');
  const settings = serverSettings();
  await listen(createDemoServer(settings), { port: demoPort, host: HOST });

  if (process.argv.includes('--dev')) {
    printWelcome(settings.code);
    await runDevServer(appPort);
    // The demo back end is still listening and would keep the process alive after the dev server
    // stops.
    process.exit();
  }
  await exportApp('web', APP_BUILD);
  serve({ fetch: webBuildServer(APP_BUILD).fetch, port: appPort, hostname: HOST }, () =>
    printWelcome(settings.code),
  );
});
