/*
 * Decides which groups a child may be offered, whether a place can be given without a payment, and
 * whether the child may leave. The two require functions throw a Refusal or return nothing, while
 * unenrollCheck hands its verdict back as data. joinGroup and leaveGroup write without checking,
 * so the checks have to run before them. Both subscription checks rest on the same two helpers,
 * which link a child's groups to the plan that covers them.
 */
import type { UnenrollCheck } from '@/api-client';

import { Refusal } from '../core/errors';
import type { PlayerTableRow } from '../data/players';
import type { EnrollmentRow, ScheduleRow } from '../data/schedules';
import type { SubscriptionRow } from '../data/subscriptions';
import type { Db } from '../db';
import { enrollmentsIn, groupsOf } from './groups';
import { coversActivity, hasPaidPlan, liveSubscriptionsOf } from './plans';
import { admitsYear, birthYearOf } from './players';

/** The academy's phone, which travels with every list of groups offered to a family. */
export const ACADEMY_CONTACT = { academy_whatsapp: '+34 600 000 000' };

/** The groups still running that admit the child's age and school. */
export function eligibleGroups(db: Db, child: PlayerTableRow): ScheduleRow[] {
  // A group is still listed on its last day, and an activity without a school admits children of
  // any school. Full groups are not left out here.
  return db.schedules.where((group) => {
    const activity = db.activities.get(group.activity_id);
    return (
      group.is_active &&
      activity.is_active &&
      group.end_date >= db.clock.today() &&
      [null, child.school_id].includes(activity.school_id) &&
      admitsYear(group, birthYearOf(child.birth_date))
    );
  });
}

/** How a group stands for one child. */
export function placeIn(db: Db, group: ScheduleRow, child: PlayerTableRow) {
  // A null max_players means no limit, and an empty nivell_ids matches any child. With max_players
  // 8, the eighth enrollment makes the group full.
  const enrollments = enrollmentsIn(db, group.id);
  return {
    enrolled_count: enrollments.length,
    is_full: group.max_players !== null && enrollments.length >= group.max_players,
    already_enrolled: enrollments.some((row) => row.player_id === child.id),
    nivell_match:
      group.nivell_ids.length === 0 || group.nivell_ids.some((id) => id === child.nivell_id),
  };
}

/**
 * The first failing test gives the message, so a child already in a full group hears of the
 * enrollment, not of the lack of room.
 */
export function requireFreePlace(db: Db, group: ScheduleRow, child: PlayerTableRow): void {
  const place = placeIn(db, group, child);
  if (place.already_enrolled) throw new Refusal(409, 'Ja està inscrit en aquest grup.');
  if (place.is_full) throw new Refusal(409, 'Aquest grup és complet.');
  if (!place.nivell_match) throw new Refusal(409, "Aquest grup és d'un altre nivell.");
}

function subscriptionFor(db: Db, playerId: number, activityId: number) {
  return liveSubscriptionsOf(db, playerId).find((row) =>
    coversActivity(db, db.plans.get(row.plan_id), activityId),
  );
}

/**
 * Counts across activities: the child's current groups in any activity that the plan covers use up
 * the same limit.
 */
function groupsPaidBy(db: Db, { player_id, plan_id }: SubscriptionRow): ScheduleRow[] {
  const plan = db.plans.get(plan_id);
  return groupsOf(db, player_id).filter((group) => coversActivity(db, plan, group.activity_id));
}

/** A place is given without a payment when it is free, already paid, or within the child's plan. */
export function requireCover(db: Db, playerId: number, { activity_id }: ScheduleRow): void {
  const plans = db.plans.where({ activity_id, is_active: true });
  // One free or already paid plan of this activity settles it, whatever the state of the child's
  // subscription.
  if (plans.some((plan) => plan.billing_type === 'free' || hasPaidPlan(db, playerId, plan))) return;

  const subscription = subscriptionFor(db, playerId, activity_id);
  if (!subscription) {
    throw new Refusal(409, 'Cal una subscripció.', { reason: 'no_subscription' });
  }
  if (subscription.status === 'past_due' || subscription.status === 'unpaid') {
    throw new Refusal(409, 'Hi ha un rebut pendent.', { reason: 'blocked_by_payment' });
  }
  // The new group is not counted yet, so this must run before joinGroup. With a limit of 2, a
  // child in one covered group passes and a child in two is refused; a null limit never refuses.
  const limit = db.planPrices.get(subscription.plan_price_id).max_schedules ?? Infinity;
  if (groupsPaidBy(db, subscription).length >= limit) {
    throw new Refusal(409, 'Ha arribat al límit de grups.', { reason: 'plan_limit_reached' });
  }
}

/** A family cannot leave a school's programme, nor the last group of a plan that it still pays. */
export function unenrollCheck(db: Db, playerId: number, group: ScheduleRow): UnenrollCheck {
  if (db.activities.get(group.activity_id).school_id !== null) {
    return { allowed: false, reason: 'school_managed', message: "Ho gestiona l'acadèmia." };
  }
  const subscription = subscriptionFor(db, playerId, group.activity_id);
  if (!subscription?.current_period_end) return { allowed: true };
  // Another group under the same subscription keeps it in use, so this one can be left.
  if (groupsPaidBy(db, subscription).some(({ id }) => id !== group.id)) return { allowed: true };
  return {
    allowed: false,
    reason: 'subscription_still_billing',
    message: 'La subscripció es continuaria cobrant.',
    subscription_id: subscription.id,
  };
}

export function joinGroup(db: Db, schedule_id: number, player_id: number): EnrollmentRow {
  const enrolled_at = db.clock.today();
  return db.enrollments.insert({ schedule_id, player_id, enrolled_at, unenrolled_at: null });
}

export function leaveGroup(db: Db, scheduleId: number, playerId: number): void {
  const enrollment = enrollmentsIn(db, scheduleId).find((row) => row.player_id === playerId);
  // The row is closed with today's date, not removed, which keeps the history. A child who is not
  // in the group changes nothing.
  if (enrollment) enrollment.unenrolled_at = db.clock.today();
}
