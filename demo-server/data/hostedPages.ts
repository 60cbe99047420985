import type { Row } from '../core/table';

/** A page of the payment provider, waiting for the family to pay or to give up. */
export type HostedPageRow = Row & {
  title: string;
  /** Null for a page that only saves a card. */
  amount_cents: number | null;
  /** An invoice's page has neither link. */
  success_url?: string | null;
  cancel_url?: string | null;
  /** Names a page that is handed out more than once, such as an invoice's. */
  key?: string;
  onPaid: () => void;
  onDeclined?: () => void;
  is_paid: boolean;
};

export function seedHostedPages(): HostedPageRow[] {
  return [];
}
