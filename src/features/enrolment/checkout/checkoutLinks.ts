import { type CheckoutReturnUrls, currentSession, nowMs } from '@/api-client';
import { deepLinkTo } from '@/platform/links';
import { openWebAddress } from '@/ui';

export function getCheckoutReturnUrl(): string {
  return deepLinkTo('checkout-retorn');
}

let requestedAt = -Infinity;

/** The two links of a checkout request. After a league payment the return offers to form a group. */
export function checkoutReturnUrls({ league = false } = {}): CheckoutReturnUrls {
  requestedAt = nowMs();
  const link = getCheckoutReturnUrl();
  return { success_url: league ? `${link}?league=1` : link, cancel_url: `${link}?cancel=1` };
}

let newestPage = { session: currentSession(), requestedAt };

/** When the session's newest hosted page was asked for. */
export function pageRequestedAt(): number {
  return newestPage.session === currentSession() ? newestPage.requestedAt : -Infinity;
}

/**
 * Opens a hosted page in the system browser. It rejects when the page did not open, which includes
 * an address that is missing or is not http or https.
 */
export async function openCheckout(url: string | null | undefined): Promise<Record<string, never>> {
  await openWebAddress(url);
  newestPage = { session: currentSession(), requestedAt };
  return {};
}
