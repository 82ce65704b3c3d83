import { POSTAL_CODE_REQUIRED } from './countries.data';

/** Returns whether an address in this country must have a postal code. */
export const needsPostalCode = (countryCode: string): boolean => POSTAL_CODE_REQUIRED.includes(countryCode);
