import type { Address } from '@services/accounts/accounts';
import type { MailingAddressInput } from '@shopify/hydrogen-react/storefront-api-types';
import { findCountry, findProvince } from './places';
import type { CustomerUserError } from './userError';

type Given = Omit<Address, 'id'>;

const invalid = (name: string, message: string): CustomerUserError => ({
  code: 'INVALID',
  field: ['address', name],
  message,
});

/** Merges new fields into an existing address. Unknown countries and provinces are errors. */
export function readAddress(
  { country, province, phone, ...rest }: MailingAddressInput,
  before: Given = {},
): { address: Given; errors: CustomerUserError[] } {
  const found = findCountry(country ?? before.territoryCode);
  const zone = found && findProvince(found.country, province ?? (country ? undefined : before.zoneCode));
  const errors: CustomerUserError[] = [];
  if (!found) {
    errors.push(
      country
        ? invalid('country', 'Country is invalid')
        : { code: 'BLANK', field: ['address', 'country'], message: "Country can't be blank" },
    );
  } else if (province && !zone && found.country.provinces) {
    errors.push(invalid('province', `Province is not valid in ${found.name}`));
  }
  return {
    address: {
      ...before,
      ...rest,
      ...(phone !== undefined && { phoneNumber: phone }),
      territoryCode: found?.country.code,
      zoneCode: zone?.code,
    },
    errors,
  };
}
