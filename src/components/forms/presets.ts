import type { TextInputProps } from 'react-native';
import { toHalfWidth } from '@/core/utilities/text';
import { i18n, keys } from '@/i18n/i18n';
import { matches, required } from './schema';

export const emailValidationRegex = /^[^@\s]+@[^@\s.]+(\.[^@\s.]+)+$/;

/** Read when a form opens, since the language may change. */
export const errorMessages = {
  get email(): string {
    return i18n.string(keys.personalDetails.emailInvalid);
  },
};

/** Returns checks that several forms share. Each call creates new lists, to which a form may add its own checks. */
export function regexSchemaPresets() {
  const isEmail = matches(emailValidationRegex, errorMessages.email);
  return {
    email: [toHalfWidth, required(errorMessages.email), isEmail],
    emailNotRequired: [toHalfWidth, isEmail],
  };
}

/** The keyboard and the autofill of each field, by its name in a form. */
export const textInputProps = {
  firstName: { autoComplete: 'name-given', keyboardType: 'default', textContentType: 'givenName' },
  lastName: { autoComplete: 'name-family', keyboardType: 'default', textContentType: 'familyName' },
  phone: { autoComplete: 'tel', keyboardType: 'phone-pad', textContentType: 'telephoneNumber' },
  email: {
    autoCapitalize: 'none',
    autoComplete: 'email',
    keyboardType: 'email-address',
    spellCheck: false,
    textContentType: 'emailAddress',
  },
  address1: {
    autoComplete: 'street-address',
    keyboardType: 'name-phone-pad',
    textContentType: 'streetAddressLine1',
  },
  address2: {
    autoComplete: 'postal-address-extended',
    keyboardType: 'default',
    textContentType: 'streetAddressLine2',
  },
  city: { autoComplete: 'postal-address-locality', keyboardType: 'default', textContentType: 'addressCity' },
  postalCode: { autoComplete: 'postal-code', keyboardType: 'default', textContentType: 'postalCode' },
} as const satisfies Record<string, TextInputProps>;

type SmsConsentState = 'SUBSCRIBED' | 'UNSUBSCRIBED';

/** Returns the SMS marketing consent to send with a phone number, or undefined if it has not changed. */
export function getSmsMarketingConsentStateForSubmit(
  phoneNumber: string | undefined,
  smsOptIn: boolean,
  isSubscribed: boolean,
): SmsConsentState | undefined {
  if (!phoneNumber || smsOptIn === isSubscribed) return undefined;
  return smsOptIn ? 'SUBSCRIBED' : 'UNSUBSCRIBED';
}
