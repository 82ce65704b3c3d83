import type { AddressFragment } from '@framework/storefront-api/fragments.generated';
import type { LegacyAddress } from './LegacyAddress';

/** Nothing for an address that lacks what every parcel needs. */
export function customerAddress(
  node: AddressFragment | null | undefined,
  defaultAddressId?: string,
): LegacyAddress | null {
  if (!node) return null;
  const { address1, city, countryCodeV2, firstName, lastName, zip, province } = node;
  if (!address1 || !city || !countryCodeV2 || !firstName || !lastName || !zip || !province) return null;
  return {
    preferred: defaultAddressId === node.id,
    id: node.id,
    address1,
    address2: node.address2 ?? undefined,
    city,
    companyName: node.company ?? undefined,
    countryCode: countryCodeV2,
    fullName: node.name ?? undefined,
    firstName,
    lastName,
    phone: node.phone ?? undefined,
    postalCode: zip,
    stateCode: province,
  };
}
