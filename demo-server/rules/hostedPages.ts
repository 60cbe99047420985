import type { CheckoutSession } from '@/api-client';

import type { Call } from '../core/api';
import type { HostedPageRow } from '../data/hostedPages';

/** The provider tells the academy a moment after it has sent the family back. */
export const CONFIRMATION_DELAY_MS = 2000;

type Page = Omit<HostedPageRow, 'id' | 'is_paid'>;

/** Creates a hosted page that returns through the request's `success_url` and `cancel_url`. */
export function openHostedPage({ db, body, baseUrl }: Call, page: Page): CheckoutSession {
  const known = page.key && db.hostedPages.first({ key: page.key, is_paid: false });
  const { id } =
    known ||
    db.hostedPages.insert({
      success_url: body.optionalText('success_url'),
      cancel_url: body.optionalText('cancel_url'),
      ...page,
      is_paid: false,
    });
  return { url: `${baseUrl}/hosted/${id}`, session_id: `demo_${id}` };
}
