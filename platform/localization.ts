import type { DeviceLocale } from './localization.types';

/** The device's languages, country and time zone. */

export function getLocales(): DeviceLocale[] {
  return navigator.languages.map((languageTag) => ({
    languageTag,
    languageCode: new Intl.Locale(languageTag).language,
  }));
}

/** The device's country as an ISO 3166-1 code, or the empty text when it is unknown. */
export function getCountry(): string {
  const tag = navigator.languages.find((language) => new Intl.Locale(language).region);
  return (tag && new Intl.Locale(tag).region) ?? '';
}

export const getTimeZone = (): string => Intl.DateTimeFormat().resolvedOptions().timeZone;

/** Screen readers pronounce a page, and browsers choose the shapes of its characters, by the language it names. */
export function setTextLanguage(languageTag: string): void {
  const page = globalThis.document?.documentElement;
  if (page) page.lang = languageTag;
}
