/*
 * Holds the table of ways to charge and answers the questions that depend on the chosen one. Rows
 * are put together from shared constants, and their flags tell the steps, the validation and the
 * review which fields to show or require. `stepsFor` turns a row's kind into the order of the
 * steps, which the progress bar counts as well.
 */
import type { BillingInterval, BillingType, EnrollmentMode } from '@/api-client';
import type { TextKey } from '@/i18n';
import { groupBy } from '@/lib/collections';

/** A way of charging, which decides the wizard's steps and the plan that it creates. */
export type BillingForm = {
  key:
    | 'mensual'
    | 'combo'
    | 'analisi'
    | 'club'
    | 'setmanes'
    | 'unic'
    | 'league'
    | 'escola_tavmir'
    | 'escola_escola'
    | 'gratuit';
  /** Only "activity" creates groups; "combo" and "tiers" are a plan alone, and the club has its own screen. */
  kind: 'activity' | 'combo' | 'tiers' | 'membership';
  /**
   * The heading under which the form step lists this row. It has no effect on the steps or the
   * validation.
   */
  group: 'sub' | 'once' | 'school' | 'free';
  categoryCode: string;
  /** The administrator picks the service type. */
  serviceTypePick?: boolean;
  serviceTypeCode?: string;
  billing: BillingType;
  /**
   * Null where nothing recurs, as in the one-off and the free rows.
   */
  interval: BillingInterval | null;
  enrollment: EnrollmentMode;
  /** Any number of named fares, a single unnamed one, or none. */
  priceStyle: 'fares' | 'single' | 'free';
  needsSchool?: boolean;
  /** Each fare says how many groups it lets the family choose. */
  showMaxSchedules?: boolean;
};

const MONTHLY = {
  categoryCode: 'subscription_training',
  billing: 'stripe',
  interval: 'month',
  priceStyle: 'fares',
} as const;
/**
 * Shared by the monthly forms whose fares differ in how many groups they cover, such as one fare
 * for 1 and another for 2.
 */
const BY_DAYS = { ...MONTHLY, enrollment: 'pick', showMaxSchedules: true } as const;
const ONE_OFF = {
  kind: 'activity',
  group: 'once',
  categoryCode: 'one_time',
  billing: 'stripe',
  interval: null,
} as const;
const FREE = {
  categoryCode: 'free',
  billing: 'free',
  interval: null,
  enrollment: 'pick',
  priceStyle: 'free',
} as const;
/**
 * Says nothing about charging, so it has to be spread together with `BY_DAYS` or `FREE` to make a
 * full row.
 */
const AT_SCHOOL = {
  kind: 'activity',
  group: 'school',
  serviceTypeCode: 'tecnificacio',
  needsSchool: true,
} as const;

/**
 * In each row a later property replaces an earlier one, so overrides must follow the spread:
 * `club` takes `subscription_training` and `fares` from `MONTHLY`, then replaces them with
 * `subscription_club` and `single`. The chosen form is recognised by object identity in the form
 * step, so pass these very objects around and not copies.
 */
export const BILLING_FORMS: readonly BillingForm[] = [
  { key: 'mensual', ...BY_DAYS, kind: 'activity', group: 'sub', serviceTypePick: true },
  { key: 'combo', ...BY_DAYS, kind: 'combo', group: 'sub' },
  {
    key: 'analisi',
    ...MONTHLY,
    kind: 'tiers',
    group: 'sub',
    serviceTypeCode: 'analisi',
    enrollment: 'none',
  },
  {
    key: 'club',
    ...MONTHLY,
    kind: 'membership',
    group: 'sub',
    categoryCode: 'subscription_club',
    serviceTypeCode: 'club',
    enrollment: 'none',
    priceStyle: 'single',
  },
  { key: 'setmanes', ...ONE_OFF, enrollment: 'all', priceStyle: 'single' },
  { key: 'unic', ...ONE_OFF, enrollment: 'pick', priceStyle: 'single' },
  { key: 'league', ...ONE_OFF, enrollment: 'none', priceStyle: 'fares' },
  { key: 'escola_tavmir', ...AT_SCHOOL, ...BY_DAYS },
  { key: 'escola_escola', ...AT_SCHOOL, ...FREE },
  { key: 'gratuit', ...FREE, kind: 'activity', group: 'free' },
];

/**
 * Pairs of a group and its forms, spread into an array once on load so that the form step can map
 * over them at each render.
 */
export const BILLING_FORM_GROUPS = [...groupBy(BILLING_FORMS, (form) => form.group)];

const PICKABLE_SERVICES = [
  'tecnificacio',
  'entrenament_grup',
  'entrenament_individual',
  'tavmir_pro',
];

/**
 * Both conditions must hold: a service on the list is still left out when its `grants_enrollment`
 * is false or null.
 */
export function isPickableService(service: {
  code?: string | null;
  grants_enrollment?: boolean | null;
}): boolean {
  return Boolean(service.grants_enrollment) && PICKABLE_SERVICES.includes(service.code ?? '');
}

export type WizardStep = 'form' | 'basics' | 'schedules' | 'allowances' | 'prices' | 'review';

/**
 * The array order is the order of the steps. The default branch serves both `activity` and a form
 * not chosen yet, and only `combo` swaps the schedules for allowances.
 */
export function stepsFor(form: BillingForm | null): WizardStep[] {
  switch (form?.kind) {
    case 'combo':
      return ['form', 'basics', 'allowances', 'prices', 'review'];
    case 'membership':
    case 'tiers':
      return ['form', 'basics', 'prices', 'review'];
    default:
      return ['form', 'basics', 'schedules', 'prices', 'review'];
  }
}

/**
 * The interval is tested first, so all monthly forms share one text. `setmanes` has a null
 * interval like the other one-off forms and can only be told apart by its key.
 */
export function farePlaceholderKey(form: BillingForm): TextKey {
  if (form.interval === 'month') return 'admin.novaActivitat.fareAmountPlaceholderMonth';
  if (form.key === 'setmanes') return 'admin.novaActivitat.fareAmountPlaceholderWeek';
  return 'admin.novaActivitat.fareAmountPlaceholderOnce';
}
