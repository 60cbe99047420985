import {
  unwrapList,
  type ClubBooking,
  type ClubPlusDay,
  type ClubReservations,
  type ClubUpcomingSession,
  type ClubWaitlistEntry,
} from '@/api-client';

import { isFull } from '../sessions/sessionTexts';

/** Every way in which a child stands towards one session. */
export type Standing = {
  booking?: ClubBooking;
  entry?: ClubWaitlistEntry;
  holdsFixedSeat?: boolean;
  isReleased?: boolean;
};

export type SessionState =
  | { kind: 'booked'; booking: ClubBooking }
  | { kind: 'offered'; entry: ClubWaitlistEntry }
  | { kind: 'waiting' | 'released' | 'fixedSeat' | 'notOpen' | 'full' | 'bookable' };

/** What one child holds in one activity, out of the whole family's reservations. */
export function holdingsOf(
  reservations: ClubReservations | undefined,
  childId: number | undefined,
  activityId: number,
) {
  const own = <Row extends { player_id: number }>(rows: Row[] | null | undefined) =>
    unwrapList(rows).filter(({ player_id }) => childId !== undefined && player_id === childId);
  const fixedSeat = own(reservations?.plus).find(({ activity_id }) => activity_id === activityId);

  function standingIn(sessionId: number): Standing {
    const isOfSession = (row: { session_id: number }) => row.session_id === sessionId;
    return {
      booking: own(reservations?.bookings).findLast(isOfSession),
      entry: own(reservations?.waitlist).findLast(isOfSession),
      holdsFixedSeat: fixedSeat !== undefined,
      isReleased: own(reservations?.seat_releases).some(isOfSession),
    };
  }

  return { fixedSeat, standingIn };
}

/** A row shows one state and offers one action: the first of these that holds. */
export function sessionStateOf(
  session: Pick<ClubUpcomingSession, 'free_slots' | 'bookable_from'>,
  { booking, entry, holdsFixedSeat, isReleased }: Standing,
): SessionState {
  if (booking) return { kind: 'booked', booking };
  if (entry) return entry.status === 'offered' ? { kind: 'offered', entry } : { kind: 'waiting' };
  if (holdsFixedSeat) return { kind: isReleased ? 'released' : 'fixedSeat' };
  if (session.bookable_from) return { kind: 'notOpen' };
  return { kind: isFull(session) ? 'full' : 'bookable' };
}

/** The family chooses only when there is more than one day. */
export function fixedSeatDay(
  days: readonly Pick<ClubPlusDay, 'day_of_week'>[],
  chosenDay: number | null,
): number | undefined {
  return (days.length > 1 ? chosenDay : days[0]?.day_of_week) ?? undefined;
}
