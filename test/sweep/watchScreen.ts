import { formatWithOptions } from 'node:util';

import { screen } from '@testing-library/react-native';

import { ca } from '@/i18n/ca';

import type { App } from '../startApp';

const RAW_KEY = new RegExp(
  `(^|\\s)(${Object.keys(ca).join('|')})\\.[a-zA-Z_]\\w+(\\.\\w+)*(\\s|$)`,
);
const LEAKED_VALUE = /\b(undefined|null|NaN|Invalid Date)\b|\[object /;
/** The one that a hostile text brings with it is meant to show. */
const PLACEHOLDER = /(?<!alert\(1\)> )\{\{/i;

/** Collects what the app logs, which includes schema drift and what it would send as a crash report. */
export function watchConsole() {
  const lines: string[] = [];
  for (const level of ['log', 'warn', 'error'] as const) {
    jest
      .spyOn(console, level)
      .mockImplementation((...parts) => void lines.push(formatWithOptions({ depth: 8 }, ...parts)));
  }
  return lines;
}

export type Source = { uri?: string; html?: string };

/** What the pictures and web views on screen load by themselves, outside the HTTP client. */
export function sources(): Source[] {
  return screen.container
    .queryAll(({ props }) => props.source)
    .flatMap(({ props }) => props.source);
}

/** The texts on screen that no user should ever read, or hear from a screen reader. */
export function brokenTexts(app: App) {
  const labels = screen.container
    .queryAll(({ props }) => props['aria-label'] ?? props.accessibilityLabel)
    .map(({ props }) => String(props['aria-label'] ?? props.accessibilityLabel));
  return [...app.texts(), ...labels].filter(
    (text) =>
      text === 'App crash' || [RAW_KEY, LEAKED_VALUE, PLACEHOLDER].some((flaw) => flaw.test(text)),
  );
}
