/*
 * Defines what the administrator has typed so far for groups, fares and allowances, and makes the
 * blank or prefilled drafts that the steps begin with. Amounts and limits stay as text, so a
 * half-typed value can be kept on screen, and they are turned into numbers only when they are
 * checked or shown.
 */
import { NO_DATES, type DateList } from '../group-form/groupCalendar';
import { NO_LIMITS, type GroupLimits } from '../group-form/groupLimits';
import type { BillingForm } from './billingForms';

export type WizardGroup = GroupLimits &
  DateList & {
    name: string;
    /**
     * Decides which fields count: `dates` uses the list of dates, while `weekly` uses `dayOfWeek`
     * and `startDate`.
     */
    dateMode: 'weekly' | 'dates';
    dayOfWeek: number;
    startDate: string;
    startTime: string;
    endTime: string;
    locationId: number | null;
  };

export type WizardFare = { code: string; amountEur: string; maxSchedules: string };

export type WizardAllowance = { activityTypeId: number | null; maxSchedules: string };

/** The code of a plan's only fare, which needs no name. */
export const INTERNAL_FARE_CODE = 'default';

export function emptyGroup(): WizardGroup {
  return {
    ...NO_LIMITS,
    ...NO_DATES,
    name: '',
    dateMode: 'weekly',
    dayOfWeek: 1,
    startDate: '',
    startTime: '',
    endTime: '',
    locationId: null,
  };
}

/** As a rule the next group is the last one again, a day later. */
export function nextGroup(groups: readonly WizardGroup[]): WizardGroup {
  const last = groups.at(-1);
  // Weekdays run from 1 to 7 and wrap round: 3 becomes 4, and 7 becomes 7 % 7 + 1 = 1. The copy is
  // shallow, so lists inside it are shared with the last group and must be replaced, never changed
  // in place.
  return last ? { ...last, name: '', dayOfWeek: (last.dayOfWeek % 7) + 1 } : emptyGroup();
}

export function emptyFare(code = '', maxSchedules = '1'): WizardFare {
  return { code, amountEur: '', maxSchedules };
}

export function emptyAllowance(): WizardAllowance {
  return { activityTypeId: null, maxSchedules: '1' };
}

/**
 * Forms without suggestions of their own get one fare with the internal code, which the prices
 * step and the review recognise in order to leave its name out.
 */
export function defaultFares(form: BillingForm): WizardFare[] {
  switch (form.key) {
    case 'combo':
      return [emptyFare('combo', '3')];
    case 'analisi':
      return ['Bàsic', 'Intermig', 'Avançat', 'Pro'].map((code) => emptyFare(code));
    case 'league':
      return [emptyFare('Inscripció'), emptyFare('Equipació (opcional)')];
    case 'mensual':
    case 'escola_tavmir':
      return [emptyFare('1 dia'), emptyFare('2 dies', '2')];
    default:
      return [emptyFare(INTERNAL_FARE_CODE)];
  }
}
