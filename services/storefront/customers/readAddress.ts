import type { Address } from '@services/accounts/accounts';
import type { MailingAddressInput } from '@shopify/hydrogen-react/storefront-api-types';
import { findCountry, findProvince } from './countries';
import type { CustomerUserError } from './userError';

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
