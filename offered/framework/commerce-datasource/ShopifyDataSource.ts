import type {
  AllCategories,
  LegacyCategory,
  LegacyProduct,
  LegacyProductIndex,
  ProductQuery,
} from '@framework/shop-records/legacyRecords';
import { createGraphQLClient, type GraphQLClient } from '@framework/storefront-api/graphQLClient';
import type { HttpClient } from '@framework/storefront-api/http';
import { decodeId, isResourceId } from '@framework/storefront-api/ids';
import { ShopifyAPIError } from '@framework/storefront-api/ShopifyAPIError';
import type { HasMetafieldsIdentifier } from '@framework/storefront-api/schema.generated';
import { AccessScopeMap } from '@offered/framework/storefront-api/accessScopes';
import { getNetwork, type NetworkConfig } from '@offered/framework/storefront-api/getNetwork';
import { withAllVariants } from '@offered/framework/storefront-api/withAllVariants';
import { fetchProductIndex } from './denormalizers/fetchProductIndex';
import { productFlags } from './denormalizers/includeFlags';
import { getSdk, type Sdk } from './operations/operations';
import type { CategoryFragment, OrderFragment, ProductsQuery } from './operations/responses.generated';
import { fullName } from './records/fullName';
import type { LegacyOrder } from './records/LegacyOrder';
import { order } from './records/listedOrder';
import { product } from './records/product';
import { productIndex } from './records/productIndex';
import { toLegacyCategory } from './records/toLegacyCategory';

export type DataSourceConfig = NetworkConfig & {
  /** The domain of the store's storefront API. */
  domain: string;
  /** The country for prices and the language for text. They default to those of the store. */
  country?: string;
  language?: string;
  /** The optional access scopes of the storefront token. */
  extraAccessScopes?: readonly string[];
  /** Optional parts of listed products and orders, loaded only if they are included here. */
  productIndexExpansion?: readonly string[];
  orderListExpansion?: readonly string[];
  metafieldsIdentifiers?: readonly HasMetafieldsIdentifier[];
};

/** The storefront's maximum number of collections per request. */
const CATEGORIES_PER_REQUEST = 250;

/** Converts the products of the whole store to a collection. */
const toStoreCollection = ({ products }: ProductsQuery) => ({ products, title: 'All Categories' });

/** One store's catalog, and the customer's orders. */
export class ShopifyDataSource {
  readonly country: string | undefined;
  readonly language: string | undefined;
  readonly extraAccessScopes: ReadonlySet<string>;
  /** The optional parts of listed products and orders that are loaded. */
  readonly expansions: Readonly<Record<'productIndex' | 'orderList', ReadonlySet<string>>>;
  readonly metafieldsIdentifiers: readonly HasMetafieldsIdentifier[];
  readonly network: HttpClient;
  readonly client: GraphQLClient;
  readonly sdk: Sdk;

  constructor(readonly config: DataSourceConfig) {
    if (!config.domain) throw new Error('A data source needs the address of its store.');
    this.country = config.country;
    this.language = config.language;
    this.extraAccessScopes = new Set(config.extraAccessScopes);
    this.expansions = {
      productIndex: new Set(config.productIndexExpansion),
      orderList: new Set(config.orderListExpansion),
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

  /** Loads a collection without its products, or all collections of the store. */
  async fetchCategory(id?: string): Promise<LegacyCategory | AllCategories> {
    if (id) return toLegacyCategory(await this.fetchCategoryById(id));
    const categories = (await this.fetchAllCategories()).map(toLegacyCategory);
    return { id: '', title: 'All Categories', handle: '', categories };
  }

  private async fetchCategoryById(id: string): Promise<CategoryFragment> {
    const variables = { ...this.context, metafieldsIdentifiers: this.metafieldsIdentifiers };
    const response = isResourceId(id)
      ? await this.sdk.category({ id: decodeId(id), ...variables })
      : await this.sdk.categoryByHandle({ handle: id, ...variables });
    const node = 'node' in response ? response.node : response.collectionByHandle;
    if (node?.__typename !== 'Collection') {
      throw new ShopifyAPIError('No category was returned', { id, response });
    }
    return node;
  }

  private async fetchAllCategories(after?: string): Promise<CategoryFragment[]> {
    const { collections } = await this.sdk.allCategories({
      first: CATEGORIES_PER_REQUEST,
      after,
      ...this.context,
      metafieldsIdentifiers: this.metafieldsIdentifiers,
    });
    const nodes = collections.edges.map(({ node }) => node);
    if (!collections.pageInfo.hasNextPage) return nodes;
    return [...nodes, ...(await this.fetchAllCategories(collections.edges.at(-1)?.cursor))];
  }

  /** Loads a product with all its details, by its id or handle. */
  async fetchProduct(id: string): Promise<LegacyProduct> {
    const { metafieldsIdentifiers } = this;
    const variables = { ...this.context, ...productFlags(this.extraAccessScopes), metafieldsIdentifiers };
    const response = isResourceId(id)
      ? (await this.sdk.product({ id: decodeId(id), ...variables })).node
      : (await this.sdk.productByHandle({ handle: id, ...variables })).productByHandle;
    if (response?.__typename !== 'Product') {
      throw new ShopifyAPIError('No product was returned', { id, productResponse: response });
    }
    return product(
      await withAllVariants(response, (from) => this.sdk.productVariants({ ...variables, ...from })),
    );
  }

  /** Loads a page of a collection, or of all products in the store. */
  async fetchProductIndex(query: ProductQuery): Promise<LegacyProductIndex> {
    const idOrHandle = decodeId(query.categoryId ?? '');
    const isId = isResourceId(idOrHandle);
    const request = {
      ...query,
      categoryId: isId ? idOrHandle : undefined,
      handle: query.handle || (isId ? undefined : idOrHandle),
    };
    const variables = {
      ...this.context,
      ...fetchProductIndex(request, this.extraAccessScopes, this.expansions.productIndex),
      metafieldsIdentifiers: this.metafieldsIdentifiers,
    };
    const collection =
      'handle' in variables
        ? (await this.sdk.productIndex(variables)).collection
        : toStoreCollection(await this.sdk.products(variables));
    if (!collection) {
      throw new ShopifyAPIError('No product index was returned', {
        query,
        productIndexResponse: collection,
      });
    }
    return productIndex(collection, request);
  }

  /** Loads the customer's orders, the newest first. */
  async fetchOrders(): Promise<LegacyOrder[]> {
    const token = await this.getCustomerToken();
    if (!token) throw new Error('No token when fetching orders');
    const [name, nodes] = await this.fetchAllOrders(token);
    return nodes.map((node) => order(node, name));
  }

  /** Loads one order per request, because full orders are costly for the storefront. */
  private async fetchAllOrders(
    customerAccessToken: string,
    after?: string,
  ): Promise<[customerName: string, nodes: OrderFragment[]]> {
    const expansions = this.expansions.orderList;
    const { customer } = await this.sdk.customerOrderHistory({
      customerAccessToken,
      first: 1,
      after,
      ...this.context,
      includeProductTags:
        this.extraAccessScopes.has(AccessScopeMap.ProductTags) && expansions.has('productTags'),
      includeLineItems: expansions.has('products'),
      includeProductMetadata: expansions.has('productMetadata'),
      includeVariantMetadata: expansions.has('variantMetadata'),
      metafieldsIdentifiers: this.metafieldsIdentifiers,
    });
    const name = fullName(customer?.firstName, customer?.lastName);
    const edges = customer?.orders.edges ?? [];
    const nodes = edges.map(({ node }) => node);
    if (!customer?.orders.pageInfo.hasNextPage) return [name, nodes];
    const [, nextOrders] = await this.fetchAllOrders(customerAccessToken, edges.at(-1)?.cursor);
    return [name, [...nodes, ...nextOrders]];
  }
}
