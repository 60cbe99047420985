import { existsSync } from 'node:fs';
import path from 'node:path';

import { chromium, devices } from '@playwright/test';

/** The phone that the browser stands in for. */
export const PHONE = { ...devices['Pixel 7'], locale: 'ca-ES', timezoneId: 'Europe/Madrid' };

/** The browser named in `CHROMIUM_PATH`, else the one on PATH, else Playwright's own download. */
export function findChromium() {
  const folders: string[] = (process.env.PATH ?? '').split(path.delimiter);
  const onPath = ['chromium', 'chromium-browser'].flatMap((name) =>
    folders.map((folder) => path.join(folder, name)),
  );
  return [process.env.CHROMIUM_PATH, ...onPath, chromium.executablePath()].find(
    (candidate) => candidate && existsSync(candidate),
  );
}

export function launchOptions() {
  return {
    executablePath: findChromium(),
    args: ['--disable-gpu', '--disable-quic', '--disable-background-networking'],
  };
}
