import { AccessScopeMap, ProductIndexExpansions } from '@framework/storefront-api/accessScopes';
import { createGraphQLClient, type GraphQLClient } from '@framework/storefront-api/graphQLClient';
import { getNetwork, type HttpClient } from '@framework/storefront-api/http';
import type { HasMetafieldsIdentifier } from '@framework/storefront-api/schema.generated';
import { getSdk, type Sdk } from '../operations/operations';
import { OrderListExpansions, ProductsExpansions } from '../tables/expansions';
import type { DataSourceConfig } from './DataSourceConfig';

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

/** The base class of the storefront's data source: its settings and clients. */
export class Base {
  readonly config: DataSourceConfig;
  readonly country: string | undefined;
  readonly language: string | undefined;
  readonly extraAccessScopes: ReadonlySet<string>;
  /** The optional parts of listed products and orders that are loaded. */
  readonly expansions: Readonly<Record<'productIndex' | 'products' | 'orderList', ReadonlySet<string>>>;
  readonly metafieldsIdentifiers: readonly HasMetafieldsIdentifier[];
  readonly network: HttpClient;
  readonly client: GraphQLClient;
  readonly sdk: Sdk;
  /** A product index sends its selected refinements only if it has more of them than this. */
  minRefinements = 0;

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
    this.network = getNetwork(config.domain, config);
    this.client = createGraphQLClient(config.domain, this.network);
    this.sdk = getSdk(this.client);
  }

  /** Returns the token of the signed-in customer. Data sources with customers override it. */
  async getCustomerToken(): Promise<string | undefined> {
    return undefined;
  }

  /** The variables that select the country and language of a response. */
  get context() {
    return { country: this.country, language: this.language };
  }
}
