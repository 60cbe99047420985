import type { ClubBookingStatus } from '@/api-client';

import { timestampOf } from '../core/clock';
import { numbered, type Row } from '../core/table';
import type { Db } from '../db';
import { ACTIVITY, GROUP, PLAYER, sessionId } from '../ids';

/** What one session of a club activity costs. */
export type ClubTermsRow = Row & {
  activity_id: number;
  /** Null when members need a subscription for it. */
  member_price_cents: number | null;
  /** Null when only members are admitted. */
  non_member_price_cents: number | null;
};

export function seedClubTerms(): ClubTermsRow[] {
  return numbered([
    { activity_id: ACTIVITY.clubMatches, member_price_cents: 0, non_member_price_cents: 800 },
    { activity_id: ACTIVITY.clubFitness, member_price_cents: null, non_member_price_cents: null },
  ]);
}

export type ClubBookingRow = Row & {
  session_id: number;
  player_id: number;
  status: ClubBookingStatus;
  price_cents_charged: number;
  expires_at: string | null;
};

export function seedClubBookings({ clock }: Db): ClubBookingRow[] {
  const match = (week: number, status: ClubBookingStatus) => ({
    session_id: sessionId(GROUP.clubMatches, week),
    player_id: PLAYER.laia,
    status,
    price_cents_charged: 800,
    expires_at: status === 'pending_payment' ? timestampOf(clock.day(1)) : null,
  });
  return numbered([match(1, 'confirmed'), match(2, 'pending_payment')]);
}
