/*
 * Builds the public pages' activities, sessions, plans and club offers. No view here takes a user
 * or a player, so nothing depends on who is asking. publicActivityView joins an activity with the
 * condensed facts of summaryView, and publicActivityDetailView adds its groups and, for the
 * league, the places of leaguePlacesView. publicPlanView is a view of its own and also the step
 * through which publicClubActivityView finds the plus plan.
 */
import type {
  PublicActivity,
  PublicActivityDetail,
  PublicActivitySummary,
  PublicCategoryPlaces,
  PublicClubActivity,
  PublicPlan,
  PublicSession,
} from '@/api-client';

import { weekdayOf } from '../core/clock';
import { inOrder, sortBy } from '../core/lists';
import type { ActivityRow } from '../data/activities';
import type { PlanRow } from '../data/plans';
import type { SessionRow } from '../data/sessions';
import type { Db } from '../db';
import { ACTIVITY_TYPE } from '../ids';
import { activeGroupsOf, enrollmentsIn } from '../rules/groups';
import { activePricesOf } from '../rules/plans';
import { hoursOf } from './hours';

/**
 * Each category is shown with the same total, 80 + 16 = 96 places.
 */
const LEAGUE_PLACES = { field: 80, goalkeepers: 16 };

/**
 * Keeps values in the order of their first appearance. Days are therefore sorted afterwards, while
 * weekdays follow the order of the sorted dates.
 */
function distinct<Value>(values: Value[]): Value[] {
  return [...new Set(values)];
}

function ownPlans(db: Db, activity: ActivityRow): PlanRow[] {
  return db.plans.where({ activity_id: activity.id, is_active: true });
}

function summaryView(db: Db, activity: ActivityRow): PublicActivitySummary {
  const type = db.activityTypes.get(activity.activity_type_id);
  const groups = activeGroupsOf(db, activity.id);
  // Sorted as text, which is date order for year-first dates, so the first and last entries are
  // the ends of the whole period.
  const dates = groups.flatMap((group) => group.dates).toSorted();
  // A missing bound adds nothing. Groups for 2012 to 2014 and for 2015 with no upper bound give
  // 2012, 2014 and 2015, so the summary says 2012 to 2015.
  const years = groups
    .flatMap((group) => [group.birth_year_from ?? [], group.birth_year_to ?? []].flat())
    .toSorted();
  // A club activity lists no plan prices in its summary; its terms go out as club_prices in
  // publicActivityView. Prices with the code 'kit' are left out, and the rest are listed from the
  // cheapest up.
  const prices = (type.is_club ? [] : ownPlans(db, activity))
    .flatMap((plan) => activePricesOf(db, plan))
    .filter((price) => price.code !== 'kit');

  return {
    venues: distinct(groups.map((group) => db.locations.get(group.location_id).name)),
    public_schedule_note: activity.public_schedule_note,
    days: distinct(groups.flatMap((group) => group.day_of_week ?? [])).toSorted(),
    times: distinct(
      groups.map((group) => `${group.start_time.slice(0, 5)}–${group.end_time.slice(0, 5)}`),
    ),
    date_from: dates[0] ?? null,
    date_to: dates.at(-1) ?? null,
    date_weekdays: distinct(dates.map(weekdayOf)),
    has_specific_dates: dates.length > 0,
    birth_year_from: years[0] ?? null,
    birth_year_to: years.at(-1) ?? null,
    school_only: activity.school_id !== null,
    activity_type_name: type.name,
    prices: sortBy(prices, (price) => price.amount_cents).map((price) => ({
      amount_cents: price.amount_cents,
      interval: price.billing_interval,
    })),
  };
}

export function publicActivityView(db: Db, activity: ActivityRow): PublicActivity {
  const { id, name, public_headline, description } = activity;
  return {
    id,
    name,
    public_headline,
    description,
    activity_type: db.activityTypes.get(activity.activity_type_id),
    area: db.activityAreas.find(activity.area_id),
    club_prices: db.clubTerms.first({ activity_id: id }) ?? null,
    summary: summaryView(db, activity),
  };
}

/** The younger the category, the emptier it is. */
function leaguePlacesView(db: Db): PublicCategoryPlaces[] {
  // The figures come from the category's position, not from enrollments: the first has 44 + 8 = 52
  // free, the second 33 + 6 = 39, and from the fifth on there are none. The order must therefore
  // put the youngest category first.
  return inOrder(db.categories.all()).map((category, index) => {
    const free_field = Math.max(0, 44 - index * 11);
    const free_goalkeepers = Math.max(0, 8 - index * 2);
    return {
      category_id: category.id,
      category_name: category.name,
      birth_year_from: category.birth_year_from,
      birth_year_to: category.birth_year_to,
      free_field,
      free_goalkeepers,
      free: free_field + free_goalkeepers,
      total: LEAGUE_PLACES.field + LEAGUE_PLACES.goalkeepers,
    };
  });
}

export function publicActivityDetailView(db: Db, activity: ActivityRow): PublicActivityDetail {
  // For any other type league_capacity is null, so a reader can tell that places by category do
  // not apply.
  const isLeague = activity.activity_type_id === ACTIVITY_TYPE.league;
  return {
    ...publicActivityView(db, activity),
    public_schedule_note: activity.public_schedule_note,
    league_capacity: isLeague ? leaguePlacesView(db) : null,
    schedules: activeGroupsOf(db, activity.id).map((group) => ({
      ...group,
      location: db.locations.get(group.location_id),
      enrolled_count: enrollmentsIn(db, group.id).length,
    })),
  };
}

export function publicSessionView(db: Db, session: SessionRow): PublicSession {
  const { id, session_date, start_time, end_time } = session;
  // The name and the location come from the group, but the times are the session's own, which may
  // differ from the group's usual hours.
  const group = db.schedules.get(session.schedule_id);
  return {
    id,
    session_date,
    start_time,
    end_time,
    schedule_name: group.name,
    activity: { id: group.activity_id, name: db.activities.get(group.activity_id).name },
    location: db.locations.get(group.location_id),
  };
}

export function publicPlanView(db: Db, plan: PlanRow): PublicPlan {
  // Replaces the category id's meaning with a readable code, which publicClubActivityView compares
  // when it looks for the plus plan.
  const category = db.planCategories.get(plan.category_id).code;
  return { ...plan, category, prices: activePricesOf(db, plan) };
}

export function publicClubActivityView(db: Db, activity: ActivityRow): PublicClubActivity {
  // Only the first active group is shown. Without one the schedule is null, and the member prices
  // go with it even if the activity has terms.
  const [group] = activeGroupsOf(db, activity.id);
  const terms = db.clubTerms.first({ activity_id: activity.id });
  // publicPlanView has to run before the search, because the plan row holds only a category id and
  // the code compared here is added by that view. The first match is taken, and its price is the
  // first of its active prices, or null if it has none.
  const seatPlan = ownPlans(db, activity)
    .map((plan) => publicPlanView(db, plan))
    .find((plan) => plan.category === 'subscription_club_plus');

  return {
    id: activity.id,
    name: activity.name,
    description: activity.description,
    activity_type: db.activityTypes.get(activity.activity_type_id),
    schedule: group
      ? {
          day_of_week: group.day_of_week,
          ...hoursOf(group),
          is_base: true,
          member_price_cents: terms?.member_price_cents ?? null,
          non_member_price_cents: terms?.non_member_price_cents ?? null,
          free_slots: group.max_players,
        }
      : null,
    plus_plan: seatPlan
      ? {
          plan_id: seatPlan.id,
          name: seatPlan.name,
          price_cents: seatPlan.prices?.[0]?.amount_cents ?? null,
        }
      : null,
  };
}
