import type { Customer } from '@services/seed/customers';
import type { CustomerAddressInput } from '@shopify/hydrogen-react/customer-account-api-types';
import { addressRows } from './addresses.data';

export type Address = Omit<CustomerAddressInput, 'id'> & { id: string };

/** What the customer has told the shop of themselves, besides their name. */
export type Account = {
  addresses: Address[];
  defaultAddressId?: string;
  marketingState: 'NOT_SUBSCRIBED' | 'SUBSCRIBED' | 'UNSUBSCRIBED';
};

const accounts = new Map<string, Account>();
let lastAddress = 8_000_000_000;

export function createAddress(input: CustomerAddressInput): Address {
  lastAddress += 1;
  return { ...input, id: `gid://shopify/CustomerAddress/${lastAddress}` };
}

const findRows = (email: string): readonly CustomerAddressInput[] =>
  Object.entries(addressRows).find(([owner]) => owner === email)?.[1] ?? [];

export function findAccount({ id, email }: Customer): Account {
  const known = accounts.get(id);
  if (known) return known;
  const addresses = findRows(email).map(createAddress);
  const account: Account = {
    addresses,
    defaultAddressId: addresses[0]?.id,
    marketingState: 'NOT_SUBSCRIBED',
  };
  accounts.set(id, account);
  return account;
}
