import type { CommerceAccount } from '@framework/commerce-integration/account/CommerceAccount';
import type { AccountData } from '@framework/commerce-integration/account/denormalizeAccountData';
import type { CommerceAddress } from '@framework/commerce-integration/addresses/CommerceAddress';
import type { AddressData } from '@framework/commerce-integration/addresses/denormalizeAddressData';
import type { CommerceOrder } from '@framework/commerce-integration/orders/CommerceOrder';

type Answer<T> = T | Promise<T>;
type Outcome = { readonly wasSuccess: boolean };
type Identified = { readonly id: string };
type Page = { page?: number; limit?: number };

export type AccountSource = {
  create(input: { account: AccountData & { username?: string }; password: string }): Answer<CommerceAccount>;
  destroy(): Answer<Outcome>;
  /** A source may leave out parts of the account. */
  fetch(): Answer<Partial<CommerceAccount> | undefined>;
  login(input: { username: string; password: string }): Answer<Outcome>;
  logout(): Answer<Outcome>;
  resetPassword(input: { email: string }): unknown;
  update(input: { account: AccountData }): Answer<CommerceAccount>;
  updatePassword(input: { password: string }): unknown;
};

export type AddressesSource = {
  create(input: { address: AddressData }): Answer<CommerceAddress>;
  destroy(input: Identified): unknown;
  fetchMany(input: Page): Answer<readonly CommerceAddress[]>;
  update(input: { address: AddressData & Identified }): Answer<CommerceAddress>;
};

export type OrdersSource = {
  fetch(input: Identified): Answer<CommerceOrder>;
  fetchMany(input: Page): Answer<readonly CommerceOrder[]>;
};

/** A payment method. Its other fields differ between sources. */
export type PaymentMethod = Identified;

export type PaymentMethodsSource = {
  create(input: unknown): Answer<PaymentMethod>;
  destroy(input: unknown): Answer<Identified>;
  fetchMany(input: Page): Answer<readonly PaymentMethod[]>;
};

/** The operations of a source that the account domain calls. A call fails if the source lacks the operation. */
export type AccountImplementation = {
  readonly account: AccountSource;
  readonly addresses: AddressesSource;
  readonly orders: OrdersSource;
  readonly paymentMethods: PaymentMethodsSource;
};
