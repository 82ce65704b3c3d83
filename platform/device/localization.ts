import type { DeviceLocale } from './localization.types';

/** The device's languages, country and time zone. */

export function getLocales(): DeviceLocale[] {
  return navigator.languages.map((languageTag) => ({
    languageTag,
    languageCode: new Intl.Locale(languageTag).language,
  }));
}

/**
 * The device's country as an ISO 3166-1 code, or an empty text if it is unknown. Only the first language counts; one
 * without a country, such as "ja", returns the country where most people speak it.
 */
export function getCountry(): string {
  const [first] = navigator.languages;
  if (!first) return '';
  const locale = new Intl.Locale(first);
  // Most languages name their country, and the table of the others takes a slow phone long to read.
  return locale.region ?? locale.maximize().region ?? '';
}

export const getTimeZone = (): string => Intl.DateTimeFormat().resolvedOptions().timeZone;

/**
 * Tells the browser the language of the texts, by which screen readers pronounce them and some characters are rendered.
 */
export function setTextLanguage(languageTag: string): void {
  const page = globalThis.document?.documentElement;
  if (page) page.lang = languageTag;
}
