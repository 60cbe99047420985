/*
 * Checks the pure rules of the activity form, the activity list and the group titles, without
 * rendering anything. Small builders make records with just the fields a case needs, and tables of
 * cases pin down the precedence of billing and the reading of limits. The expected texts are the
 * Catalan ones, so a change of wording in the catalogue can fail these tests too.
 */
import type { Activity, SellableIssue } from '@/api-client';

import {
  activityFormToBody,
  activityToForm,
  areaOptions,
  isMaxEnrollmentsMistyped,
  parseMaxEnrollments,
  typeOptions,
} from './activityForm';
import { activityMeta, billingBucket, plansLine, unsellableReasons } from './activityListRules';
import { groupTitle } from './groupRowTexts';

const activity = (fields: Partial<Activity>): Activity => ({ id: 1, name: 'Campus', ...fields });
/**
 * Makes one plan per category given, with its index as id; null stands for a plan that has no
 * category.
 */
const plans = (...categories: (string | null)[]) =>
  categories.map((category, id) => ({ id, name: 'Pla', category }));
const TYPE = { id: 3, name: 'training', label: 'Entrenament' };

// The plans in a row are often listed against the order of precedence, so a rule that took the
// first plan would fail: "free" before "club_seat_monthly" must still give "club".
test.each<[string, Partial<Activity>]>([
  ['club', { activity_type: { ...TYPE, is_club: true }, plans: plans('subscription_training') }],
  ['season', { plans: plans('one_time'), combo_plans: plans('subscription_training') }],
  ['oneTime', { plans: plans('subscription_club', 'one_time') }],
  ['club', { plans: plans('free', 'club_seat_monthly') }],
  ['free', { plans: plans(null, 'free') }],
  ['none', { plans: plans(null) }],
  ['none', {}],
])('an activity is billed as %s: %j', (bucket, fields) => {
  expect(billingBucket(activity(fields))).toBe(bucket);
});

test('a row tells the groups, the notice and the starting prices', () => {
  const row = activity({
    activity_type: TYPE,
    schedules_count: 3,
    min_notice_hours: 0,
    plans: [{ id: 1, name: 'Escola', from_cents: 4500, billing_interval: 'month' }],
    combo_plans: [
      { id: 2, name: 'Obert', from_cents: 0 },
      { id: 3, name: 'Combo', from_cents: null },
    ],
  });
  // A notice of 0 hours must be shown, not dropped as if it were missing, and without an active
  // count all 3 groups count as active.
  expect(activityMeta(row)).toBe('Entrenament · 3 grups · preavís 0 h');
  expect(activityMeta({ ...row, active_schedules_count: 2 })).toContain('2 grups (+1 retirat)');
  // The combo plans follow the plain ones. "Obert" costs 0 and shows it, while "Combo" has no
  // price and shows its name alone.
  expect(plansLine(row)).toBe('Escola · 45,00 €/mes · Obert · 0,00 € · Combo');
});

test('only an active activity says why it does not sell, and only in known words', () => {
  // The catalogue has a text for the second code only, so the first must vanish without leaving a
  // separator behind.
  const sellable_issues = ['no_venue', 'no_schedule'] as SellableIssue[];
  const unsold = activity({ sellable: false, sellable_issues });
  expect(unsellableReasons({ ...unsold, is_active: true })).toBe(
    "Sense grups actius: ningú s'hi pot inscriure",
  );
  expect(unsellableReasons({ ...unsold, is_active: false })).toBe('');
});

// The rows cover both sides of the upper bound, 32767 and 32768. "1.000" and "1,000" are refused
// rather than guessed to be 1 or 1000, whereas "12.0" is a whole number and passes.
test.each([
  [' 25 ', 25, false],
  ['12.0', 12, false],
  ['32767', 32767, false],
  ['  ', null, false],
  ['0', null, false],
  ['32768', null, true],
  ['2.5', null, true],
  ['1,000', null, true],
  ['1.000', null, true],
  ['0,0', null, true],
  ['-3', null, true],
  ['vint', null, true],
])('the maximum %j reads as %j; mistyped: %j', (text, limit, mistyped) => {
  expect(parseMaxEnrollments(text)).toBe(limit);
  expect(isMaxEnrollmentsMistyped(text)).toBe(mistyped);
});

test('a bare record is saved with its defaults, and with no type', () => {
  const form = { ...activityToForm(activity({})), headline: 'Vine', scheduleNote: '  ' };
  // toEqual ignores keys whose value is undefined, which is why the missing type needs no line
  // here.
  expect(activityFormToBody(form)).toEqual({
    name: 'Campus',
    description: null,
    min_notice_hours: 0,
    is_active: true,
    is_public: false,
    public_headline: 'Vine',
    public_schedule_note: null,
    max_enrollments: null,
    school_id: null,
    attendance_confirmation_required: false,
    requires_matricula: true,
    area_id: null,
  });
  // Text that is no number gives null, unlike a blank field, which gives 0.
  expect(activityFormToBody({ ...form, noticeHours: 'dues' }).min_notice_hours).toBeNull();
});

test('a retired type or area is offered only while it is chosen', () => {
  // Ids 1 to 4 are in turn active, retired, retired and without a flag.
  const records = [true, false, false, undefined].map((is_active, index) => ({
    ...TYPE,
    id: index + 1,
    is_active,
  }));
  expect(typeOptions(records, '2').map(({ value }) => value)).toEqual(['1', '2']);
  // An area without the flag counts as active, so 4 is offered here though typeOptions leaves it
  // out. The leading empty value is the choice of no area.
  expect(areaOptions(records, '2').map(({ value }) => value)).toEqual(['', '1', '2', '4']);
});

test('an unnamed group goes by its day and hours', () => {
  const group = { id: 1, name: null, start_time: '17:30', end_time: '18:30' };
  expect(groupTitle({ ...group, day_of_week: 3 })).toBe('Dc. 17:30–18:30');
  expect(groupTitle(group)).toBe('Esd. 17:30–18:30');
});
