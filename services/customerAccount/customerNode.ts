import type { Account, Address } from '@services/accounts/accounts';
import { type PageArguments, paginate } from '@services/storefront/connection';
import type { HasMetafieldsIdentifier } from '@shopify/hydrogen-react/customer-account-api-types';

/** The metafields with the customer's tier and programs, by "namespace.key". The storefront's prices depend on them. */
const createMetafields = ({ tier, programs }: Account): Readonly<Record<string, unknown>> => ({
  'corla_trelm.customer_tiers': [tier],
  ...(programs.length && { 'corla_trelm.customer_special_programs': programs }),
});

export const addressNode = (address: Address) => ({
  ...address,
  name: [address.firstName, address.lastName].filter(Boolean).join(' '),
});

export const emailAddressNode = ({ email, marketingState }: Account) => ({
  emailAddress: email,
  marketingState,
});

export function customerNode(account: Account) {
  const { id, email, firstName, lastName, phone, tags, addresses, defaultAddressId } = account;
  const metafields = createMetafields(account);
  const defaultAddress = addresses.find((address) => address.id === defaultAddressId);
  return {
    id,
    firstName: firstName || null,
    lastName: lastName || null,
    displayName: `${firstName} ${lastName}`.trim() || email,
    emailAddress: emailAddressNode(account),
    phoneNumber: phone ? { phoneNumber: phone, marketingState: account.smsState ?? 'NOT_SUBSCRIBED' } : null,
    tags,
    metafields: ({ identifiers }: { identifiers: readonly HasMetafieldsIdentifier[] }) =>
      identifiers.map(({ namespace, key }) => {
        const value = metafields[`${namespace}.${key}`];
        return value === undefined ? null : { namespace, key, type: 'json', value: JSON.stringify(value) };
      }),
    defaultAddress: defaultAddress ? addressNode(defaultAddress) : null,
    addresses: (page: PageArguments) => paginate(addresses, addressNode, page),
  };
}
