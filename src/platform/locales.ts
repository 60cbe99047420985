import { getLocales } from 'expo-localization';

/** The user's languages, the favourite first. */
export function preferredLocales(): {
  languageTag?: string | null;
  languageCode?: string | null;
}[] {
  return getLocales();
}
