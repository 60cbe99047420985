/*
 * Answers a fixed status without a token, reading no data.
 */
import type { Api } from '../core/api';

export function healthRoutes(api: Api) {
  api.open.get('/health', () => ({ status: 'ok' }));
}
