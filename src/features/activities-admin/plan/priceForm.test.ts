/*
 * Checks the pure functions behind the price sheet: when a form may be saved, whether a stored
 * price survives the way into the form and back, and which maximums are offered.
 */
import type { AdminPlanPrice } from '@/api-client';

import {
  canSavePrice,
  NEW_PRICE_FORM,
  opcionsDeGrups,
  type PriceForm,
  priceFormToPayload,
  priceItemToForm,
  priceMeta,
} from './priceForm';

test.each<[Partial<PriceForm>, boolean]>([
  [{}, true],
  [{ amount_eur: '0' }, true],
  [{ amount_eur: '' }, false],
  [{ amount_eur: '-1' }, false],
  [{ amount_eur: '1.234,56' }, false],
  [{ code: '' }, false],
  [{ max_schedules: '', enrollment_mode: 'all' }, false],
  [{ max_schedules: '', enrollment_mode: 'none' }, true],
])('a price with %j can be saved: %j', (changes, savable) => {
  // This base can be saved as it is, so each case turns on its own change alone.
  const form = { ...NEW_PRICE_FORM, code: '1d', amount_eur: '2,5', max_schedules: '1' };
  expect(canSavePrice({ ...form, ...changes })).toBe(savable);
});

test('a stored price goes through the form unchanged', () => {
  const stored = {
    code: 'kit',
    amount_cents: 1999,
    billing_interval: null,
    enrollment_mode: 'none',
    max_schedules: null,
    audience: 'member',
    is_active: false,
  } as const;
  const price: AdminPlanPrice = { id: 1, ...stored };
  // The nulls travel as empty strings and 1999 cents as euro text, and each must come back as it
  // was.
  expect(priceFormToPayload(priceItemToForm(price))).toEqual(stored);
  expect(priceMeta(price)).toBe('19,99 € · Pagament únic · Cap (none) · Inactiva');
});

test.each([
  ['', ['11', '12']],
  ['12', ['11', '12']],
  ['15', ['11', '12', '15']],
])('the choices for the maximum %j end in %j', (current, last) => {
  // Skipping the ten smallest leaves the end of the list, where 15 appears only if it is the
  // current value.
  expect(
    opcionsDeGrups(current)
      .slice(10)
      .map(({ value }) => value),
  ).toEqual(last);
});
