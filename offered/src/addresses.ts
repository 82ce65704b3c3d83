import type {
  AddressFragment,
  SavedAddressesFragment,
} from '@offered/framework/commerce-datasource/operations/responses.generated';
import type { LegacyAddress } from '@offered/framework/commerce-datasource/records/LegacyAddress';
import type { CorlaAddress } from '@/records/shop/CorlaAddress';

type Maybe<T> = T | null | undefined;

type MailingAddress = Pick<
  AddressFragment,
  | 'address1'
  | 'address2'
  | 'city'
  | 'company'
  | 'countryCodeV2'
  | 'firstName'
  | 'id'
  | 'lastName'
  | 'name'
  | 'phone'
  | 'province'
  | 'zip'
>;

/** Converts a customer's address. Returns undefined if a field other than the province is missing. */
export function customerAddress(
  address: Maybe<MailingAddress>,
  defaultAddressId?: Maybe<string>,
): LegacyAddress | undefined {
  if (!address) return undefined;
  const { address1, city, countryCodeV2, firstName, id, lastName, zip } = address;
  if (!address1 || !city || !countryCodeV2 || !firstName || !lastName || !zip) return undefined;
  return {
    preferred: defaultAddressId === id,
    id,
    address1,
    address2: address.address2 ?? undefined,
    city,
    companyName: address.company ?? undefined,
    countryCode: countryCodeV2,
    fullName: address.name ?? undefined,
    firstName,
    lastName,
    phone: address.phone ?? undefined,
    postalCode: zip,
    stateCode: address.province ?? '',
  };
}

type Customer = {
  addresses: { edges: readonly { node: MailingAddress }[] };
  defaultAddress?: SavedAddressesFragment['defaultAddress'];
};

/** Returns the complete addresses in a customer's address book. */
export const savedAddresses = ({ addresses, defaultAddress }: Customer): LegacyAddress[] =>
  addresses.edges.flatMap(({ node }) => customerAddress(node, defaultAddress?.id) ?? []);

/** Converts one of the app's own addresses. */
export const corlaAddressToCorlaAddressLegacy = (address: CorlaAddress): LegacyAddress => ({
  id: address.id,
  address1: address.address1,
  address2: address.address2,
  city: address.city,
  companyName: address.company,
  countryCode: address.countryCode,
  firstName: address.firstName,
  lastName: address.lastName,
  phone: address.phone,
  postalCode: address.postalCode,
  preferred: address.preferred,
  stateCode: address.stateCode,
});
