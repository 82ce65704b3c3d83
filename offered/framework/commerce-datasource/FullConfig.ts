import type { LegacyCart } from '@offered/framework/commerce-datasource/records/LegacyCart';
import type { LegacyCustomer } from '@offered/framework/commerce-datasource/records/LegacyCustomer';
import type { PersistentStore } from './PersistentStorage';
import type { LegacyAddress } from './records/LegacyAddress';
import type { LegacyOrder } from './records/LegacyOrder';
import type { LegacyPaymentMethod } from './records/paymentSettings';
import type { SessionToken } from './records/sessionToken';
import type { ShippingMethods } from './records/shippingMethods';
import type { MiddlewareFunction } from './runMiddleware';
import type { DataSourceConfig } from './ShopifyDataSource';

type CartOperation =
  | 'addToCart'
  | 'applyPromo'
  | 'fetchCart'
  | 'removeCartItem'
  | 'removePromo'
  | 'setCustomerInfo'
  | 'setShipmentMethod'
  | 'updateCartItemQty';

/** Hooks for the operations of the account, the cart and the checkout. */
type FullMiddleware = Partial<
  Record<CartOperation, MiddlewareFunction<LegacyCart>> & {
    refreshToken: MiddlewareFunction<SessionToken>;
    login: MiddlewareFunction<SessionToken>;
    updatePassword: MiddlewareFunction<SessionToken>;
    register: MiddlewareFunction<LegacyCustomer>;
    updateAccount: MiddlewareFunction<LegacyCustomer>;
    /** Also runs for saved addresses. */
    fetchAccount: <T extends LegacyCustomer | LegacyAddress | LegacyAddress[]>(
      raw: unknown,
      normalized: T,
    ) => T | Promise<T>;
    submitOrder: MiddlewareFunction<LegacyOrder>;
    fetchPaymentMethods: MiddlewareFunction<LegacyPaymentMethod[]>;
    fetchShippingMethods: MiddlewareFunction<ShippingMethods>;
  }
>;

/** The options of the data sources with an account, a cart or a checkout. */
export type FullConfig = DataSourceConfig & {
  middleware?: FullMiddleware;
  persistentStorage?: PersistentStore;
  /** How long before its expiry a customer's token is renewed, in milliseconds. */
  tokenRefreshWindow?: number;
  /** Marks card payments as tests, which charge nothing. */
  testPayment?: boolean;
  /** The delay between two requests for the order of a paid checkout, in milliseconds. */
  retryTimeout?: number;
};
