import { type CheckoutReturnUrls, currentSession } from '@/api-client';
import { deepLinkTo } from '@/platform/links';
import { openWebAddress } from '@/ui';

export function getCheckoutReturnUrl(): string {
  return deepLinkTo('checkout-retorn');
}

/** The two links of a checkout request. After a league payment the return offers to form a group. */
export function checkoutReturnUrls({ league = false } = {}): CheckoutReturnUrls {
  const link = getCheckoutReturnUrl();
  return { success_url: league ? `${link}?league=1` : link, cancel_url: `${link}?cancel=1` };
}

let newestPage = { session: currentSession(), openedAt: -Infinity };

/** When the session's newest hosted page opened, in the phone's time. */
export function pageOpenedAt(): number {
  return newestPage.session === currentSession() ? newestPage.openedAt : -Infinity;
}

/**
 * Opens a hosted page in the system browser. It rejects when the page did not open, which includes
 * an address that is missing or is not http or https.
 */
export async function openCheckout(url: string | null | undefined): Promise<Record<string, never>> {
  const openedAt = Date.now();
  await openWebAddress(url);
  newestPage = { session: currentSession(), openedAt };
  return {};
}
