import type { Session } from '@services/core/testSessions';
import { type Account, type Address, listAccounts } from '@services/customerAccount/accounts';
import { findCountry, findProvince } from '@services/customerAccount/countries';
import type {
  CustomerErrorCode,
  CustomerUpdateInput,
  MailingAddressInput,
} from '@shopify/hydrogen-react/storefront-api-types';

export type CustomerUserError = { code: CustomerErrorCode; field: string[] | null; message: string };

/** Creates the response to a refused mutation. The storefront also returns the errors under an older name. */
export const refuse = (...errors: CustomerUserError[]) => ({
  customerUserErrors: errors,
  userErrors: errors,
});

export const succeed = <T extends object>(payload: T) => ({ ...payload, ...refuse() });

const MIN_PASSWORD_LENGTH = 5;

const isSameText = (first: string | undefined, second: string) =>
  first?.toLowerCase() === second.toLowerCase();

/** Returns the errors in a customer's new details. Undefined details stay unchanged and are not checked. */
export function checkDetails(
  session: Session,
  { email, phone, password }: CustomerUpdateInput,
  argument: 'input' | 'customer',
  owner?: Account,
): CustomerUserError[] {
  const otherAccounts = listAccounts(session).filter((account) => account !== owner);
  const errors: CustomerUserError[] = [];
  const add = (code: CustomerUserError['code'], name: string, message: string) =>
    errors.push({ code, field: [argument, name], message });

  if (email != null) {
    if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email)) add('INVALID', 'email', 'Email is invalid');
    else if (otherAccounts.some((other) => isSameText(other.email, email)))
      add('TAKEN', 'email', 'Email has already been taken');
  }
  if (phone) {
    if (!/^\+[1-9]\d{7,14}$/.test(phone)) add('INVALID', 'phone', 'Phone is invalid');
    else if (otherAccounts.some((other) => other.phone === phone))
      add('TAKEN', 'phone', 'Phone has already been taken');
  }
  if (password != null) {
    if (password.length < MIN_PASSWORD_LENGTH) {
      add('TOO_SHORT', 'password', `Password is too short (minimum is ${MIN_PASSWORD_LENGTH} characters)`);
    } else if (password !== password.trim()) {
      add(
        'PASSWORD_STARTS_OR_ENDS_WITH_WHITESPACE',
        'password',
        'Password cannot start or end with whitespace',
      );
    }
  }
  return errors;
}

type AddressDetails = Omit<Address, 'id'>;

const invalid = (name: string, message: string): CustomerUserError => ({
  code: 'INVALID',
  field: ['address', name],
  message,
});

/** Merges new fields into an existing address. Unknown countries and provinces are errors. */
export function readAddress(
  { country, province, phone, ...rest }: MailingAddressInput,
  existing: AddressDetails = {},
): { address: AddressDetails; errors: CustomerUserError[] } {
  const countryRow = findCountry(country ?? existing.territoryCode);
  const zone = countryRow && findProvince(countryRow, province ?? (country ? undefined : existing.zoneCode));
  const errors: CustomerUserError[] = [];
  if (!countryRow) {
    errors.push(
      country
        ? invalid('country', 'Country is invalid')
        : { code: 'BLANK', field: ['address', 'country'], message: "Country can't be blank" },
    );
  } else if (province && !zone && countryRow.provinces.length > 0) {
    errors.push(invalid('province', `Province is not valid in ${countryRow.name}`));
  }
  return {
    address: {
      ...existing,
      ...rest,
      ...(phone !== undefined && { phoneNumber: phone }),
      territoryCode: countryRow?.code,
      zoneCode: zone?.code,
    },
    errors,
  };
}
