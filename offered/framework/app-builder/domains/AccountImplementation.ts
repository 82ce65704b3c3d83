import type {
  AccountData,
  CommerceAccount,
} from '@offered/framework/commerce-integration/account/CommerceAccount';
import type {
  AddressData,
  CommerceAddress,
} from '@offered/framework/commerce-integration/addresses/CommerceAddress';
import type { CommerceOrder } from '@offered/framework/commerce-integration/orders/CommerceOrder';

type Awaitable<T> = T | Promise<T>;
type Outcome = { readonly wasSuccess: boolean };
type Identified = { readonly id: string };
type PageQuery = { page?: number; limit?: number };

export type AccountSource = {
  create(input: {
    account: AccountData & { username?: string };
    password: string;
  }): Awaitable<CommerceAccount>;
  destroy(): Awaitable<Outcome>;
  /** A source may omit parts of the account. */
  fetch(): Awaitable<Partial<CommerceAccount> | undefined>;
  login(input: { username: string; password: string }): Awaitable<Outcome>;
  logout(): Awaitable<Outcome>;
  resetPassword(input: { email: string }): unknown;
  update(input: { account: AccountData }): Awaitable<CommerceAccount>;
  updatePassword(input: { password: string }): unknown;
};

export type AddressesSource = {
  create(input: { address: AddressData }): Awaitable<CommerceAddress>;
  destroy(input: Identified): unknown;
  fetchMany(input: PageQuery): Awaitable<readonly CommerceAddress[]>;
  update(input: { address: AddressData & Identified }): Awaitable<CommerceAddress>;
};

export type OrdersSource = {
  fetch(input: Identified): Awaitable<CommerceOrder>;
  fetchMany(input: PageQuery): Awaitable<readonly CommerceOrder[]>;
};

/** A payment method. Its other fields depend on the source. */
export type PaymentMethod = Identified;

export type PaymentMethodsSource = {
  create(input: unknown): Awaitable<PaymentMethod>;
  destroy(input: unknown): Awaitable<Identified>;
  fetchMany(input: PageQuery): Awaitable<readonly PaymentMethod[]>;
};

/** The operations of a source that the account domain calls. A call fails if the source lacks the operation. */
export type AccountImplementation = {
  readonly account: AccountSource;
  readonly addresses: AddressesSource;
  readonly orders: OrdersSource;
  readonly paymentMethods: PaymentMethodsSource;
};
