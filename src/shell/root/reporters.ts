import { configureSchemaDriftReporter } from '@/api-client';
import { reportMessage } from '@/platform/crashReporter';
import { configureAuthPersistReporter } from '@/store/auth.store';

import { creaQueryClient } from './queryClient';

/** Failures that the app rides out in silence, and that its developers still need to hear of. */
export function connectCrashReporter(): void {
  configureSchemaDriftReporter((label, issues) =>
    reportMessage(`[api-client] schema drift: ${label}`, { level: 'warning', extra: { issues } }),
  );
  configureAuthPersistReporter((message, extra) =>
    reportMessage(message, { level: 'error', extra }),
  );
}

export function creaQueryClientAmbTelemetria() {
  return creaQueryClient({
    reporta: (extra) =>
      reportMessage('[query-auto-retry] càrrega fallida, es reintenta', {
        level: 'warning',
        extra,
      }),
  });
}
