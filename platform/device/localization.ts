import type { DeviceLocale } from './localization.types';

export function getLocales(): DeviceLocale[] {
  return navigator.languages.map((languageTag) => ({
    languageTag,
    languageCode: new Intl.Locale(languageTag).language,
  }));
}

/**
 * Returns the device's country as an ISO 3166-1 code, or an empty string if it is unknown. Only the first language
 * counts. If it has no country, such as "ja", this is the country where most people speak it.
 */
export function getCountry(): string {
  const [first] = navigator.languages;
  if (!first) return '';
  const locale = new Intl.Locale(first);
  // Most locales contain a region, and `maximize` is slow on old phones.
  return locale.region ?? locale.maximize().region ?? '';
}

export const getTimeZone = (): string => Intl.DateTimeFormat().resolvedOptions().timeZone;

/** Sets the page's language, which affects how text is pronounced, and how some characters are rendered. */
export function setTextLanguage(languageTag: string): void {
  const page = globalThis.document?.documentElement;
  if (page) page.lang = languageTag;
}
