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

/**
 * Phone numbers as they are typed, shown and sent. A number without a country code counts as one of the shopper's
 * country, or of the country of its address.
 */

/** The country of each region. The US store serves other countries too, and the EU has no main country. */
const homes: Partial<Record<REGION, CountryCode>> = { CA: 'CA', GB: 'GB', JP: 'JP', US: 'US' };

/** The shopper's country; nothing if it is unclear, so that a number needs its country code. */
function getHome(): string | undefined {
  const { currencyCountry, geolocationCountry, region = REGION.WW } = getCachedLocale() ?? {};
  const home = homes[region];
  if (home && home !== 'US') return home;
  // A country with a region of its own is unlikely here, since its shoppers would use that region.
  const isLikely = (country = '') => country !== '' && (country === home || !hasOwn(homes, country));
  return [geolocationCountry, currencyCountry].find(isLikely) ?? home;
}

const toCode = (country = ''): CountryCode | undefined => (isSupportedCountry(country) ? country : undefined);

/** The most digits of a North American number; a longer one is from another country. */
const AMERICAN_DIGITS = 10;
const isAmerican = (country?: string) => country === 'US' || country === 'CA';

const getDigits = (text: string) => text.replace(/\D/g, '');

/** Formats a phone number for display, also while it is typed. */
export function formatPhoneForDisplay(text: string): string {
  const trimmed = text.trim();
  const digits = getDigits(trimmed);
  const home = getHome();
  // Country codes never begin with 0.
  const lacksSign = isAmerican(home) && digits.length > AMERICAN_DIGITS && !digits.startsWith('0');
  const number = lacksSign && !trimmed.startsWith('+') ? `+${digits}` : trimmed;
  return new AsYouType(number.startsWith('+') ? undefined : toCode(home)).input(number);
}

/** The phone number in the format for services; nothing for an invalid one. */
export function getE164PhoneNumber(text: string, country = getHome()): string | undefined {
  const number = parsePhoneNumberFromString(text, toCode(country));
  return number?.isValid() ? number.number : undefined;
}

/**
 * Formats the text after a change by the shopper. When only a blank, bracket or hyphen was deleted, the last digit goes
 * too, or the sign would come back.
 */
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
