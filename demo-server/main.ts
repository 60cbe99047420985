/*
 * Starts the demo back end from its settings, prints the address it listens on, and turns a failed
 * start into one readable line and exit code 1.
 */
import { API_PREFIX } from './core/app';
import { listen } from './listen';
import { createDemoServer } from './server';
import { serverSettings, wholeSetting } from './settings';

async function main() {
  // `||` makes an empty DEMO_HOST fall back to loopback too.
  const host = process.env.DEMO_HOST || '127.0.0.1';
  const settings = serverSettings();
  const server = createDemoServer(settings);
  const { port } = await listen(server, { host, port: wholeSetting('DEMO_PORT', 4010) });
  console.log(`Demo back end: http://${host}:${port}${API_PREFIX} (sign-in code ${settings.code})`);
}

main().catch((error: NodeJS.ErrnoException) => {
  console.error(
    error.code === 'EADDRINUSE'
      ? "The demo back end's port is in use. Free it, or set DEMO_PORT to another."
      : error.message,
  );
  process.exitCode = 1;
});
