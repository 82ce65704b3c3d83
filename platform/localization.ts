import type { DeviceLocale } from './localization.types';

/** The device's languages, country and time zone. */

export function getLocales(): DeviceLocale[] {
  return navigator.languages.map((languageTag) => ({
    languageTag,
    languageCode: new Intl.Locale(languageTag).language,
  }));
}

/**
 * The device's country as an ISO 3166-1 code, or the empty text when it is unknown. Many browsers in Japan have "ja" first
 * and "en-US" second: a language without a country stands for the one where most speak it.
 */
export function getCountry(): string {
  const [first] = navigator.languages;
  return (first && new Intl.Locale(first).maximize().region) ?? '';
}

export const getTimeZone = (): string => Intl.DateTimeFormat().resolvedOptions().timeZone;

/** Screen readers pronounce a page, and browsers choose the shapes of its characters, by the language it names. */
export function setTextLanguage(languageTag: string): void {
  const page = globalThis.document?.documentElement;
  if (page) page.lang = languageTag;
}
