import type * as Sentry from '@sentry/react-native';

import { buildSettings } from './buildSettings';
import { type Report, reportToConsole } from './consoleReporter';

// Sentry is large, so a build without an account never evaluates it.
const sentry: typeof Sentry | null = buildSettings.sentryDsn
  ? require('@sentry/react-native')
  : null;
sentry?.init({ dsn: buildSettings.sentryDsn, sendDefaultPii: false });

export function reportMessage(message: string, report: Report): void {
  if (sentry) sentry.captureMessage(message, report);
  else reportToConsole(message, report);
}
