/*
 * Shows a payment page and turns the payer's choice into a redirect or a new page, running the
 * callbacks kept on the row. A payment is completed by a timer after the answer, so the success
 * link may open before onPaid has run. A cancelled or declined page stays unpaid and can be
 * submitted again.
 */
import type { Api } from '../core/api';
import type { HostedPageRow } from '../data/hostedPages';
import { CONFIRMATION_DELAY_MS } from '../rules/hostedPages';
import { hostedPageResponse } from '../views/hostedPages';

function leave(page: HostedPageRow, link: string | null | undefined, message?: string): Response {
  if (!link) return hostedPageResponse(page, message);
  return new Response(null, { status: 303, headers: { Location: link } });
}

/** Stands in for the payment provider's own site, which a browser opens without a token. */
export function hostedPageRoutes(api: Api) {
  api.open.get('/hosted/:id', ({ db, id }) => hostedPageResponse(db.hostedPages.get(id())));

  api.open.post('/hosted/:id', ({ db, id, body }) => {
    const page = db.hostedPages.get(id());
    const outcome = body.oneOf('outcome', ['pay', 'fail', 'cancel']);
    if (page.is_paid) return leave(page, page.success_url);
    if (outcome === 'cancel') return leave(page, page.cancel_url, 'No s’ha fet cap càrrec.');
    if (outcome === 'fail') {
      page.onDeclined?.();
      return hostedPageResponse(page, 'El banc ha rebutjat la targeta.');
    }
    // Set before the timer starts, so a second submission only leaves the page and onPaid is
    // scheduled once.
    page.is_paid = true;
    setTimeout(page.onPaid, CONFIRMATION_DELAY_MS);
    return leave(page, page.success_url);
  });
}
