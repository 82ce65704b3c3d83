import type { AllCategories, LegacyCategory } from '../records/category';
import type { LegacyAddress } from '../records/LegacyAddress';
import type { LegacyCart, ShippingMethods } from '../records/LegacyCart';
import type { LegacyCustomer } from '../records/LegacyCustomer';
import type { LegacyOrder } from '../records/LegacyOrder';
import type { LegacyPaymentMethod } from '../records/LegacyPayment';
import type { LegacyProduct } from '../records/LegacyProduct';
import type { LegacyProductIndex } from '../records/LegacyProductIndex';
import type { SearchSuggestions } from '../records/SearchSuggestions';
import type { SessionToken } from '../records/sessionToken';
import type { MiddlewareFunction } from './runMiddleware';

type CartOperation =
  | 'addToCart'
  | 'applyPromo'
  | 'fetchCart'
  | 'removeCartItem'
  | 'removePromo'
  | 'setCustomerInfo'
  | 'setShipmentMethod'
  | 'updateCartItemQty';

/** Hooks by operation. Each can change the result of its operation before the caller gets it. */
export type Middleware = Partial<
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
    fetchOrders: MiddlewareFunction<LegacyOrder[]>;
    fetchOrder: MiddlewareFunction<LegacyOrder>;
    submitOrder: MiddlewareFunction<LegacyOrder>;
    fetchPaymentMethods: MiddlewareFunction<LegacyPaymentMethod[]>;
    fetchShippingMethods: MiddlewareFunction<ShippingMethods>;
    fetchProduct: MiddlewareFunction<LegacyProduct>;
    fetchProducts: MiddlewareFunction<LegacyProduct[]>;
    fetchProductIndex: MiddlewareFunction<LegacyProductIndex>;
    fetchCategory: MiddlewareFunction<LegacyCategory | AllCategories>;
    search: MiddlewareFunction<LegacyProductIndex>;
    searchSuggestion: MiddlewareFunction<SearchSuggestions>;
  }
>;
