import { spawn } from 'node:child_process';
import { rmSync } from 'node:fs';

/** Where the demo back end listens unless `DEMO_PORT` says otherwise. */
export const DEMO_API_URL = `http://127.0.0.1:${process.env.DEMO_PORT ?? 4010}/api/v1`;

/** Runs Expo's command line, without its calls home, for an app that talks to `apiUrl`. */
export function expo(args: string[], apiUrl = DEMO_API_URL) {
  const child = spawn(process.execPath, [require.resolve('expo/bin/cli'), ...args], {
    stdio: 'inherit',
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_PUBLIC_API_URL: apiUrl },
  });
  return new Promise<void>((resolve, reject) => {
    child.on('error', reject);
    child.on('exit', (code) => {
      if (code === 0) resolve();
      else reject(new Error(`expo ${args.join(' ')} failed.`));
    });
  });
}

/** Makes a production build in `folder`, in place of whatever was there. */
export function exportApp(platform: 'android' | 'web', folder: string, flags: string[] = []) {
  rmSync(folder, { recursive: true, force: true });
  return expo(['export', '--platform', platform, '--output-dir', folder, ...flags]);
}
