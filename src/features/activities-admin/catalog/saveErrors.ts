/*
 * Turns a failed save into a text key by HTTP status, with one table each for plans, prices and
 * allowances, and `inWords` translates the key.
 */
import { errorStatus } from '@/api-client';
import { t, type TextKey } from '@/i18n';
import { PERHAPS_DONE } from '@/lib/errorMessage';

type StatusTexts = Partial<Record<number, TextKey>> & { other: TextKey };

/** Names the text for a failed save, and none while there is no error. */
function keyByStatus(texts: StatusTexts) {
  // An error without a status is looked up under 0, and a status missing from the table gets
  // `other`.
  return (error: unknown): TextKey | null =>
    error ? (texts[errorStatus(error) ?? 0] ?? texts.other) : null;
}

export function inWords(key: TextKey | null): string | null {
  return key && t(key);
}

/**
 * The spread comes first, so an entry below it wins where both name the same status.
 */
export const saveErrorKey = keyByStatus({
  ...PERHAPS_DONE,
  400: 'adminCatalog.error.validation',
  409: 'adminCatalog.error.slugExists',
  422: 'adminCatalog.error.comboAll',
  502: 'adminCatalog.error.stripeSync',
  other: 'adminCatalog.error.generic',
});

export const priceSaveErrorKey = keyByStatus({
  ...PERHAPS_DONE,
  400: 'adminCatalog.prices.error.validation',
  422: 'adminCatalog.prices.error.comboAll',
  502: 'adminCatalog.prices.error.stripeSync',
  other: 'adminCatalog.prices.error.generic',
});

export const allowanceSaveErrorKey = keyByStatus({
  400: 'adminCatalog.allowances.error.validation',
  409: 'adminCatalog.allowances.error.exists',
  422: 'adminCatalog.allowances.error.notCombo',
  other: 'adminCatalog.allowances.error.generic',
});
