import { isCompleteAddress } from '@offered/framework/storefront-api/isCompleteAddress';
import type { AddressFragment } from '../operations/responses.generated';
import type { LegacyAddress } from './LegacyAddress';

/** Converts an address. Returns null if it is incomplete. */
export function customerAddress(
  node: AddressFragment | null | undefined,
  defaultAddressId?: string,
): LegacyAddress | null {
  if (!node || !isCompleteAddress(node)) return null;
  return {
    preferred: defaultAddressId === node.id,
    id: node.id,
    address1: node.address1,
    address2: node.address2 ?? undefined,
    city: node.city,
    companyName: node.company ?? undefined,
    countryCode: node.countryCodeV2,
    fullName: node.name ?? undefined,
    firstName: node.firstName,
    lastName: node.lastName,
    phone: node.phone ?? undefined,
    postalCode: node.zip,
    stateCode: node.province,
  };
}
