import type { SavedAddressesFragment } from '../operations/responses.generated';
import { customerAddress } from './customerAddress';
import type { LegacyAddress } from './LegacyAddress';

/** Converts a customer's addresses, without the incomplete ones. */
export const savedAddresses = ({ addresses, defaultAddress }: SavedAddressesFragment): LegacyAddress[] =>
  addresses.edges.flatMap(({ node }) => customerAddress(node, defaultAddress?.id) ?? []);
