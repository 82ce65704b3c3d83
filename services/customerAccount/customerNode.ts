import type { Customer } from '@services/seed/customers';
import { type PageArguments, paginate } from '@services/storefront/connection';
import type { HasMetafieldsIdentifier } from '@shopify/hydrogen-react/customer-account-api-types';
import { type Address, findAccount } from './accounts';

/** The customer's membership, by "namespace.key": it decides their prices. */
const createMetafields = ({ tier, programs }: Customer): Readonly<Record<string, unknown>> => ({
  'corla_trelm.customer_tiers': [tier],
  ...(programs.length && { 'corla_trelm.customer_special_programs': programs }),
});

export const addressNode = (address: Address) => ({
  ...address,
  name: [address.firstName, address.lastName].filter(Boolean).join(' '),
});

export const emailAddressNode = (customer: Customer) => ({
  emailAddress: customer.email,
  marketingState: findAccount(customer).marketingState,
});

export function customerNode(customer: Customer) {
  const { id, email, firstName, lastName, tags } = customer;
  const { addresses, defaultAddressId } = findAccount(customer);
  const metafields = createMetafields(customer);
  const defaultAddress = addresses.find((address) => address.id === defaultAddressId);
  return {
    id,
    firstName: firstName || null,
    lastName: lastName || null,
    displayName: `${firstName} ${lastName}`.trim() || email,
    emailAddress: emailAddressNode(customer),
    phoneNumber: null,
    tags,
    metafields: ({ identifiers }: { identifiers: readonly HasMetafieldsIdentifier[] }) =>
      identifiers.map(({ namespace, key }) => {
        const value = metafields[`${namespace}.${key}`];
        return value === undefined ? null : { namespace, key, type: 'json', value: JSON.stringify(value) };
      }),
    defaultAddress: defaultAddress ? addressNode(defaultAddress) : null,
    addresses: (page: PageArguments) => paginate(addresses, (address) => address.id, addressNode, page),
  };
}
