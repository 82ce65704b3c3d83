import type { SavedAddressesFragment } from '@framework/storefront-api/fragments.generated';
import { customerAddress } from './customerAddress';
import type { LegacyAddress } from './LegacyAddress';

/** The customer's addresses, incomplete ones left out. */
export const savedAddresses = ({ addresses, defaultAddress }: SavedAddressesFragment): LegacyAddress[] =>
  addresses.edges.flatMap(({ node }) => customerAddress(node, defaultAddress?.id) ?? []);
