/*
 * Holds the rules of the club: who is a member, who keeps a fixed seat, how many places a session
 * has left and what happens when one is freed. Membership and seats both rest on a live
 * subscription to the matching plan. The number of places is worked out from the current rows each
 * time and not stored, so the order of writes matters: a place counts as free once the row that
 * held it is gone.
 */
import type { ClubMemberStatus } from '@/api-client';

import { type ClubBookingRow, offerMadeAt } from '../data/club';
import type { ScheduleRow } from '../data/schedules';
import type { SessionRow } from '../data/sessions';
import type { Db } from '../db';
import { PLAN } from '../ids';
import { activeGroupsOf } from './groups';
import { liveSubscriptionTo } from './plans';

export function clubFeeOf(db: Db, playerId: number) {
  return liveSubscriptionTo(db, playerId, PLAN.club);
}

/**
 * Any live fee whose status is not `active` counts as overdue; no live fee at all means no
 * membership.
 */
export function memberStatusOf(db: Db, playerId: number): ClubMemberStatus {
  const fee = clubFeeOf(db, playerId);
  if (!fee) return 'none';
  return fee.status === 'active' ? 'active' : 'overdue';
}

export function fixedSeatFeeOf(db: Db, playerId: number) {
  return liveSubscriptionTo(db, playerId, PLAN.clubPlus);
}

/** The ids of the children with a fixed seat in a group. */
export function seatHoldersOf(db: Db, scheduleId: number): number[] {
  const holders = db.clubSeats.where({ schedule_id: scheduleId }).map((seat) => seat.player_id);
  // The seat row alone is not enough: without a live fee the child stops holding the place, though
  // the row remains.
  return holders.filter((playerId) => fixedSeatFeeOf(db, playerId));
}

/**
 * A null maximum means no limit, and so null free slots. With 12 places and 9 occupied, 3 are
 * free; the result goes below zero when more are taken than the group holds, which `hasRoom`
 * treats as full.
 */
export function placesOf({ max_players }: ScheduleRow, occupied: number) {
  return {
    max_players,
    occupied,
    free_slots: max_players === null ? null : max_players - occupied,
  };
}

/** A place on offer is kept for its family, so it counts as taken. */
export function sessionPlaces(db: Db, { id: session_id, schedule_id }: SessionRow) {
  // Five seat holders of whom one released this session, three bookings and one open offer make 4
  // + 3 + 1 = 8 taken; a group of 10 then has 2 places left.
  const taken = [
    ...seatHoldersOf(db, schedule_id).filter(
      (player_id) => !db.clubSeatReleases.has({ session_id, player_id }),
    ),
    ...db.clubBookings.where({ session_id }),
    ...db.clubWaitlist.where({ session_id, status: 'offered' }),
  ];
  return placesOf(db.schedules.get(schedule_id), taken.length);
}

export function hasRoom({ free_slots }: { free_slots: number | null }): boolean {
  return free_slots === null || free_slots > 0;
}

/**
 * Today's sessions still count, whatever their hour. Sorting is by date alone.
 */
export function sessionsToCome(db: Db, activityId: number): SessionRow[] {
  const groupIds = activeGroupsOf(db, activityId).map((group) => group.id);
  const today = db.clock.today();
  return db.sessions
    .where(
      ({ schedule_id, status, session_date }) =>
        groupIds.includes(schedule_id) && status === 'scheduled' && session_date >= today,
    )
    .sort((a, b) => a.session_date.localeCompare(b.session_date));
}

/** The sessions that a month's seat would book. */
export function sessionsOfMonth(db: Db, activityId: number, month: string): SessionRow[] {
  return sessionsToCome(db, activityId).filter(
    (session) => session.session_date.startsWith(month) && hasRoom(sessionPlaces(db, session)),
  );
}

/** Offers a place that has been freed to the first family in the queue. */
export function passPlaceOn(db: Db, session_id: number): void {
  const next = db.clubWaitlist.first({ session_id, status: 'waiting' });
  // Room is counted at this moment, so the freed place must be given up before the call. With a
  // null maximum there is room at any time.
  if (next && hasRoom(sessionPlaces(db, db.sessions.get(session_id)))) {
    db.clubWaitlist.update(next.id, offerMadeAt(db.clock.nowMs()));
  }
}

/**
 * Undoes a booking along with its attendance row and refunds the succeeded payments in full;
 * payments in another status stay as they are. The queue is not touched: `passPlaceOn` is a
 * separate step, to be run after this one.
 */
export function cancelAndRefund(db: Db, { id, session_id, player_id }: ClubBookingRow): void {
  db.clubBookings.remove(id);
  db.attendance.removeWhere({ session_id, player_id });
  for (const payment of db.payments.where({ session_id, player_id, status: 'succeeded' })) {
    payment.status = 'refunded';
    payment.refunded_amount_cents = payment.amount_cents;
  }
}
