type DeviceLocale = { languageTag?: string | null; languageCode?: string | null };

const LANGUAGES = ['es', 'ca'] as const;

/** The first of the device's locales that the app has a resource for; Catalan when there is none. */
export function chooseLanguage(locales: readonly DeviceLocale[]) {
  for (const locale of locales) {
    const tag = (locale.languageTag || locale.languageCode || '').toLowerCase();
    const language = LANGUAGES.find((code) => tag.startsWith(code));
    if (language) return language;
  }
  return 'ca';
}
