import { preferredLocales } from '@/platform/locales';

import { ca } from './ca';
import es from './es.json';
import type { TextGroup, TextKey, TextValues } from './keys';
import { chooseLanguage } from './language';

export type { TextGroup, TextKey, TextValues };

const chosen = { ca, es }[chooseLanguage(preferredLocales())];

/** The plural form is chosen here because Hermes has no `Intl.PluralRules`. */
function lookUp(key: string, values: TextValues | undefined, fallback: string): string {
  for (const form of [...pluralForms(key, values?.count), key]) {
    const text = textAt(chosen, form) ?? textAt(ca, form);
    if (text !== undefined) return values ? fillIn(text, values) : text;
  }
  return fallback;
}

function pluralForms(key: string, count: number | undefined) {
  if (count === undefined) return [];
  const form = count === 1 ? `${key}_one` : `${key}_other`;
  return count === 0 ? [`${key}_zero`, form] : [form];
}

/** Follows own members only: keys are also built from server codes, such as "constructor". */
function textAt(catalogue: object, key: string): string | undefined {
  let found: unknown = catalogue;
  for (const name of key.split('.')) {
    if (typeof found !== 'object' || found === null) return undefined;
    found = Object.getOwnPropertyDescriptor(found, name)?.value;
  }
  return typeof found === 'string' ? found : undefined;
}

/** In one pass, so that a value which looks like a placeholder is shown as typed. */
function fillIn(text: string, values: TextValues): string {
  return text.replace(/\{\{(\w+)\}\}/g, (placeholder, name: string) =>
    name in values ? String(values[name] ?? '') : placeholder,
  );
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
