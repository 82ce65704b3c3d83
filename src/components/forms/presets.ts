import type { TextInputProps } from 'react-native';
import { toHalfWidth } from '@/core/utilities/text';
import { i18n, keys } from '@/i18n/i18n';
import { matches } from './schema';

const EMAIL = /^[^@\s]+@[^@\s.]+(\.[^@\s.]+)+$/;

/** Returns the checks of an e-mail address. An empty field passes. */
export const emailChecks = () => [
  toHalfWidth,
  matches(EMAIL, i18n.string(keys.personalDetails.emailInvalid)),
];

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
