import {
  AsYouType,
  type CountryCode,
  isSupportedCountry,
  parsePhoneNumberFromString,
} from 'libphonenumber-js/max';
import { REGION } from '@/core/enums/regions';
import { getCachedLocale } from '@/core/locale/access';
import { hasOwn } from '@/core/utilities/records';
import { i18n, keys } from '@/i18n/i18n';
import { type Check, meets } from './schema';

/** A number that is written without a country belongs to the shopper's, or to that of the address it goes with. */

/** The regions of one country. America's store serves others, too; in continental Europe's there is no first among them. */
const homes: Partial<Record<REGION, CountryCode>> = { CA: 'CA', GB: 'GB', JP: 'JP', US: 'US' };

/** The shopper's country; nothing where a number has to name it. */
function getHome(): string | undefined {
  const { currencyCountry, geolocationCountry, region = REGION.WW } = getCachedLocale() ?? {};
  const home = homes[region];
  if (home && home !== 'US') return home;
  // Whoever lives in a country with a region of its own would shop there.
  const isLikely = (country = '') => country !== '' && (country === home || !hasOwn(homes, country));
  return [geolocationCountry, currencyCountry].find(isLikely) ?? home;
}

const toCode = (country = ''): CountryCode | undefined => (isSupportedCountry(country) ? country : undefined);

/** What a North American number has at the most; more can only be one from elsewhere. */
const AMERICAN_DIGITS = 10;
const isAmerican = (country?: string) => country === 'US' || country === 'CA';

const getDigits = (text: string) => text.replace(/\D/g, '');

/** A phone number as it is shown, and while it is typed. */
export function formatPhoneForDisplay(text: string): string {
  const trimmed = text.trim();
  const digits = getDigits(trimmed);
  const home = getHome();
  // No country's code begins with a 0.
  const lacksSign = isAmerican(home) && digits.length > AMERICAN_DIGITS && !digits.startsWith('0');
  const number = lacksSign && !trimmed.startsWith('+') ? `+${digits}` : trimmed;
  return new AsYouType(number.startsWith('+') ? undefined : toCode(home)).input(number);
}

/** A phone number as services take it; nothing for a text that is none. */
export function getE164PhoneNumber(text: string, country = getHome()): string | undefined {
  const number = parsePhoneNumberFromString(text, toCode(country));
  return number?.isValid() ? number.number : undefined;
}

/** What a change by the shopper leaves. A deleted blank, bracket or hyphen takes the last digit along. */
export function changePhone(before: string, after: string): string {
  const digits = getDigits(before);
  const hasLostSignOnly = after.length < before.length && getDigits(after) === digits;
  return formatPhoneForDisplay(hasLostSignOnly ? digits.slice(0, -1) : after);
}

/** The checks of a phone number. An empty field passes. */
export function phoneChecks(
  getCountry: (values: Readonly<Record<string, string>>) => string | undefined = getHome,
): Check[] {
  const { countryCodeMissing, phoneNumberInvalid } = keys.personalDetails;
  return [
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
