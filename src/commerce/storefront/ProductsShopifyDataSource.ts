import { type DataSourceConfig, ShopifyDataSource } from '@framework/commerce-datasource';
import { cartFlags, productFlags } from '@framework/commerce-datasource/denormalizers/includeFlags';
import type {
  FilterItem,
  LegacyProductIndex,
} from '@framework/commerce-datasource/records/LegacyProductIndex';
import type { ProductQuery } from '@framework/commerce-datasource/records/ProductQuery';
import { normalizeProduct } from '@framework/commerce-integration';
import { decodeId } from '@framework/storefront-api/ids';
import { withAllVariants } from '@framework/storefront-api/withAllVariants';
import { getValidCustomerAccountAccessToken } from '@/commerce/customer-account/session';
import { metafieldToRefinements } from '@/commerce/products/metafieldToRefinements';
import { summarizePrices } from '@/commerce/products/priceRange';
import { buildProductMiddleware } from '@/commerce/products/productMiddleware';
import { getTagsQuery, shopQuery } from '@/commerce/products/shop.documents';
import type { FullProduct } from '@/records/shop/CorlaProduct';
import { getNextCursor } from '@/state/query/getNextCursor';
import { logRejection } from './logRejection';
import { bagMetafieldsIdentifiers, metafieldsIdentifiers, SHOP_FILTERS_METAFIELD } from './metafields';
import { createNumberedVariables } from './numberedDocuments';
import { buildProductsByHandlesQuery } from './productsByHandles.documents';
import { getRequestContext } from './requestContext';

const PAGE_SIZE = 75;
/** The maximum number of products in one request; larger requests cost too much of the store's quota. */
const HANDLES_PER_REQUEST = 30;

/** Requests products and collections from the shop. Mixins add search and bag. */
export class ProductsShopifyDataSource extends ShopifyDataSource {
  /** The tags of each loaded collection, by its id or handle. */
  readonly tagsCache = new Map<string, ReadonlySet<string>>();
  /** The ids of size groups; none at present. Such a group is available only in collections with its id as a tag. */
  readonly sizeFilterTypes = new Set<string>();
  /** All groups of filters, and the country of the shop's prices: the shop's own if it doesn't serve the shopper's. */
  shopDetails: ReturnType<typeof this._fetchShopDetails>;

  constructor(config: DataSourceConfig) {
    super(config);
    this.shopDetails = logRejection(this._fetchShopDetails());
  }

  /** The variables shared by all requests for the bag. */
  get cartVariables() {
    return {
      ...this.context,
      ...cartFlags(this.extraAccessScopes),
      metafieldsIdentifiers: bagMetafieldsIdentifiers,
    };
  }

  override getCustomerToken(): Promise<string | undefined> {
    return getValidCustomerAccountAccessToken();
  }

  /** Loads products with all details by handle, in the given order, without missing ones. */
  async fetchProductsByHandle(handles: readonly string[]): Promise<FullProduct[]> {
    if (!handles.length) return [];
    const variables = {
      ...(await getRequestContext()),
      ...productFlags(this.extraAccessScopes),
      metafieldsIdentifiers,
    };
    const middleware = await buildProductMiddleware();
    const products: FullProduct[] = [];
    for (let start = 0; start < handles.length; start += HANDLES_PER_REQUEST) {
      const batch = handles.slice(start, start + HANDLES_PER_REQUEST);
      const response = await this.client.request(buildProductsByHandlesQuery(batch.length), {
        ...variables,
        ...createNumberedVariables('h', batch),
      });
      for (const index of batch.keys()) {
        const node = response[`p${index}`];
        if (!node) continue;
        const product = await withAllVariants(node, (from) =>
          this.sdk.productVariants({ ...variables, ...from }),
        );
        products.push(middleware(product, normalizeProduct(product)));
      }
    }
    return products;
  }

  override async fetchProductIndex(query: ProductQuery): Promise<LegacyProductIndex> {
    query.limit ??= PAGE_SIZE;
    if (query.keyword) return this.search(query.keyword, query);
    const [index, refinements] = await Promise.all([
      super.fetchProductIndex(query),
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

  async _fetchShopDetails() {
    const { localization, shop } = await this.client.request(shopQuery, {
      country: this.country,
      metafieldIdentifiers: [SHOP_FILTERS_METAFIELD],
    });
    const refinements = shop.metafields
      .filter((metafield) => metafield?.namespace === SHOP_FILTERS_METAFIELD.namespace)
      .flatMap((metafield) => metafieldToRefinements(metafield, this.sizeFilterTypes));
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
      .filter(({ id }) => !this.sizeFilterTypes.has(id) || tags.has(id))
      .map((group) => ({ ...group, values: group.values?.filter(({ value }) => tags.has(value)) }))
      .filter(({ values }) => values?.length);
  }

  async _fetchProductTags(categoryIdOrHandle: string): Promise<ReadonlySet<string>> {
    const cached = this.tagsCache.get(categoryIdOrHandle);
    if (cached) return cached;
    const identifier = this._isResourceId(categoryIdOrHandle)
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
