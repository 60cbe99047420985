/*
 * Turns the drafts into the lines of text for the review and tells whether the fares promise more
 * groups than exist. Values come straight from the typed text, so each line has to cope with parts
 * that are blank.
 */
import { t, tCode } from '@/i18n';
import { firstOccurrenceOnOrAfter, formatDateDisplay } from '@/lib/dates';
import { joinFilled, joinWithDots } from '@/lib/text';

import { limitOf } from '../group-form/groupLimits';
import type { BillingForm } from './billingForms';
import { INTERNAL_FARE_CODE, type WizardFare, type WizardGroup } from './drafts';
import type { WizardAnswers } from './wizardState';

function daysText({ dateMode, dates, dayOfWeek, startDate }: WizardGroup): string {
  if (dateMode === 'dates')
    return dates.map(formatDateDisplay).join(', ') || t('admin.novaActivitat.reviewNoDates');
  const weekday = tCode('days.full', dayOfWeek);
  if (!startDate) return weekday;
  // The start date need not fall on the chosen weekday: a start on a Wednesday for a Monday group
  // is shown as the Monday five days later.
  const firstDay = formatDateDisplay(firstOccurrenceOnOrAfter(startDate, dayOfWeek));
  return `${weekday} ${t('admin.novaActivitat.reviewFrom')} ${firstDay}`;
}

export function groupLine(group: WizardGroup, locationName: string | undefined): string {
  const { startTime, endTime } = group;
  // Null means no limit. Comparing with null, not testing for truth, keeps a limit of 0 visible.
  const places = limitOf(group.maxPlayers);
  return `· ${joinWithDots(
    daysText(group),
    startTime && endTime && `${startTime}–${endTime}`,
    locationName,
    places !== null && t('admin.novaActivitat.reviewPlaces', { count: places }),
  )}`;
}

/**
 * A `2 dies` fare typed as 45 reads `2 dies — 45 €`, and a blank amount reads as 0. A `combo` also
 * has `showMaxSchedules`, but the kind test keeps the number of groups off its line.
 */
export function fareLine({ code, amountEur, maxSchedules }: WizardFare, form: BillingForm): string {
  const price = joinFilled(' — ', [code !== INTERNAL_FARE_CODE && code, `${amountEur || 0} €`]);
  const choosesGroups = form.kind === 'activity' && form.showMaxSchedules;
  const count = limitOf(maxSchedules) ?? 0;
  return `· ${joinWithDots(price, choosesGroups && t('admin.novaActivitat.reviewFareGroups', { count }))}`;
}

/** Whether a family could pay for more days than there are groups. */
export function sellsMissingGroups({ fares, groups }: WizardAnswers, form: BillingForm): boolean {
  if (form.kind !== 'activity' || form.priceStyle === 'free') return false;
  // With one group, a fare for 2 gives 2 > 1 and so true. A fare with no readable number counts as
  // 0 and never triggers this.
  return fares.some((fare) => (limitOf(fare.maxSchedules) ?? 0) > groups.length);
}
