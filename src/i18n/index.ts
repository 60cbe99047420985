import { createInstance } from 'i18next';

import { preferredLocales } from '@/platform/locales';

import { ca } from './ca';
import es from './es.json';
import type { TextGroup, TextKey, TextValues } from './keys';
import { chooseLanguage } from './language';

export type { TextGroup, TextKey, TextValues };

const catalogue = createInstance();

void catalogue.init({
  resources: { ca: { translation: ca }, es: { translation: es } },
  lng: chooseLanguage(preferredLocales()),
  fallbackLng: 'ca',
  initAsync: false,
  returnEmptyString: true,
  // Keys are also built from server codes, which may hold a colon.
  nsSeparator: false,
  interpolation: { escapeValue: false },
});

/**
 * The plural form is chosen here because Hermes has no `Intl.PluralRules`. Values go in through
 * `replace`, so that a placeholder's name can never be taken for a lookup option.
 */
function lookUp(key: string, values: TextValues | undefined, fallback: string): string {
  const found = [...pluralForms(key, values?.count), key].find(holdsText);
  return found === undefined ? fallback : catalogue.t(found, { replace: blankWhenMissing(values) });
}

/** A field that the server left out shows as nothing, not as its placeholder. */
function blankWhenMissing(values: TextValues = {}) {
  return Object.fromEntries(Object.entries(values).map(([name, value]) => [name, value ?? '']));
}

function pluralForms(key: string, count: number | undefined) {
  if (count === undefined) return [];
  const form = count === 1 ? `${key}_one` : `${key}_other`;
  return count === 0 ? [`${key}_zero`, form] : [form];
}

function holdsText(key: string) {
  return typeof catalogue.getResource('ca', 'translation', key) === 'string';
}

/** A text of the catalogue. The language is settled at start-up, so this needs no hook. */
export function t(key: TextKey, values?: TextValues): string {
  return lookUp(key, values, key);
}

/** The label of a server code within a group of texts; without one, `fallback` or the code itself. */
export function tCode(
  group: TextGroup,
  code: string | number | null | undefined,
  fallback: string = String(code ?? ''),
  values?: TextValues,
): string {
  return lookUp(`${group}.${code}`, values, fallback);
}
