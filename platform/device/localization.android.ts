/*
 * Reads the languages, country and time zone from Expo, with a fallback for each value that may be
 * missing.
 */
import { getCalendars, getLocales as getExpoLocales } from 'expo-localization';
import type { DeviceLocale } from './localization.types';

/**
 * Without a language code, the first part of the tag is used: "en-GB" gives "en".
 */
export function getLocales(): DeviceLocale[] {
  return getExpoLocales().map(({ languageTag, languageCode }) => ({
    languageTag,
    languageCode: languageCode ?? languageTag.split('-')[0] ?? '',
  }));
}

export const getCountry = (): string => getExpoLocales()[0].regionCode ?? '';

export const getTimeZone = (): string => getCalendars()[0].timeZone ?? 'UTC';

/** Does nothing, since Android recognizes a text's language by itself. */
export const setTextLanguage = (_languageTag: string): void => {};
