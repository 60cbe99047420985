import type { ClubBooking } from '@/api-client';

import type { Api } from '../core/api';
import type { ClubBookingRow } from '../data/club';
import type { Db } from '../db';
import { isGuardianOf } from '../rules/access';
import { sessionSummaryView } from '../views/sessions';

function bookingView(db: Db, booking: ClubBookingRow): ClubBooking {
  const session = sessionSummaryView(db, db.sessions.get(booking.session_id));
  return {
    ...booking,
    activity_name: session.activity_name ?? '',
    schedule_name: session.schedule_name,
    session_date: session.session_date,
    start_time: session.start_time?.slice(0, 5) ?? '',
  };
}

export function clubRoutes(api: Api) {
  api.get('/club/reservations', ({ db, user }) => ({
    data: {
      bookings: db.clubBookings
        .where((booking) => isGuardianOf(db, user, booking.player_id))
        .map((booking) => bookingView(db, booking)),
      waitlist: [],
    },
  }));
}
