import { type CustomerRow, customerRows } from './data/customers.data';

export type Customer = CustomerRow & { id: string };

/** The password of all known customers, for the shop's older sign-in. */
export const KNOWN_PASSWORD = 'linen-and-thread';

const FIRST_ID = 7_000_000_001;

const customers: Customer[] = customerRows.map((row, index) => ({
  ...row,
  id: `gid://shopify/Customer/${FIRST_ID + index}`,
}));

export const knownCustomers: readonly Customer[] = [...customers];

export const findCustomerById = (id: string) => customers.find((customer) => customer.id === id);

/** Returns the customer with an e-mail address. A new address creates a customer. */
export function findOrAddCustomer(email: string): Customer {
  const address = email.trim().toLowerCase();
  const existing = customers.find((customer) => customer.email === address);
  if (existing) return existing;
  const customer: Customer = {
    id: `gid://shopify/Customer/${FIRST_ID + customers.length}`,
    email: address,
    firstName: '',
    lastName: '',
    tags: [],
    tier: 'tier__linen',
    programs: [],
  };
  customers.push(customer);
  return customer;
}
