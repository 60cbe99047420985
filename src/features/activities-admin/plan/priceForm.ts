/*
 * Converts a price between what the API stores and what the sheet edits, and holds the rules and
 * texts that go with it. A stored price enters by priceItemToForm and leaves by
 * priceFormToPayload; in between, canSavePrice tells whether the form is complete. The form keeps
 * text and empty strings where the API has numbers and nulls, so the two conversions must stay
 * each other's inverse.
 */
import type {
  AdminPlanPrice,
  BillingInterval,
  EnrollmentMode,
  PlanPriceBody,
  PriceAudience,
} from '@/api-client';
import { t, tCode } from '@/i18n';
import { centsToEurInput, readCents } from '@/lib/money';
import { valueOrNull } from '@/lib/numbers';
import { joinWithDots } from '@/lib/text';
import type { SelectOption } from '@/ui';

export type PriceForm = {
  code: string;
  /**
   * Kept as typed, so a half-finished or unreadable amount can stay in the field.
   */
  amount_eur: string;
  /** Empty for a one-off payment. */
  billing_interval: BillingInterval | '';
  enrollment_mode: EnrollmentMode;
  /** Empty for a price that gives no right to a group. */
  max_schedules: string;
  audience: PriceAudience;
  is_active: boolean;
};

export const NEW_PRICE_FORM: PriceForm = {
  code: '',
  amount_eur: '',
  billing_interval: 'month',
  enrollment_mode: 'pick',
  max_schedules: '',
  audience: 'all',
  is_active: true,
};

const USUAL_MAX_GROUPS = 12;

function eurInputToCents(text: string): number | null {
  return valueOrNull(readCents(text));
}

/**
 * A missing interval becomes the empty string, the one-off payment, and not the month that a new
 * form starts with. Otherwise, editing a one-off price would turn it into a monthly one.
 */
export function priceItemToForm(price: AdminPlanPrice): PriceForm {
  return {
    code: price.code ?? '',
    amount_eur: centsToEurInput(price.amount_cents ?? 0),
    billing_interval: price.billing_interval ?? '',
    enrollment_mode: price.enrollment_mode ?? 'pick',
    max_schedules: String(price.max_schedules ?? ''),
    audience: price.audience ?? 'all',
    is_active: price.is_active ?? true,
  };
}

/** Null while the amount cannot be read. */
export function priceFormToPayload(form: PriceForm): PlanPriceBody | null {
  const cents = eurInputToCents(form.amount_eur);
  // Compared with null because 0 cents is a valid amount.
  if (cents === null) return null;
  // The empty maximum is tested explicitly, since Number('') is 0 and would be sent as a maximum
  // of zero instead of none.
  return {
    code: form.code,
    amount_cents: cents,
    billing_interval: form.billing_interval || null,
    enrollment_mode: form.enrollment_mode,
    max_schedules: form.max_schedules === '' ? null : Number(form.max_schedules),
    audience: form.audience,
    is_active: form.is_active,
  };
}

/** Such a price would be charged and enrol nobody. */
export function priceNeedsMaxSchedules(form: PriceForm): boolean {
  return form.enrollment_mode !== 'none' && form.max_schedules === '';
}

export function canSavePrice(form: PriceForm): boolean {
  return (
    form.code !== '' && eurInputToCents(form.amount_eur) !== null && !priceNeedsMaxSchedules(form)
  );
}

/** The usual maximums, and a larger stored one so that an edit does not lose it. */
export function opcionsDeGrups(current: string): SelectOption[] {
  const counts = Array.from({ length: USUAL_MAX_GROUPS }, (_, index) => index + 1);
  // An empty string gives 0 and so adds nothing. With "15" the list runs from 1 to 12 and ends in
  // 15; with "12" nothing is added, which avoids a duplicate.
  const stored = Number(current);
  if (Number.isInteger(stored) && stored > USUAL_MAX_GROUPS) counts.push(stored);
  return counts.map((count) => ({ value: String(count), label: String(count) }));
}

export function intervalLabel(interval: PriceForm['billing_interval']): string {
  return t(
    interval ? 'adminCatalog.prices.interval.month' : 'adminCatalog.prices.interval.oneTime',
  );
}

/** "4,5 € · Mensual · Tria (pick)" */
export function priceMeta(price: AdminPlanPrice): string {
  // Taken through the form so that the row and the sheet share the same defaults and the same way
  // of writing the amount.
  const { amount_eur, billing_interval, enrollment_mode, is_active } = priceItemToForm(price);
  return joinWithDots(
    `${amount_eur} €`,
    intervalLabel(billing_interval),
    tCode('adminCatalog.prices.mode', enrollment_mode),
    !is_active && t('adminCatalog.prices.inactive'),
  );
}
