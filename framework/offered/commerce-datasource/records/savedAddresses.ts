import { customerAddress } from '@framework/commerce-datasource/records/customerAddress';
import type { LegacyAddress } from '@framework/commerce-datasource/records/LegacyAddress';
import type { SavedAddressesFragment } from '@framework/offered/commerce-datasource/operations/responses.generated';

/** Converts a customer's addresses, without the incomplete ones. */
export const savedAddresses = ({ addresses, defaultAddress }: SavedAddressesFragment): LegacyAddress[] =>
  addresses.edges.flatMap(({ node }) => customerAddress(node, defaultAddress?.id) ?? []);
