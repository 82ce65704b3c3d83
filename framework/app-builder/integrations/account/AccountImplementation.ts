import type { CommerceAccount } from '@framework/commerce-integration/account/CommerceAccount';
import type { AccountData } from '@framework/commerce-integration/account/denormalizeAccountData';
import type { CommerceAddress } from '@framework/commerce-integration/addresses/CommerceAddress';
import type { AddressData } from '@framework/commerce-integration/addresses/denormalizeAddressData';
import type { CommerceOrder } from '@framework/commerce-integration/orders/CommerceOrder';

type Response<T> = T | Promise<T>;
type Outcome = { readonly wasSuccess: boolean };
type Identified = { readonly id: string };
type Page = { page?: number; limit?: number };

export type AccountSource = {
  create(input: {
    account: AccountData & { username?: string };
    password: string;
  }): Response<CommerceAccount>;
  destroy(): Response<Outcome>;
  /** A source may omit parts of the account. */
  fetch(): Response<Partial<CommerceAccount> | undefined>;
  login(input: { username: string; password: string }): Response<Outcome>;
  logout(): Response<Outcome>;
  resetPassword(input: { email: string }): unknown;
  update(input: { account: AccountData }): Response<CommerceAccount>;
  updatePassword(input: { password: string }): unknown;
};

export type AddressesSource = {
  create(input: { address: AddressData }): Response<CommerceAddress>;
  destroy(input: Identified): unknown;
  fetchMany(input: Page): Response<readonly CommerceAddress[]>;
  update(input: { address: AddressData & Identified }): Response<CommerceAddress>;
};

export type OrdersSource = {
  fetch(input: Identified): Response<CommerceOrder>;
  fetchMany(input: Page): Response<readonly CommerceOrder[]>;
};

/** A payment method. Its other fields depend on the source. */
export type PaymentMethod = Identified;

export type PaymentMethodsSource = {
  create(input: unknown): Response<PaymentMethod>;
  destroy(input: unknown): Response<Identified>;
  fetchMany(input: Page): Response<readonly PaymentMethod[]>;
};

/** The operations of a source that the account domain calls. A call fails if the source lacks the operation. */
export type AccountImplementation = {
  readonly account: AccountSource;
  readonly addresses: AddressesSource;
  readonly orders: OrdersSource;
  readonly paymentMethods: PaymentMethodsSource;
};
