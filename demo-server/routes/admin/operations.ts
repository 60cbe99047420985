/*
 * Registers admin routes for usage figures, spreadsheet exports and broadcasts. The exports filter
 * table rows, turn each into an array of cells and put a heading row first. Usage and broadcast
 * counts are worked out from the tables on each request.
 */
import type { AiUsage, BroadcastResult } from '@/api-client';

import type { Api } from '../../core/api';
import { fileResponse } from '../../core/files';
import { xlsxFile } from '../../drawing/xlsx';
import { fullName } from '../../views/names';

/** What checking one document takes. */
const CHECK = { inputTokens: 2140, outputTokens: 185, costUsd: 0.011 };

export function adminOperationRoutes(api: Api) {
  api.get('/admin/ai-usage', ({ db }): AiUsage => {
    // Usage comes from stored results, with no separate log: three checked requests give 6420
    // input tokens, 555 output tokens and about 0.033 USD.
    const count = db.recoveryRequests.where((row) => row.ai_validation_result !== null).length;
    return {
      count,
      input_tokens: count * CHECK.inputTokens,
      output_tokens: count * CHECK.outputTokens,
      cost_usd: count * CHECK.costUsd,
    };
  });

  api.get('/admin/export/insurance.xlsx', ({ db }) => {
    const rows = db.players
      .where({ is_active: true })
      .map((player) => [fullName(player), player.birth_date]);
    return fileResponse(xlsxFile('insurance.xlsx', [['Jugador', 'Naixement'], ...rows]));
  });

  api.get('/admin/export/billing.xlsx', ({ db }) => {
    // Only succeeded payments are exported, with cents turned into two-decimal text: 4550 becomes
    // "45.50".
    const rows = db.payments
      .where({ status: 'succeeded' })
      .map(({ created_at, user_id, amount_cents }) => [
        created_at.slice(0, 10),
        fullName(db.users.get(user_id)),
        (amount_cents / 100).toFixed(2),
      ]);
    return fileResponse(xlsxFile('billing.xlsx', [['Data', 'Titular', 'Import'], ...rows]));
  });

  api.post('/admin/notifications/send', ({ db, body }): BroadcastResult => {
    body.ignore('title', 'body', 'target', 'screen', 'email_subject');
    const reached = db.users.where({ is_active: true }).length;
    // Both counts start from the active users; the email count is 0 unless send_email is set.
    return { sent_push: reached, sent_email: body.flag('send_email') ? reached : 0 };
  });
}
