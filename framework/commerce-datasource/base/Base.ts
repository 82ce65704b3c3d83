import { AccessScopeMap, ProductIndexExpansions } from '@framework/storefront-api/accessScopes';
import { createGraphQLClient, type GraphQLClient } from '@framework/storefront-api/graphQLClient';
import { getNetwork, type HttpClient } from '@framework/storefront-api/http';
import type { HasMetafieldsIdentifier } from '@framework/storefront-api/schema.generated';
import { getSdk, type Sdk } from '../operations/operations';
import { type SessionToken, sessionToken } from '../records/sessionToken';
import { OrderListExpansions, ProductsExpansions } from '../tables/expansions';
import type { DataSourceConfig } from './DataSourceConfig';
import type { Middleware } from './Middleware';
import { PersistentStorage, type PersistentStore } from './PersistentStorage';
import { runMiddleware } from './runMiddleware';

/** Parses an option that is a list or a comma-separated string. In a string, only allowed values are used. */
function parseConfigOption(
  allowed: readonly string[],
  value: readonly string[] | string | undefined,
): Set<string> {
  if (!value) return new Set();
  if (typeof value !== 'string') return new Set(value);
  return new Set(
    value
      .split(',')
      .map((item) => item.trim())
      .filter((item) => allowed.includes(item)),
  );
}

const FIVE_DAYS = 5 * 24 * 60 * 60 * 1000;

/** The base class of the storefront's data source: its clients, the customer's token and the cart id. */
export class Base {
  readonly config: DataSourceConfig;
  readonly country: string | undefined;
  readonly language: string | undefined;
  readonly extraAccessScopes: ReadonlySet<string>;
  /** The optional parts of listed products and orders that are loaded. */
  readonly expansions: Readonly<Record<'productIndex' | 'products' | 'orderList', ReadonlySet<string>>>;
  readonly metafieldsIdentifiers: readonly HasMetafieldsIdentifier[];
  readonly middleware: Middleware | undefined;
  readonly persistentStorage: PersistentStore;
  readonly refreshWindow: number;
  readonly network: HttpClient;
  readonly client: GraphQLClient;
  readonly sdk: Sdk;
  readonly testPayment: boolean;
  /** The pause before a retry, in milliseconds. */
  readonly retryTimeout: number;
  /** A product index sends its selected refinements only if it has more of them than this. */
  minRefinements = 0;
  cartId: string | undefined;

  constructor(config: DataSourceConfig) {
    if (!config.domain) throw new Error('A data source needs the address of its store.');
    this.config = config;
    this.country = config.country;
    this.language = config.language;
    this.extraAccessScopes = parseConfigOption(Object.values(AccessScopeMap), config.extraAccessScopes);
    this.expansions = {
      productIndex: parseConfigOption(ProductIndexExpansions, config.productIndexExpansion),
      products: parseConfigOption(ProductsExpansions, config.productsExpansion),
      orderList: parseConfigOption(OrderListExpansions, config.orderListExpansion),
    };
    this.metafieldsIdentifiers = config.metafieldsIdentifiers ?? [];
    this.middleware = config.middleware;
    this.persistentStorage = config.persistentStorage ?? new PersistentStorage(config.domain);
    this.refreshWindow = config.tokenRefreshWindow ?? FIVE_DAYS;
    this.network = getNetwork(config.domain, config);
    this.client = createGraphQLClient(config.domain, this.network);
    this.sdk = getSdk(this.client);
    this.testPayment = config.testPayment ?? false;
    this.retryTimeout = config.retryTimeout ?? 2000;
  }

  /** Returns the token of the signed-in customer, and renews it if it expires soon. */
  async getCustomerToken(): Promise<string | undefined> {
    const stored = await this.persistentStorage.getToken();
    if (!stored) return undefined;
    const expiresSoon = Date.now() >= stored.expiresAt.getTime() - this.refreshWindow;
    const renewed = expiresSoon ? await this.refreshToken(stored.token) : undefined;
    return (renewed ?? stored).token;
  }

  async refreshToken(customerAccessToken: string): Promise<SessionToken | undefined> {
    const response = await this.sdk.customerAccessTokenRenew({ customerAccessToken });
    const renewed = response.customerAccessTokenRenew?.customerAccessToken;
    if (!renewed) return undefined;
    const token = await runMiddleware(response, sessionToken(renewed), this.middleware?.refreshToken);
    await this.persistentStorage.setToken(token);
    return token;
  }

  /**
   * Returns the cart id. For a signed-in customer, that is their last unfinished checkout on any device, unless
   * `useCustomer` is false.
   */
  async getCartId(useCustomer = true): Promise<string | undefined> {
    if (this.cartId) return this.cartId;
    const customerAccessToken = useCustomer ? await this.getCustomerToken() : undefined;
    if (customerAccessToken) {
      const { customer } = await this.sdk.customerCartId({ customerAccessToken });
      const cartId = customer?.lastIncompleteCheckout?.id;
      await this.setCartId(cartId);
      return cartId;
    }
    this.cartId = await this.persistentStorage.getCartId();
    return this.cartId;
  }

  async setCartId(cartId?: string): Promise<void> {
    this.cartId = cartId;
    await (cartId ? this.persistentStorage.setCartId(cartId) : this.persistentStorage.deleteCartId());
  }

  /** The variables that select the country and language of a response. */
  get context() {
    return { country: this.country, language: this.language };
  }
}
