import type { ClubBookingStatus } from '@/api-client';

import { timestampOf } from '../core/clock';
import { numbered, type Row } from '../core/table';
import type { Db } from '../db';
import { ACTIVITY, GROUP, PLAYER, sessionId } from '../ids';

/** Player ids. Neither child of the `family` account is a member. */
export const CLUB_MEMBERS = {
  active: [PLAYER.nil, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20, 22, 24, 25, 26, 27, 28, 29, 30],
  overdue: [31, 32],
  former: [33, 34],
};

/** A child's weekly place in a group. It lasts as long as its subscription. */
type ClubSeatRow = Row & { player_id: number; schedule_id: number };

export const FIXED_SEATS: Omit<ClubSeatRow, 'id'>[] = [
  { player_id: PLAYER.nil, schedule_id: GROUP.clubFitness },
  ...[24, 25, 26].map((player_id) => ({ player_id, schedule_id: GROUP.clubFitnessTuesday })),
];

export function seedClubSeats(): ClubSeatRow[] {
  return numbered(FIXED_SEATS);
}

export function seedClubSeatReleases() {
  const player_id: number = PLAYER.nil;
  return numbered([{ player_id, session_id: sessionId(GROUP.clubFitness, 1) }]);
}

export function seedClubSeatWatches({ clock }: Db) {
  const activity_id: number = ACTIVITY.clubFitness;
  const watch = (player_id: number, day: number, notifiedDay?: number) => ({
    activity_id,
    player_id,
    created_at: timestampOf(clock.day(day)),
    notified_at: notifiedDay === undefined ? null : timestampOf(clock.day(notifiedDay), '09:15'),
  });
  return numbered([watch(27, -20, -6), watch(28, -12), watch(29, -4)]);
}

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
  const members = (week: number, count: number) =>
    CLUB_MEMBERS.active
      .slice(1, 1 + count)
      .map((player_id) => ({ ...match(week, 'confirmed'), player_id, price_cents_charged: 0 }));

  // This Sunday is full. So is the one three weeks on, whose last place is on offer to Pau.
  return numbered([
    match(1, 'confirmed'),
    match(2, 'pending_payment'),
    ...members(0, 14),
    ...members(1, 6),
    ...members(3, 13),
  ]);
}

/** An entry leaves the table when it is accepted or given up. */
type ClubWaitlistRow = Row & {
  session_id: number;
  player_id: number;
  status: 'waiting' | 'offered';
  joined_at: string;
  offered_at: string | null;
  offer_expires_at: string | null;
};

const OFFER_MS = 6 * 3_600_000;

export function offerMadeAt(ms: number) {
  return {
    status: 'offered',
    offered_at: new Date(ms).toISOString(),
    offer_expires_at: new Date(ms + OFFER_MS).toISOString(),
  } as const;
}

export function seedClubWaitlist({ clock }: Db): ClubWaitlistRow[] {
  const waiting = (week: number, player_id: number, day: number): Omit<ClubWaitlistRow, 'id'> => ({
    session_id: sessionId(GROUP.clubMatches, week),
    player_id,
    status: 'waiting',
    joined_at: timestampOf(clock.day(day), '18:40'),
    offered_at: null,
    offer_expires_at: null,
  });
  return numbered([
    { ...waiting(3, PLAYER.pau, -3), ...offerMadeAt(clock.nowMs() - OFFER_MS / 4) },
    waiting(3, 30, -2),
    waiting(0, 29, -2),
    waiting(0, PLAYER.nil, -1),
  ]);
}
