/*
 * Builds what is shown of a club activity: its prices, plus plan, month seats and next sessions.
 * clubActivityView gathers the whole, passing each session to upcomingSessionView and, when the
 * activity has a seat plan, leaving the months to seatOffers. Dates are compared as text, so the
 * clock and the rows must both use year-first, zero-padded strings. reservedSessionView stands
 * apart and follows a session to its group and activity.
 */
import type { ClubActivity, ClubSeatOffer, ClubUpcomingSession } from '@/api-client';

import { addDays, timestampOf } from '../core/clock';
import { sortBy } from '../core/lists';
import type { ClubTermsRow } from '../data/club';
import type { SessionRow } from '../data/sessions';
import type { Db } from '../db';
import { PLAN, priceId } from '../ids';
import {
  placesOf,
  seatHoldersOf,
  sessionPlaces,
  sessionsOfMonth,
  sessionsToCome,
} from '../rules/club';
import { activeGroupsOf } from '../rules/groups';
import { hoursOf } from './hours';

const SESSIONS_SHOWN = 7;
/**
 * Days from the opening of bookings to the session itself: a session on 11 February opens on 1
 * January.
 */
const BOOKING_WINDOW_DAYS = 41;

/**
 * A month such as 2025-03-01 is parsed as midnight UTC. Without the fixed zone, a server west of
 * UTC would print the month before.
 */
const monthName = new Intl.DateTimeFormat('ca', { month: 'long', timeZone: 'UTC' });

function upcomingSessionView(db: Db, session: SessionRow): ClubUpcomingSession {
  // On the opening day itself the comparison below is already false, so bookable_from turns null
  // and the session counts as open.
  const opensOn = addDays(session.session_date, -BOOKING_WINDOW_DAYS);
  return {
    session_id: session.id,
    session_date: session.session_date,
    ...hoursOf(session),
    ...sessionPlaces(db, session),
    waitlist_count: db.clubWaitlist.where({ session_id: session.id }).length,
    bookable_from: opensOn > db.clock.today() ? opensOn : null,
  };
}

/**
 * This month's seat and the next are on sale. The one after opens when next month begins. A month
 * without a session to come has no seat.
 */
function seatOffers(db: Db, activityId: number): ClubSeatOffer[] {
  const dates = sessionsToCome(db, activityId).map((session) => session.session_date);
  const hasSession = (ahead: number) =>
    dates.some((date) => date.startsWith(db.clock.month(ahead)));

  // The filter keeps the offsets themselves, not their positions. If only offsets 0 and 2 have
  // sessions, the second offer is still two months ahead and stays locked.
  return [0, 1, 2].filter(hasSession).map((ahead) => {
    const month = db.clock.month(ahead);
    const sessions_count = sessionsOfMonth(db, activityId, month).length;
    // In March, offset 2 is May: it is shown but not available, and opens_at says 1 April at
    // 10:00.
    const isLocked = ahead === 2;
    return {
      month,
      month_label: monthName.format(new Date(`${month}-01`)),
      price_cents: db.planPrices.get(priceId(PLAN.clubSeat)).amount_cents,
      sessions_count,
      available: !isLocked && sessions_count > 0,
      opens_at: isLocked ? timestampOf(`${db.clock.month(1)}-01`, '10:00') : null,
    };
  });
}

export function clubActivityView(db: Db, terms: ClubTermsRow): ClubActivity {
  const { id, name, description, activity_type_id } = db.activities.get(terms.activity_id);
  const type = db.activityTypes.get(activity_type_id);
  const weeklyGroups = activeGroupsOf(db, id).filter((group) => group.day_of_week !== null);
  const plusPlan = db.plans.first({ id: PLAN.clubPlus, activity_id: id });
  // Without a plus plan there are no plus days, even if weekly groups exist. Groups with a null
  // day were filtered out above, so the 0 never decides the order.
  const plusDays = sortBy(plusPlan ? weeklyGroups : [], (group) => group.day_of_week ?? 0);

  return {
    id,
    name,
    description,
    activity_type: { name: type.name, label: type.label },
    is_base: weeklyGroups.length > 0,
    member_price_cents: terms.member_price_cents,
    non_member_price_cents: terms.non_member_price_cents,
    plus_plan: plusPlan
      ? {
          plan_id: plusPlan.id,
          name: plusPlan.name,
          price_cents: db.planPrices.get(priceId(plusPlan.id)).amount_cents,
        }
      : null,
    plus_days: plusDays.map((group) => ({
      day_of_week: group.day_of_week,
      ...hoursOf(group),
      ...placesOf(group, seatHoldersOf(db, group.id).length),
    })),
    seat_offers: db.plans.has({ id: PLAN.clubSeat, activity_id: id }) ? seatOffers(db, id) : [],
    upcoming_sessions: sessionsToCome(db, id)
      .slice(0, SESSIONS_SHOWN)
      .map((session) => upcomingSessionView(db, session)),
  };
}

/** What a booking and a waiting-list entry both say of their session. */
export function reservedSessionView(db: Db, sessionId: number) {
  const session = db.sessions.get(sessionId);
  const group = db.schedules.get(session.schedule_id);
  return {
    activity_name: db.activities.get(group.activity_id).name,
    schedule_name: group.name,
    session_date: session.session_date,
    start_time: hoursOf(session).start_time,
  };
}
