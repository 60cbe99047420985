import { format } from 'node:util';

import { ca } from '@/i18n/ca';

import type { App } from '../startApp';

const RAW_KEY = new RegExp(`(^|\\s)(${Object.keys(ca).join('|')})\\.[a-zA-Z_]\\w+(\\.\\w+)*(\\s|$)`);
const LEAKED_VALUE = /\b(undefined|null|NaN|Invalid Date)\b|\[object /;

/** Collects what the app logs as a warning or an error, which includes schema drift. */
export function watchConsole() {
  const lines: string[] = [];
  for (const level of ['warn', 'error'] as const) {
    jest.spyOn(console, level).mockImplementation((...parts) => void lines.push(format(...parts)));
  }
  return lines;
}

/** The texts on screen that no user should ever read. */
export function brokenTexts(app: App) {
  return app.texts().filter((text) => text === 'App crash' || RAW_KEY.test(text) || LEAKED_VALUE.test(text));
}
