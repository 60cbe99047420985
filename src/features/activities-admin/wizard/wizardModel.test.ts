/*
 * Checks the wizard's logic without rendering anything: date and time parsing, the drafts, the
 * rules for moving on, the payloads and the lines of the review. Most cases start from filled,
 * which puts a complete set of answers on a chosen form and lets a case override what it is about.
 * The answers are deliberately untidy, with spaces and a decimal comma, so that the payload tests
 * also prove the tidying.
 */
import { BILLING_FORMS, stepsFor, type BillingForm } from './billingForms';
import { emptyFare, emptyGroup, nextGroup, type WizardGroup } from './drafts';
import { fareLine, groupLine } from './reviewLines';
import { canNext, missingHintKey } from './stepRules';
import { parseUiDate, parseUiTime } from './typedDates';
import { buildPlanOnlyPayload, buildWizardPayload } from './wizardPayloads';
import { INITIAL_WIZARD, selectForm, type WizardState } from './wizardState';

/**
 * Category ids follow the order of the codes: subscription_training is 1, one_time is 2 and free
 * is 3. These are the category ids expected in the table of what each form sends.
 */
const LOOKUPS = {
  planCategories: ['subscription_training', 'one_time', 'free'].map((code, index) => ({
    id: index + 1,
    code,
  })),
  serviceTypes: [
    { id: 11, code: 'tecnificacio' },
    { id: 12, code: 'analisi' },
  ],
};

const GROUP: WizardGroup = {
  ...emptyGroup(),
  startDate: '2026-11-18',
  startTime: '9:05',
  endTime: '10:30',
  locationId: 1,
};
/**
 * Raw input as a person might type it: the code is trimmed to "2 dies" and the amount is read as
 * 450 cents.
 */
const FARE = { code: ' 2 dies ', amountEur: '4,5', maxSchedules: '2' };

/**
 * Throws on an unknown key, so a renamed form fails by name instead of as an undefined form later
 * on.
 */
function formOf(key: BillingForm['key']): BillingForm {
  const form = BILLING_FORMS.find((candidate) => candidate.key === key);
  if (!form) throw new Error(`No form ${key}`);
  return form;
}

/**
 * The changes are spread last and so win over the defaults. The allowances remain the two blank
 * ones of the initial state unless a case sets them.
 */
function filled(key: BillingForm['key'], changes: Partial<WizardState> = {}): WizardState {
  const answers = {
    name: ' Nom ',
    activityTypeId: 1,
    serviceTypeId: 5,
    schoolId: 3,
    groups: [GROUP],
    fares: [FARE],
  };
  return { ...INITIAL_WIZARD, form: formOf(key), ...answers, ...changes };
}

test('typed dates and times are normalised, and impossible ones refused', () => {
  // February 29 exists in 2024 but not in 2025, where it would roll over to March 1 and no longer
  // match what was written. April 31 fails in the same way.
  const dates = [
    '2025-9-1',
    ' 1/9/2025 ',
    '2024-02-29',
    '2025-02-29',
    '31/04/2025',
    '2025-13-01',
    '',
  ];
  expect(dates.map(parseUiDate)).toEqual([
    '2025-09-01',
    '2025-09-01',
    '2024-02-29',
    null,
    null,
    null,
    null,
  ]);
  // Hours may have one digit but minutes need two, hence the refusal of 12:5. Seconds are not
  // accepted either.
  expect([' 9:05 ', '23:59', '24:00', '12:5', '09:30:00'].map(parseUiTime)).toEqual([
    '09:05',
    '23:59',
    null,
    null,
    null,
  ]);
});

// The weekday wraps from 7 to 1 instead of reaching 8.
test('the group after a Sunday is a Monday like it, without its name', () => {
  expect(nextGroup([{ ...GROUP, name: 'A', dayOfWeek: 7 }])).toEqual({ ...GROUP, dayOfWeek: 1 });
});

test('choosing a form resets the drafts, and keeps the name and the answers that it also asks for', () => {
  // The school survives because the new form needs one too. The service type is dropped because
  // this form does not let it be picked, and the activity type is dropped on every change of form.
  expect(selectForm(filled('mensual'), formOf('escola_tavmir'))).toMatchObject({
    name: ' Nom ',
    activityTypeId: null,
    serviceTypeId: null,
    schoolId: 3,
    groups: [emptyGroup()],
    fares: [emptyFare('1 dia'), emptyFare('2 dies', '2')],
  });
});

// Each row gives a form, what differs from the filled answers, and the expected hint, with null
// where the step may be left. The second group of the missingGroups row is in dates mode without
// any date. An amount of 1.000 counts as mistyped and is not guessed to be 1 or 1000, while an
// empty maxSchedules is allowed.
test.each<[BillingForm['key'], Partial<WizardState>, string | null]>([
  ['mensual', { step: 'basics', name: ' ' }, 'missingName'],
  ['mensual', { step: 'basics', activityTypeId: null }, 'missingType'],
  ['analisi', { step: 'basics', activityTypeId: null }, null],
  ['mensual', { step: 'basics', serviceTypeId: null }, 'missingServiceType'],
  ['escola_escola', { step: 'basics', schoolId: null }, 'missingSchool'],
  [
    'unic',
    { step: 'schedules', groups: [GROUP, { ...GROUP, dateMode: 'dates' }] },
    'missingGroups',
  ],
  ['unic', { step: 'schedules', groups: [{ ...GROUP, maxPlayers: '1o' }] }, 'mistypedNumber'],
  ['unic', { step: 'schedules', groups: [{ ...GROUP, birthFrom: '20 14' }] }, 'mistypedNumber'],
  [
    'combo',
    { step: 'allowances', allowances: [{ activityTypeId: 1, maxSchedules: '0' }] },
    'missingAllowances',
  ],
  [
    'combo',
    {
      step: 'allowances',
      allowances: [
        { activityTypeId: 1, maxSchedules: '2' },
        { activityTypeId: 2, maxSchedules: '1,5' },
      ],
    },
    'mistypedNumber',
  ],
  ['mensual', { step: 'prices', fares: [{ ...FARE, amountEur: '0' }] }, 'missingPrices'],
  ['mensual', { step: 'prices', fares: [{ ...FARE, amountEur: '1.000' }] }, 'mistypedNumber'],
  ['mensual', { step: 'prices', fares: [{ ...FARE, code: ' ' }] }, 'missingPrices'],
  ['mensual', { step: 'prices', fares: [{ ...FARE, maxSchedules: '2,' }] }, 'mistypedNumber'],
  ['mensual', { step: 'prices', fares: [{ ...FARE, maxSchedules: '' }] }, null],
  ['gratuit', { step: 'prices', fares: [emptyFare()] }, null],
])('%s, case %#: the step lacks what it should', (key, changes, lack) => {
  const state = filled(key, changes);
  // Both functions are checked together, so that a blocked step has a hint and an open one has
  // none.
  expect([canNext(state), missingHintKey(state)]).toEqual([
    lack === null,
    lack && `admin.novaActivitat.${lack}`,
  ]);
});

// The columns are the form, category id, service type id, school id and price. A picked service
// type is sent as it is, here 5, which is not even in the lookups, while 11 is found through the
// form's code. The school is filled in for every form but sent only by those that need it. Free
// forms ignore the fare draft and send a fixed price of 0.
test.each([
  ['mensual', 1, 5, undefined, ['2 dies', 450, 'month', 'pick', 2]],
  ['setmanes', 2, undefined, undefined, ['2 dies', 450, null, 'all', null]],
  ['unic', 2, undefined, undefined, ['2 dies', 450, null, 'pick', null]],
  ['league', 2, undefined, undefined, ['2 dies', 450, null, 'none', null]],
  ['escola_tavmir', 1, 11, 3, ['2 dies', 450, 'month', 'pick', 2]],
  ['escola_escola', 3, 11, 3, ['default', 0, null, 'pick', 1]],
  ['gratuit', 3, undefined, undefined, ['default', 0, null, 'pick', 1]],
] as const)('what %s sends', (key, category_id, service_type_id, school_id, price) => {
  const [code, amount_cents, billing_interval, enrollment_mode, max_schedules] = price;
  // Keys that are undefined count as absent in toEqual, so a form without a service type or school
  // passes either way.
  expect(buildWizardPayload(filled(key), LOOKUPS)).toEqual({
    activity: { name: 'Nom', activity_type_id: 1, school_id },
    plan: {
      category_id,
      service_type_id,
      billing_type: amount_cents ? 'stripe' : 'free',
      is_seasonal: billing_interval === 'month',
    },
    schedules: [expect.anything()],
    prices: [{ code, amount_cents, billing_interval, enrollment_mode, max_schedules }],
  });
});

// Both groups hold a date, but only the one in dates mode may send it. A limit of 0 is sent as 0,
// whereas an empty limit becomes null.
test('a group sends either its weekday or its dates', () => {
  const dates = ['2026-12-01'];
  const groups: WizardGroup[] = [
    { ...GROUP, dates, maxPlayers: '0' },
    { ...GROUP, dates, dateMode: 'dates', name: ' B ' },
  ];
  const shared = {
    start_time: '09:05',
    end_time: '10:30',
    location_id: 1,
    birth_year_from: null,
    birth_year_to: null,
  };
  expect(buildWizardPayload(filled('unic', { groups }), LOOKUPS).schedules).toEqual([
    { ...shared, max_players: 0, day_of_week: 1, start_date: '2026-11-18' },
    { ...shared, max_players: null, name: 'B', dates },
  ]);
});

test('a plan by levels has neither groups nor allowances', () => {
  expect(stepsFor(formOf('analisi'))).toEqual(['form', 'basics', 'prices', 'review']);
  // The fare draft asks for 2 groups, yet max_schedules is null because this form does not show
  // that field. The service type 12 comes from the form's code, not from the picked 5.
  expect(buildPlanOnlyPayload(filled('analisi'), LOOKUPS)).toEqual({
    plan: {
      name: 'Nom',
      category_id: 1,
      service_type_id: 12,
      billing_type: 'stripe',
      is_seasonal: true,
    },
    prices: [expect.objectContaining({ enrollment_mode: 'none', max_schedules: null })],
  });
});

test('the review dates a weekly group from its first session, and counts groups only where a fare chooses them', () => {
  // 18/11/2026 is a Wednesday, so the first Monday session is on the 23rd. The time appears as
  // typed, without the zero that the payload adds.
  expect(groupLine({ ...GROUP, maxPlayers: '1' }, 'Camp')).toBe(
    '· Dilluns des del 23/11/2026 · 9:05–10:30 · Camp · 1 plaça',
  );
  // The same fare mentions its 2 groups only under a form where groups are picked, and the code
  // "default" is left out of the line.
  const fare = { ...FARE, code: 'A' };
  expect(fareLine(fare, formOf('mensual'))).toBe('· A — 4,5 € · deixa triar 2 grups');
  expect(fareLine(fare, formOf('league'))).toBe('· A — 4,5 €');
  expect(fareLine({ ...fare, code: 'default' }, formOf('unic'))).toBe('· 4,5 €');
});
