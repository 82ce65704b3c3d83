import type { CommerceAddress } from '@offered/framework/commerce-integration/addresses/CommerceAddress';
import { isCompleteAddress } from '@offered/framework/storefront-api/isCompleteAddress';
import { InvalidAddressFragment } from '../failures';
import type { AddressFragment, SavedAddressesFragment } from '../operations/responses.generated';

/** Converts an address. Fails if it is incomplete. */
export function normalizeAddress(address: AddressFragment): CommerceAddress {
  if (!isCompleteAddress(address)) throw InvalidAddressFragment;
  return {
    address1: address.address1,
    address2: address.address2 ?? undefined,
    city: address.city,
    company: address.company ?? undefined,
    countryCode: address.countryCodeV2,
    firstName: address.firstName,
    fullName: address.name ?? undefined,
    id: address.id,
    lastName: address.lastName,
    phone: address.phone ?? undefined,
    postalCode: address.zip,
    stateCode: address.province,
  };
}

export const normalizeAddresses = ({ addresses }: SavedAddressesFragment): CommerceAddress[] =>
  addresses.edges.map(({ node }) => normalizeAddress(node));
