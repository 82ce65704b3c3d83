import type { FieldDetails } from './fieldHints.types';

/** The `autocomplete` values of browsers. */
const autofill: { [K in NonNullable<FieldDetails['contentType']>]?: string } = {
  addressCity: 'address-level2',
  emailAddress: 'email',
  familyName: 'family-name',
  givenName: 'given-name',
  postalCode: 'postal-code',
  streetAddressLine1: 'address-line1',
  streetAddressLine2: 'address-line2',
  telephoneNumber: 'tel',
};

export const getFieldHints = ({ contentType, error, errorId, required }: FieldDetails): object => ({
  ...(contentType && autofill[contentType] && { autoComplete: autofill[contentType] }),
  'aria-describedby': error && errorId,
  'aria-invalid': Boolean(error),
  'aria-required': Boolean(required),
});
