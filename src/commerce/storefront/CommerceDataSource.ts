import { type DataSourceConfig, ShopifyDataSource } from '@framework/commerce-datasource';
import { cartFlags } from '@framework/commerce-datasource/denormalizers/includeFlags';
import type {
  FilterItem,
  LegacyProductIndex,
} from '@framework/commerce-datasource/records/LegacyProductIndex';
import type { ProductQuery } from '@framework/commerce-datasource/records/ProductQuery';
import { decodeId, isResourceId } from '@framework/storefront-api/ids';
import { getValidCustomerAccountAccessToken } from '@/commerce/customer-account/session';
import { metafieldToRefinements } from '@/commerce/products/metafieldToRefinements';
import { summarizePrices } from '@/commerce/products/priceRange';
import { getTagsQuery, shopQuery } from '@/commerce/products/shop.documents';
import { getNextCursor } from '@/state/query/getNextCursor';
import { logRejection } from './logRejection';
import { bagMetafieldsIdentifiers, SHOP_FILTERS_METAFIELD } from './metafields';

const PAGE_SIZE = 75;

/** Requests the bag, orders, and the legacy records of published pages from the shop. */
export class CommerceDataSource extends ShopifyDataSource {
  /** The tags of each loaded collection, by its id or handle. */
  readonly tagsCache = new Map<string, ReadonlySet<string>>();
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

  override async fetchProductIndex(query: ProductQuery): Promise<LegacyProductIndex> {
    query.limit ??= PAGE_SIZE;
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
