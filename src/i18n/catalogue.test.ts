/*
 * Checks the choice of language and the lookup of texts against the real catalogue. The expected
 * texts are Catalan, so the language settled when the module loads must be Catalan too.
 */
import { t, tCode } from '.';
import { chooseLanguage } from './language';

// The device's order decides: English is skipped, then "ES-MX" wins over the later "ca", whatever
// its case.
test.each([
  [[], 'ca'],
  [[{ languageTag: 'en-US' }], 'ca'],
  [[{ languageTag: 'gl-ES' }, { languageTag: 'ca-ES' }], 'ca'],
  [[{ languageTag: 'en' }, { languageTag: 'ES-MX' }, { languageTag: 'ca' }], 'es'],
  [[{ languageTag: '', languageCode: 'es' }], 'es'],
  [[{ languageTag: null, languageCode: null }], 'ca'],
])('the locales %j choose %s', (locales, language) => {
  expect(chooseLanguage(locales)).toBe(language);
});

describe('on an engine without Intl.PluralRules', () => {
  beforeEach(() => {
    // Throws on use, as a missing class would, so a lookup passes only if the plural form is
    // picked without it.
    jest.spyOn(Intl, 'PluralRules').mockImplementation(() => {
      throw new TypeError('Intl.PluralRules is not a constructor');
    });
  });

  // Only exactly 1 is singular, so 0.5 takes the plural, and large numbers get no thousands
  // separator.
  test.each([
    [0, '0 dies endavant'],
    [1, '1 dia endavant'],
    [0.5, '0.5 dies endavant'],
    [1_000_000, '1000000 dies endavant'],
  ])('a count of %d reads "%s"', (count, text) => {
    expect(t('common.forcedDateAhead', { count })).toBe(text);
  });

  test('zero has its own form where the set has one, and a bare key serves as the plural', () => {
    expect(t('adminHolidays.savedBody', { count: 0 })).toMatch(/no hi havia cap sessió/);
    expect(t('public.calendarScreen.sessionsCount', { count: 1 })).toBe('1 sessió');
    expect(t('public.calendarScreen.sessionsCount', { count: 3 })).toBe('3 sessions');
  });
});

// These are placeholder and nesting syntax to i18next, and replacement patterns to
// `String.replace`.
test.each(['<b>A & B</b>', '{{date}}', '$t(common.save)', '$& $1'])(
  'the value %s is shown as typed',
  (date) => {
    expect(t('common.forcedDate', { date })).toBe(`⚠ DATA FORÇADA A ${date} — entorn de proves`);
  },
);

test('a server code shows its label, else the fallback, else itself', () => {
  expect(tCode('adminParams.monthsShort', 11)).toBe('Des');
  expect(tCode('adminParams.keys', 'league_draft_info.unit', 'none')).toBe('');
  expect(tCode('roles', 'janitor', 'Altres')).toBe('Altres');
  expect(tCode('roles', 'janitor')).toBe('janitor');
  // Plain objects inherit a `constructor`, which is a function, so `holdsText` turns it down.
  expect(tCode('roles', 'constructor')).toBe('constructor');
  expect(tCode('roles', null)).toBe('');
});
