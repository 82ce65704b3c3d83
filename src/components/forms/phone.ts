import { AsYouType, type CountryCode, parsePhoneNumberFromString } from 'libphonenumber-js/max';
import { REGION } from '@/core/enums/regions';
import { getCachedLocale } from '@/core/locale/access';
import { i18n, keys } from '@/i18n/i18n';
import { meets } from './schema';

/** Where a number written without a country belongs. Continental Europe has no country of its own. */
const homes: Partial<Record<REGION, CountryCode>> = { CA: 'CA', GB: 'GB', JP: 'JP' };
const getHome = () => homes[getCachedLocale()?.region ?? REGION.WW] ?? 'US';

/** What a North American number has at the most; more can only be one from elsewhere. */
const AMERICAN_DIGITS = 10;
const isAmerican = (home: CountryCode) => home === 'US' || home === 'CA';

const getDigits = (text: string) => text.replace(/\D/g, '');

/** A phone number as it is shown, and while it is typed. */
export function formatPhoneForDisplay(text: string): string {
  const trimmed = text.trim();
  const digits = getDigits(trimmed);
  const home = getHome();
  const isForeign = trimmed.startsWith('+') || (isAmerican(home) && digits.length > AMERICAN_DIGITS);
  if (!isForeign) return trimmed && new AsYouType(home).input(trimmed);
  return new AsYouType().input(trimmed.startsWith('+') ? trimmed : `+${digits}`);
}

/** A phone number as services take it; nothing for a text that is none. */
export function getE164PhoneNumber(text: string): string | undefined {
  const number = parsePhoneNumberFromString(text, getHome());
  return number?.isValid() ? number.number : undefined;
}

/** What a change by the shopper leaves. A deleted blank, bracket or hyphen takes the last digit along. */
export function changePhone(before: string, after: string): string {
  const digits = getDigits(before);
  const hasLostSignOnly = after.length < before.length && getDigits(after) === digits;
  return formatPhoneForDisplay(hasLostSignOnly ? digits.slice(0, -1) : after);
}

/** An empty field passes. */
export const isPhoneNumber = () =>
  meets(
    (value) => value === '' || getE164PhoneNumber(value) !== undefined,
    i18n.string(keys.personalDetails.phoneNumberInvalid),
  );
