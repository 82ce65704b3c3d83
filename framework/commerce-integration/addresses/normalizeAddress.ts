import type { AddressFragment, SavedAddressesFragment } from '@framework/storefront-api/fragments.generated';
import { InvalidAddressFragment } from '../chain/failures';
import type { CommerceAddress } from './CommerceAddress';

/** Only a complete address is one. */
export function normalizeAddress(address: AddressFragment): CommerceAddress {
  const { address1, city, countryCodeV2: countryCode, firstName, lastName, zip, province } = address;
  if (!address1 || !city || !countryCode || !firstName || !lastName || !zip || !province) {
    throw InvalidAddressFragment;
  }
  return {
    address1,
    address2: address.address2 ?? undefined,
    city,
    company: address.company ?? undefined,
    countryCode,
    firstName,
    fullName: address.name ?? undefined,
    id: address.id,
    lastName,
    phone: address.phone ?? undefined,
    postalCode: zip,
    stateCode: province,
  };
}

export const normalizeAddresses = ({ addresses }: SavedAddressesFragment): CommerceAddress[] =>
  addresses.edges.map(({ node }) => normalizeAddress(node));
