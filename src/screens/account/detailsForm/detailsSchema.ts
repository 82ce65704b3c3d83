import { formatPhoneForDisplay, phoneChecks } from '@/components/forms/phone';
import { meets, required, type Schema } from '@/components/forms/schema';
import { i18n, keys } from '@/i18n/i18n';

export type DetailsField = 'birthday' | 'firstName' | 'lastName' | 'phone';
export type Details = Record<DetailsField, string>;

/** Returns the validation of a member's name and phone number. */
export function createDetailsSchema(
  wantsSms: boolean,
  phoneMissingMessage = i18n.string(keys.personalDetails.phoneNumberRequiredForSms),
): Schema<DetailsField> {
  const isFilled = required(i18n.string(keys.errors.required));
  const hasPhoneForSms = meets((value) => !wantsSms || value !== '', phoneMissingMessage);
  return {
    firstName: [isFilled],
    lastName: [isFilled],
    phone: [formatPhoneForDisplay, hasPhoneForSms, ...phoneChecks()],
  };
}
