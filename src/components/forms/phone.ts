import {
  AsYouType,
  type CountryCode,
  isSupportedCountry,
  parsePhoneNumberFromString,
} from 'libphonenumber-js/max';
import { REGION } from '@/core/enums/regions';
import { getCachedLocale } from '@/core/locale/getLocale';
import { regionSettings } from '@/core/locale/regionSettings';
import { toHalfWidth } from '@/core/utilities/text';
import { i18n, keys } from '@/i18n/i18n';
import { type Check, meets } from './schema';

/*
 * Phone numbers as they are typed, shown and sent. A number without a country code belongs to the shopper's country, or
 * to the country of its address.
 */

const regionCountries = Object.values(regionSettings).map(({ phoneCountry }) => phoneCountry);

/** Returns the shopper's country, or undefined if it is unclear: a number then needs its country code. */
function getShopperCountry(): string | undefined {
  const locale = getCachedLocale();
  const { countries, phoneCountry: homeCountry } = locale ?? regionSettings[REGION.WW];
  if (countries.length === 1) return homeCountry;
  // Shoppers of a country with its own region would use that region.
  const isLikely = (country = '') =>
    country !== '' && (country === homeCountry || !regionCountries.includes(country));
  return [locale?.geolocationCountry, locale?.currencyCountry].find(isLikely) ?? homeCountry;
}

const toCode = (country = ''): CountryCode | undefined => (isSupportedCountry(country) ? country : undefined);

const getDigits = (text: string) => text.replace(/\D/g, '');

/** The maximum length of a North American number; a longer one is from another country. */
const MAX_AMERICAN_DIGITS = 10;

/** Returns whether a number lacks the "+" of its country code. Country codes never begin with 0. */
function lacksPlus(text: string): boolean {
  const homeCountry = getShopperCountry();
  const isLong = getDigits(text).length > MAX_AMERICAN_DIGITS;
  return (homeCountry === 'US' || homeCountry === 'CA') && isLong && !/^\D*0|^\+/.test(text);
}

/** Formats a phone number for display. A text without a number stays as it is. */
export function formatPhoneForDisplay(text: string): string {
  const plain = toHalfWidth(text).trim();
  const number = lacksPlus(plain) ? `+${getDigits(plain)}` : plain;
  return (
    new AsYouType(number.startsWith('+') ? undefined : toCode(getShopperCountry())).input(number) || plain
  );
}

/** Returns the phone number in E.164 format, or undefined if it is invalid. */
export function getE164PhoneNumber(text: string, country = getShopperCountry()): string | undefined {
  const number = parsePhoneNumberFromString(text, toCode(country));
  return number?.isValid() ? number.number : undefined;
}

/**
 * The value of a phone field. `textWithPlus` is the last value to which the app has added a "+", so that the "+" can be
 * removed again.
 */
export type PhoneEntry = { text: string; textWithPlus?: string };

/** Removes the "+" that the app has added, but not that of a number which was pasted over the previous one. */
function withoutAddedPlus({ textWithPlus, text }: PhoneEntry): string {
  const isSameNumber =
    textWithPlus && (text.startsWith(textWithPlus.slice(0, 3)) || text.endsWith(textWithPlus.slice(-3)));
  return isSameNumber ? text.replace(/^\+/, '') : text;
}

/** Formats the number, while it is typed and after its field is left. */
export function formatPhone(entry: PhoneEntry): PhoneEntry {
  const typed = toHalfWidth(withoutAddedPlus(entry)).trim();
  const text = formatPhoneForDisplay(typed);
  // Kept until the field is empty, since fast deletions may come before the field shows the text without the "+".
  return { text, textWithPlus: lacksPlus(typed) ? text : text && entry.textWithPlus };
}

/**
 * Applies a change by the shopper or the phone. Only formats what is typed or deleted at the end: in the middle the
 * cursor would move, and a filled-in or pasted number is complete.
 */
export function changePhone({ textWithPlus, text: before }: PhoneEntry, after: string): PhoneEntry {
  const entry = { text: after, textWithPlus };
  const isDeleted = after === before.slice(0, -1);
  if (!isDeleted && after.slice(0, -1) !== before) {
    const typed = withoutAddedPlus(entry);
    return lacksPlus(typed) ? entry : { text: typed, textWithPlus };
  }
  // Formatting would restore a deleted bracket, so the digit before it is deleted too.
  const hasOnlyLostBracket = isDeleted && getDigits(after) === getDigits(before);
  return formatPhone(hasOnlyLostBracket ? { ...entry, text: after.replace(/\d\D*$/, '') } : entry);
}

/** Returns the checks of a phone number. An empty field passes. */
export function phoneChecks(
  getCountry: (values: Readonly<Record<string, string>>) => string | undefined = getShopperCountry,
): (Check | typeof toHalfWidth)[] {
  const { countryCodeMissing, phoneNumberInvalid } = keys.personalDetails;
  return [
    toHalfWidth,
    meets(
      (value, values) => value === '' || value.startsWith('+') || toCode(getCountry(values)) !== undefined,
      i18n.string(countryCodeMissing),
    ),
    meets(
      (value, values) => value === '' || getE164PhoneNumber(value, getCountry(values)) !== undefined,
      i18n.string(phoneNumberInvalid),
    ),
  ];
}
