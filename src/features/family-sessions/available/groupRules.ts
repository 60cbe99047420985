import type { EligibleSchedule, Plan } from '@/api-client';
import { comboCoversType, sellablePrices } from '@/features/enrolment';
import { t, tCode } from '@/i18n';
import { formatDate, isoDay, timeRange } from '@/lib/dates';
import { groupNameOf } from '@/lib/sessionLabels';
import { joinWithDots } from '@/lib/text';

import { spansSeveralDays, type AvailableGroup } from './availableSections';

export function isEvent({ activity }: EligibleSchedule): boolean {
  return activity?.type?.name === 'event' || activity?.is_event === true;
}

/** `total` is null for a group without a limit, and for the league, which counts its places apart. */
export function capacityOf(group: EligibleSchedule) {
  const isLeague = group.activity?.type_name === 'league';
  const taken = group.enrolled_count ?? 0;
  const total = isLeague ? null : (group.max_players ?? null);
  return {
    isLeague,
    taken,
    total,
    isFull: group.is_full === true || (total !== null && taken >= total),
    fillPct: total ? Math.min(100, (taken / total) * 100) : 0,
  };
}

function dayText(group: AvailableGroup): string {
  if (spansSeveralDays(group)) return `${group.__days} ${t('enroll.weekDaysSuffix')}`;
  if (group.day_of_week) return tCode('days.short', group.day_of_week, '');
  return formatDate(isoDay(group.start_date));
}

/** "Aleví dilluns · Dl · 17:30–19:00" */
export function groupMetaLine(group: AvailableGroup): string {
  return joinWithDots(
    groupNameOf(group.name, group.activity?.name),
    dayText(group),
    timeRange(group.start_time, group.end_time),
  );
}

/** The plan that would pay for a place: the activity's own, else a combined one. */
export function coveringPlan(group: EligibleSchedule, plans: readonly Plan[]): Plan | null {
  if (group.already_enrolled) return null;
  const { id, school_id, type_id } = group.activity ?? {};
  const onSale = plans.filter((plan) => sellablePrices(plan).length > 0);
  const own = onSale.find((plan) => id != null && plan.activity_id === id);
  // A school's programme is never covered by a combined plan.
  if (own || school_id != null) return own ?? null;
  return onSale.find((plan) => plan.activity_id == null && comboCoversType(plan, type_id)) ?? null;
}

export type ChildStatus = { profilePending: boolean; consentMissing: boolean };

export type GroupAction =
  | 'profilePending'
  | 'consentMissing'
  | 'otherLevel'
  | 'joinClub'
  | 'bookAtClub'
  | 'manage'
  | 'alreadyPaid'
  | 'full'
  | 'enroll';

/** The one thing that a group's card offers. The first rule that holds wins. */
export function groupAction(
  group: EligibleSchedule,
  child: ChildStatus,
  plan: Plan | null,
): GroupAction {
  if (!group.already_enrolled) {
    if (child.profilePending) return 'profilePending';
    if (child.consentMissing) return 'consentMissing';
    if (group.nivell_match === false) return 'otherLevel';
  }
  if (group.is_club) {
    return group.enroll_blocked_reason === 'members_only' ? 'joinClub' : 'bookAtClub';
  }
  if (group.already_enrolled) return 'manage';
  if (plan?.already_paid === true) return 'alreadyPaid';
  return capacityOf(group).isFull ? 'full' : 'enroll';
}
