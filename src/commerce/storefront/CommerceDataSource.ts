import { basicProduct } from '@framework/commerce-datasource/records/basicProduct';
import {
  type AllCategories,
  category,
  type LegacyCategory,
} from '@framework/commerce-datasource/records/category';
import type { LegacyProduct } from '@framework/commerce-datasource/records/LegacyProduct';
import type {
  FilterItem,
  LegacyProductIndex,
} from '@framework/commerce-datasource/records/LegacyProductIndex';
import type { ProductQuery } from '@framework/commerce-datasource/records/ProductQuery';
import { product } from '@framework/commerce-datasource/records/product';
import { productListPaging } from '@framework/commerce-datasource/records/productListPaging';
import { ShopifyAPIError } from '@framework/commerce-datasource/records/ShopifyAPIError';
import type { GraphQLClient } from '@framework/storefront-api/graphQLClient';
import { decodeId, isResourceId } from '@framework/storefront-api/ids';
import { getValidCustomerAccountAccessToken } from '@/commerce/customer-account/session';
import { metafieldToRefinements } from '@/commerce/products/metafieldToRefinements';
import { summarizePrices } from '@/commerce/products/priceRange';
import { getTagsQuery, shopQuery } from '@/commerce/products/shop.documents';
import { getNextCursor } from '@/state/query/getNextCursor';
import { logRejection } from './logRejection';
import { bagMetafieldsIdentifiers, SHOP_FILTERS_METAFIELD } from './metafields';
import { createProductRequests } from './productRequests';
import type { RequestContext } from './requestContext';

const PAGE_SIZE = 75;
/** The shop's maximum number of collections per request. */
const MAX_CATEGORIES = 250;

/** One shop for the bag, and for published pages of the first version, which use legacy records. */
export class CommerceDataSource {
  readonly getCustomerToken = getValidCustomerAccountAccessToken;
  private readonly requests: ReturnType<typeof createProductRequests>;
  /** The tags of each loaded collection, by its id or handle. */
  private readonly tagsCache = new Map<string, ReadonlySet<string>>();
  /** All groups of filters, and the country of the shop's prices: the shop's own if it doesn't serve the shopper's. */
  shopDetails: ReturnType<typeof this._fetchShopDetails>;

  constructor(
    readonly client: GraphQLClient,
    private readonly context?: RequestContext,
  ) {
    this.requests = createProductRequests(client, context);
    this.shopDetails = logRejection(this._fetchShopDetails());
  }

  /** The variables shared by all requests for the bag. */
  get cartVariables() {
    return { ...this.context, metafieldsIdentifiers: bagMetafieldsIdentifiers };
  }

  /** Loads a collection without its products, or all collections of the shop. */
  async fetchCategory(id?: string): Promise<LegacyCategory | AllCategories> {
    if (!id) {
      const categories = await this._fetchCategories();
      return { id: '', title: 'All Categories', handle: '', categories };
    }
    const response = await this.requests.category(id);
    if (!response) throw new ShopifyAPIError('No category was returned', { id, response });
    return category(response);
  }

  async _fetchCategories(after?: string): Promise<LegacyCategory[]> {
    const { edges, pageInfo } = await this.requests.categories(MAX_CATEGORIES, after);
    const categories = edges.map(({ node }) => category(node));
    if (!pageInfo.hasNextPage) return categories;
    return [...categories, ...(await this._fetchCategories(edges.at(-1)?.cursor))];
  }

  async fetchProduct(id: string): Promise<LegacyProduct> {
    const productResponse = await this.requests.product(id);
    if (!productResponse) throw new ShopifyAPIError('No product was returned', { id, productResponse });
    return product(productResponse);
  }

  /** Loads a page of a collection, or of all products in the shop. */
  async fetchProductIndex({ limit = PAGE_SIZE, ...rest }: ProductQuery): Promise<LegacyProductIndex> {
    const query = { limit, ...rest };
    const [index, refinements] = await Promise.all([
      this._fetchPage(query),
      this._getRefinements(query.categoryId || query.handle || ''),
    ]);
    // A product needs one of the selected values from each group.
    const selectedGroups = Object.values(query.refinements ?? {}).filter((values) => values.length);
    const products = index.products
      .filter(({ tags }) => selectedGroups.every((values) => values.some((tag) => tags?.includes(tag))))
      .map((product) => ({ ...product, ...summarizePrices(product.variants ?? []) }));
    const page = { ...index, products, refinements, selectedRefinements: query.refinements };
    if (!selectedGroups.length || products.length) return page;
    // No product on this page matches, so the next page in the same direction replaces it.
    const { hasNextPage, hasPrevPage, nextCursor, prevCursor } = index;
    if (query.prevCursor && !query.nextCursor) {
      if (!hasPrevPage || !prevCursor) return page;
      return { ...(await this.fetchProductIndex({ ...query, prevCursor })), hasNextPage, nextCursor };
    }
    if (!hasNextPage || !nextCursor) return page;
    return { ...(await this.fetchProductIndex({ ...query, nextCursor })), hasPrevPage, prevCursor };
  }

  async _fetchPage(query: ProductQuery): Promise<LegacyProductIndex> {
    const { categoryId, handle, sortBy } = query;
    const id = isResourceId(categoryId) ? categoryId : handle || categoryId;
    const collection = id
      ? await this.requests.productIndex({ id, pageData: query, sortBy })
      : { title: 'All Categories', products: await this.requests.products({ pageData: query, sortBy }) };
    if (!collection) {
      throw new ShopifyAPIError('No product index was returned', { query, productIndexResponse: collection });
    }
    const { products, title } = collection;
    return {
      products: products.edges.map(({ node }) => basicProduct(node)),
      title,
      ...productListPaging(products, query),
    };
  }

  async _fetchShopDetails() {
    const { localization, shop } = await this.client.request(shopQuery, {
      country: this.context?.country,
      metafieldIdentifiers: [SHOP_FILTERS_METAFIELD],
    });
    const refinements = shop.metafields
      .filter((metafield) => metafield?.namespace === SHOP_FILTERS_METAFIELD.namespace)
      .flatMap(metafieldToRefinements);
    return { country: localization.country, refinements };
  }

  /** Returns the details; loads them again if that failed at the start. */
  readShopDetails() {
    this.shopDetails = this.shopDetails.catch(() => this._fetchShopDetails());
    return this.shopDetails;
  }

  /** Returns the filters for a collection: only values that its products have as tags. */
  async _getRefinements(categoryIdOrHandle: string): Promise<FilterItem[]> {
    const { refinements: groups } = await this.readShopDetails();
    if (!groups.length) return [];
    const tags = await this._fetchProductTags(categoryIdOrHandle);
    return groups
      .map((group) => ({ ...group, values: group.values?.filter(({ value }) => tags.has(value)) }))
      .filter(({ values }) => values?.length);
  }

  async _fetchProductTags(categoryIdOrHandle: string): Promise<ReadonlySet<string>> {
    const cached = this.tagsCache.get(categoryIdOrHandle);
    if (cached) return cached;
    const identifier = isResourceId(categoryIdOrHandle)
      ? { id: decodeId(categoryIdOrHandle) }
      : { handle: categoryIdOrHandle };
    const tags = new Set<string>();
    let after: string | null | undefined;
    do {
      const { collection } = await this.client.request(getTagsQuery, { ...identifier, after });
      for (const tag of collection?.products.edges.flatMap(({ node }) => node.tags) ?? []) tags.add(tag);
      after = getNextCursor(collection?.products);
    } while (after);
    this.tagsCache.set(categoryIdOrHandle, tags);
    return tags;
  }
}
