/*
 * Derives what the activity list shows and filters by: the billing bucket of an activity, its
 * caption, its line of prices and the reasons it can't be sold. Plans and combo plans are treated
 * as one list throughout. The functions are pure and keep no state, and they lean on the join
 * helpers to drop absent parts, so callers pass null or false for a part that does not apply.
 */
import type { Activity, ActivityPlan } from '@/api-client';
import { t, tCode } from '@/i18n';
import { formatEuros } from '@/lib/money';
import { joinFilled, joinWithDots } from '@/lib/text';

export const BILLING_BUCKETS = ['season', 'oneTime', 'club', 'free', 'none'] as const;

type BillingBucket = (typeof BILLING_BUCKETS)[number];
export type BucketFilter = BillingBucket | 'all';

/** In order of precedence, for an activity that is sold in more than one way. */
const BUCKET_CATEGORIES: [BillingBucket, string[]][] = [
  ['season', ['subscription_training']],
  ['oneTime', ['one_time']],
  ['club', ['subscription_club', 'subscription_club_plus', 'club_seat_monthly']],
  ['free', ['free']],
];

function plansOf(activity: Activity): ActivityPlan[] {
  return [...(activity.plans ?? []), ...(activity.combo_plans ?? [])];
}

/**
 * The club flag of the type wins before any plan is looked at, so a club activity with a training
 * plan is still "club".
 */
export function billingBucket(activity: Activity): BillingBucket {
  if (activity.activity_type?.is_club) return 'club';
  const plans = plansOf(activity);
  // The search runs over the buckets, not the plans, so the order of the table decides and the
  // order of the plans does not: one_time beside subscription_training gives "season". A plan
  // without a category matches nothing.
  const match = BUCKET_CATEGORIES.find(([, categories]) =>
    plans.some((plan) => categories.includes(plan.category ?? '')),
  );
  return match?.[0] ?? 'none';
}

export function inBucket(activities: Activity[], bucket: BucketFilter): Activity[] {
  if (bucket === 'all') return activities;
  return activities.filter((activity) => billingBucket(activity) === bucket);
}

/** "Entrenament · 2 grups (+1 retirat) · preavís 24 h" */
export function activityMeta(activity: Activity): string {
  const total = activity.schedules_count ?? 0;
  // Without a count of active groups, all of them are taken as active and no retired part appears.
  // With 3 in total and 2 active, the text says 2 groups and 1 retired.
  const active = activity.active_schedules_count ?? total;
  const hours = activity.min_notice_hours;
  return joinWithDots(
    activity.activity_type?.label,
    joinFilled(' ', [
      t('admin.activitats.patternsCount', { count: active }),
      active < total && t('admin.activitats.retiredCount', { count: total - active }),
    ]),
    hours != null && t('admin.activitats.noticeHours', { hours }),
  );
}

function startingPrice({ from_cents, billing_interval }: ActivityPlan): string | null {
  // A price of 0 is a real price and is shown; a missing one gives null, which leaves the plan's
  // name standing alone in the line.
  if (from_cents == null) return null;
  const period = billing_interval === 'month' ? t('admin.activitats.perMonth') : '';
  return `${formatEuros(from_cents)}${period}`;
}

export function plansLine(activity: Activity): string {
  return joinWithDots(...plansOf(activity).flatMap((plan) => [plan.name, startingPrice(plan)]));
}

/** An activity that has been switched off is not meant to sell, so it needs no warning. */
export function failsToSell(activity: Activity): boolean {
  return activity.sellable === false && Boolean(activity.is_active);
}

/** A reason that the catalogue has no words for is left out. */
export function unsellableReasons(activity: Activity): string {
  const codes = failsToSell(activity) ? (activity.sellable_issues ?? []) : [];
  return joinWithDots(...codes.map((code) => tCode('admin.activitats.sellableIssue', code, '')));
}
