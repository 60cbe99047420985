/*
 * Decides whether the current step is complete and, if not, which hint to show. `missingHintKey`
 * picks the checks for the step, and `canNext` rests on its answer, so the button and the hint
 * cannot disagree. In the steps with typed numbers, unreadable text is reported before missing
 * data, because the two need different corrections.
 */
import type { PlanAllowanceBody } from '@/api-client';
import type { TextKey } from '@/i18n';
import { readCents } from '@/lib/money';
import { valueOrNull } from '@/lib/numbers';

import { isLimitText, limitOf, limitsAreReadable } from '../group-form/groupLimits';
import type { BillingForm } from './billingForms';
import type { WizardAllowance, WizardFare, WizardGroup } from './drafts';
import { parseUiDate, parseUiTime } from './typedDates';
import type { WizardState } from './wizardState';

/**
 * An amount that yields no value counts as 0 cents, which `fareValid` then refuses.
 */
export function centsOf(fare: WizardFare): number {
  return valueOrNull(readCents(fare.amountEur)) ?? 0;
}

/** The drafts that say both a type and a number of groups. The others are left out. */
export function completeAllowances(drafts: readonly WizardAllowance[]): PlanAllowanceBody[] {
  // Returning a list of one or none filters and converts in one pass. A draft with type 4 and the
  // text 2 gives one entry, while one without a type, or with 0 groups, gives nothing.
  return drafts.flatMap(({ activityTypeId, maxSchedules }) => {
    const max_schedules = limitOf(maxSchedules) ?? 0;
    return activityTypeId !== null && max_schedules >= 1
      ? [{ activity_type_id: activityTypeId, max_schedules }]
      : [];
  });
}

/**
 * The days are judged by the date mode in use: a weekly group needs a start date that parses, even
 * if dates were listed before, and a dated group needs at least one date. Both need two readable
 * times and a location.
 */
function groupValid(group: WizardGroup): boolean {
  const hasDays =
    group.dateMode === 'dates' ? group.dates.length > 0 : parseUiDate(group.startDate) !== null;
  const hasTimes = parseUiTime(group.startTime) !== null && parseUiTime(group.endTime) !== null;
  return hasDays && hasTimes && group.locationId !== null;
}

/**
 * The internal code counts as a name, so an unnamed single fare only needs a price above 0.
 */
function fareValid(fare: WizardFare): boolean {
  return fare.code.trim() !== '' && centsOf(fare) > 0;
}

function fareIsReadable({ amountEur, maxSchedules }: WizardFare): boolean {
  return readCents(amountEur).kind !== 'unreadable' && isLimitText(maxSchedules);
}

/**
 * Gives only the first gap, in the order in which the basics step shows its fields. The area is
 * optional and is not asked for here.
 */
function missingBasic(state: WizardState, form: BillingForm): TextKey | null {
  if (!state.name.trim()) return 'admin.novaActivitat.missingName';
  if (form.kind === 'activity' && state.activityTypeId === null)
    return 'admin.novaActivitat.missingType';
  if (form.serviceTypePick && state.serviceTypeId === null)
    return 'admin.novaActivitat.missingServiceType';
  if (form.needsSchool && state.schoolId === null) return 'admin.novaActivitat.missingSchool';
  return null;
}

/** What the current step still lacks. */
export function missingHintKey(state: WizardState): TextKey | null {
  const { form, step, groups, fares, allowances } = state;
  if (!form) return null;
  switch (step) {
    case 'basics':
      return missingBasic(state, form);
    case 'schedules':
      if (!groups.every(limitsAreReadable)) return 'admin.novaActivitat.mistypedNumber';
      return groups.length > 0 && groups.every(groupValid)
        ? null
        : 'admin.novaActivitat.missingGroups';
    case 'allowances':
      // All the numbers must be readable, but a single complete allowance is enough. Half-filled
      // ones are dropped, not reported.
      if (!allowances.every(({ maxSchedules }) => isLimitText(maxSchedules)))
        return 'admin.novaActivitat.mistypedNumber';
      return completeAllowances(allowances).length > 0
        ? null
        : 'admin.novaActivitat.missingAllowances';
    case 'prices':
      if (!fares.every(fareIsReadable)) return 'admin.novaActivitat.mistypedNumber';
      // A free form has no amounts to fill in, so the test for a price above 0 must not apply to
      // it.
      return form.priceStyle === 'free' || (fares.length > 0 && fares.every(fareValid))
        ? null
        : 'admin.novaActivitat.missingPrices';
    default:
      return null;
  }
}

/**
 * The form needs its own test, because with none chosen the hint is null just as it is for a
 * complete step.
 */
export function canNext(state: WizardState): boolean {
  return state.form !== null && missingHintKey(state) === null;
}
