import { getSession } from '@services/core/steering';
import { type Customer, KNOWN_PASSWORD, knownCustomers } from '@services/seed/customers';
import { memberRows } from '@services/vosk/data/members.data';
import type { CustomerAddressInput } from '@shopify/hydrogen-react/customer-account-api-types';
import { addressRows } from './addresses.data';

export type Address = Omit<CustomerAddressInput, 'id'> & { id: string };

/** A customer as one session knows them: what they change there is theirs alone. */
export type Account = Customer & {
  /** Who signs in by the identity service has none. */
  password?: string;
  phone?: string;
  /** Whether the shop may write to the phone. */
  smsState?: 'SUBSCRIBED' | 'UNSUBSCRIBED';
  addresses: Address[];
  defaultAddressId?: string;
  /** Where their orders of the past have gone. */
  orderedTo?: Address;
  marketingState: 'NOT_SUBSCRIBED' | 'SUBSCRIBED' | 'UNSUBSCRIBED';
};

let lastAddress = 8_000_000_000;

export function createAddress(input: CustomerAddressInput): Address {
  lastAddress += 1;
  return { ...input, id: `gid://shopify/CustomerAddress/${lastAddress}` };
}

const findRows = (email: string): readonly CustomerAddressInput[] =>
  Object.entries(addressRows).find(([owner]) => owner === email)?.[1] ?? [];

const BRAND = 'vendor:';

/** The brands that a customer has named are tags as well. */
export const withBrands = (tags: readonly string[], brands: readonly string[] = []): string[] => [
  ...tags.filter((tag) => !tag.startsWith(BRAND)),
  ...brands.map((brand) => BRAND + brand),
];

function createAccount(customer: Customer): Account {
  const addresses = findRows(customer.email).map(createAddress);
  return {
    ...customer,
    tags: withBrands(customer.tags, memberRows[customer.email]?.brands),
    addresses,
    defaultAddressId: addresses[0]?.id,
    orderedTo: addresses[0] && { ...addresses[0] },
    marketingState: 'NOT_SUBSCRIBED',
  };
}

const accounts = new WeakMap<object, Map<string, Account>>();

/** By the customers' ids. */
function accountsOf(sessionId: string): Map<string, Account> {
  const session = getSession(sessionId);
  const known =
    accounts.get(session) ??
    new Map(
      knownCustomers.map((customer) => [
        customer.id,
        { ...createAccount(customer), password: KNOWN_PASSWORD },
      ]),
    );
  accounts.set(session, known);
  return known;
}

export const listAccounts = (sessionId: string): Account[] => [...accountsOf(sessionId).values()];

export function findAccount(sessionId: string, customer: Customer): Account {
  const known = accountsOf(sessionId);
  const account = known.get(customer.id) ?? createAccount(customer);
  known.set(customer.id, account);
  return account;
}
