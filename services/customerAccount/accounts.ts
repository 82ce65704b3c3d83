import { perSession, type Session } from '@services/core/testSessions';
import { type Customer, KNOWN_PASSWORD, knownCustomers } from '@services/seed/customers';
import { memberRows } from '@services/vosk/data/members.data';
import type { CustomerAddressInput } from '@shopify/hydrogen-react/customer-account-api-types';

export type Address = Omit<CustomerAddressInput, 'id'> & { id: string };

/** A customer's account at the shop, as one test session sees it. Changes affect only that session. */
export type Account = Omit<Customer, 'addresses'> & {
  /** Undefined for customers who sign in at the identity service. */
  password?: string;
  phone?: string;
  /** Whether the customer has agreed to marketing by text message. */
  smsState?: 'SUBSCRIBED' | 'UNSUBSCRIBED';
  addresses: Address[];
  defaultAddressId?: string;
  /** The address to which the customer's past orders were sent. */
  shippingAddress?: Address;
  marketingState: 'NOT_SUBSCRIBED' | 'PENDING' | 'SUBSCRIBED' | 'UNSUBSCRIBED';
};

let lastAddress = 8_000_000_000;

export function createAddress(input: CustomerAddressInput): Address {
  lastAddress += 1;
  return { ...input, id: `gid://shopify/CustomerAddress/${lastAddress}` };
}

const BRAND_TAG_PREFIX = 'vendor:';

/** Replaces the brands among a customer's tags, where the shop stores them. */
export const withBrands = (tags: readonly string[], brands: readonly string[] = []): string[] => [
  ...tags.filter((tag) => !tag.startsWith(BRAND_TAG_PREFIX)),
  ...brands.map((brand) => BRAND_TAG_PREFIX + brand),
];

function createAccount(customer: Customer): Account {
  const addresses = (customer.addresses ?? []).map(createAddress);
  return {
    ...customer,
    tags: withBrands(customer.tags, memberRows[customer.email]?.brands),
    addresses,
    defaultAddressId: addresses[0]?.id,
    shippingAddress: addresses[0] && { ...addresses[0] },
    marketingState: 'NOT_SUBSCRIBED',
  };
}

/** Returns the session's accounts by the customers' ids. */
const getAccounts = perSession(
  () =>
    new Map<string, Account>(
      knownCustomers.map((customer) => [
        customer.id,
        { ...createAccount(customer), password: KNOWN_PASSWORD },
      ]),
    ),
);

export const listAccounts = (session: Session): Account[] => [...getAccounts(session).values()];

export function findAccount(session: Session, customer: Customer): Account {
  const accounts = getAccounts(session);
  const account = accounts.get(customer.id) ?? createAccount(customer);
  accounts.set(customer.id, account);
  return account;
}
