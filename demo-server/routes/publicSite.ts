/*
 * Feeds the public website with activities, a session calendar, club activities, plans and content
 * pages. Each route narrows its table to active or published rows before a view or a plain
 * selection of columns shapes the answer. The calendar goes furthest: it works down from groups to
 * their sessions, and then filters those by date and weekday.
 */
import type { Api } from '../core/api';
import { weekdayOf } from '../core/clock';
import { orNotFound } from '../core/errors';
import type { Fields } from '../core/fields';
import type { ScheduleRow } from '../data/schedules';
import type { Db } from '../db';
import { admitsYear } from '../rules/players';
import { inTimeOrder } from '../rules/sessions';
import {
  publicActivityDetailView,
  publicActivityView,
  publicClubActivityView,
  publicPlanView,
  publicSessionView,
} from '../views/publicSite';

const PUBLISHED = { is_active: true, is_public: true };

/**
 * A missing venue filter falls back to the group's own venue, so the comparison holds by itself: a
 * group at venue 4 passes with no `location_id` or with 4, and fails with 7. A missing year is
 * skipped in the same way.
 */
function matchesFilters(group: ScheduleRow, query: Fields): boolean {
  const year = query.optionalInt('birth_year');
  const venueId = query.optionalInt('location_id') ?? group.location_id;
  return (year === null || admitsYear(group, year)) && venueId === group.location_id;
}

function calendarSessions(db: Db, query: Fields) {
  const [from, to, days] = [query.date('from'), query.date('to'), query.ints('days')];
  // A group counts if it is active itself and its activity is both active and public; either one
  // alone is not enough.
  const groups = db.schedules
    .where({ is_active: true })
    .filter((group) => db.activities.has({ ...PUBLISHED, id: group.activity_id }))
    .filter((group) => matchesFilters(group, query));
  const sessions = groups
    .flatMap((group) => db.sessions.where({ schedule_id: group.id, status: 'scheduled' }))
    .filter(({ session_date }) => session_date >= from && session_date <= to)
    .filter(({ session_date }) => days.length === 0 || days.includes(weekdayOf(session_date)));
  return inTimeOrder(sessions);
}

export function publicSiteRoutes(api: Api) {
  api.get('/public/activities', ({ db }) => ({
    data: db.activities.where(PUBLISHED).map((activity) => publicActivityView(db, activity)),
  }));

  api.get('/public/activities/:id', ({ db, id }) => {
    // An activity that exists but is not published is treated just like one that does not exist.
    const activity = orNotFound(db.activities.first({ ...PUBLISHED, id: id() }));
    return { data: publicActivityDetailView(db, activity) };
  });

  api.get('/public/sessions', ({ db, query }) => ({
    data: calendarSessions(db, query).map((session) => publicSessionView(db, session)),
  }));

  api.get('/public/club/activities', ({ db }) => ({
    data: db.activities
      .where(PUBLISHED)
      .filter((activity) => db.activityTypes.get(activity.activity_type_id).is_club)
      .map((activity) => publicClubActivityView(db, activity)),
  }));

  // The club filter runs after the mapping because it reads `category` from the view.
  api.get('/public/plans', ({ db }) => ({
    data: db.plans
      .where({ is_active: true })
      .map((plan) => publicPlanView(db, plan))
      .filter((plan) => plan.category.includes('club')),
  }));

  api.get('/public/pages', ({ db }) => ({
    data: db.contentPages.where({ is_published: true }).map(({ slug, title }) => ({ slug, title })),
  }));

  // The whole row goes out here, whereas the list gives just slug and title.
  api.get('/public/pages/:slug', ({ db, param }) => {
    const page = orNotFound(db.contentPages.first({ slug: param('slug'), is_published: true }));
    return { data: page };
  });
}
