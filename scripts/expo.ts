import { spawn, type StdioOptions } from 'node:child_process';
import { once } from 'node:events';
import { rmSync } from 'node:fs';

/** Where the demo back end listens unless `DEMO_PORT` says otherwise. */
export const DEMO_API_URL = `http://127.0.0.1:${process.env.DEMO_PORT ?? 4010}/api/v1`;

const PROGRESS_EVERY_MS = 3000;

/** Expo's command line, without its calls home, for an app that talks to the demo back end. */
function spawnExpo(args: string[], stdio: StdioOptions) {
  return spawn(process.execPath, [require.resolve('expo/bin/cli'), ...args], {
    stdio,
    env: {
      ...process.env,
      EXPO_OFFLINE: '1',
      EXPO_NO_TELEMETRY: '1',
      EXPO_PUBLIC_API_URL: DEMO_API_URL,
    },
  });
}

/** Hands the terminal to Expo's dev server until it is stopped. */
export async function runDevServer(port: number) {
  const args = ['start', '--localhost', '--port', String(port)];
  const [code] = await once(spawnExpo(args, 'inherit'), 'close');
  if (code !== 0) throw new Error('The dev server failed.');
}

/** Runs one of Expo's builds behind a line of progress. What Expo says shows only if it fails. */
export async function buildWithExpo(what: string, args: string[]) {
  const child = spawnExpo(args, ['ignore', 'pipe', 'pipe']);
  const output: Buffer[] = [];
  child.stdout?.on('data', (chunk: Buffer) => output.push(chunk));
  child.stderr?.on('data', (chunk: Buffer) => output.push(chunk));

  process.stdout.write(`Building ${what}...`);
  const progress = setInterval(() => process.stdout.write('.'), PROGRESS_EVERY_MS);
  const [code] = await once(child, 'close').finally(() => clearInterval(progress));
  console.log(code === 0 ? ' done' : ' failed');
  if (code !== 0) throw new Error(`${Buffer.concat(output)}\nexpo ${args.join(' ')} failed.`);
}

/** Makes a production build in `folder`, in place of whatever was there. */
export function exportApp(platform: 'android' | 'web', folder: string, flags: string[] = []) {
  rmSync(folder, { recursive: true, force: true });
  const what = platform === 'web' ? 'the app for the browser' : 'the Android bundle';
  return buildWithExpo(what, ['export', '--platform', platform, '--output-dir', folder, ...flags]);
}
