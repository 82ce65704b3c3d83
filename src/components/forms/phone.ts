import { AsYouType, parsePhoneNumberFromString } from 'libphonenumber-js/max';
import { i18n, keys } from '@/i18n/i18n';
import { meets } from './schema';

/** The country of a number that is written without one. */
const HOME = 'US';
/** What a number of that country has at the most. */
const HOME_DIGITS = 10;

const getDigits = (text: string) => text.replace(/\D/g, '');

/** A phone number as it is shown, and while it is typed. */
export function formatPhoneForDisplay(text: string): string {
  const trimmed = text.trim();
  const digits = getDigits(trimmed);
  const isForeign = trimmed.startsWith('+') || digits.length > HOME_DIGITS;
  if (!isForeign) return trimmed && new AsYouType(HOME).input(trimmed);
  return new AsYouType().input(trimmed.startsWith('+') ? trimmed : `+${digits}`);
}

/** A phone number as services take it; nothing for a text that is none. */
export function getE164PhoneNumber(text: string): string | undefined {
  const number = parsePhoneNumberFromString(text, HOME);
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
