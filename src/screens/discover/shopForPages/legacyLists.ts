import { isObject } from '@framework/guards/isObject';
import { normalizePageData, type PageData } from '@framework/shop-records/CommerceProductIndex';
import type { FilterItem, LegacyProductIndex, ProductQuery } from '@framework/shop-records/legacyRecords';
import { ProductSortKeys } from '@framework/storefront-api/enumerations';
import { isResourceId } from '@framework/storefront-api/ids';
import { pagination } from '@framework/storefront-api/pagination';
import { parseSort } from '@framework/storefront-api/sorting';
import { toListProduct } from '@/commerce/products/productRecords';
import { allSortingOptions } from '@/commerce/products/sortingOptions';
import { filterVisibleProducts } from '@/commerce/products/visibility';
import { search } from '@/commerce/search/search';
import { SHOP_FILTERS_METAFIELD } from '@/commerce/storefront/metafields';
import * as documents from '@/commerce/storefront/products.documents';
import * as shop from '@/commerce/storefront/shop';
import { getTagsQuery, shopQuery } from '@/commerce/storefront/shop.documents';
import { requestShop } from '@/commerce/storefront/storeClients';
import { parseJSON } from '@/core/guards/validate';
import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';
import { defineQuery } from '@/state/query/defineQuery';
import { getNextCursor } from '@/state/query/getNextCursor';
import { fillResultPage } from './fillResultPage';
import { toLegacyProduct } from './legacyProducts';

/* Lists and search results for the first version of published pages' components, such as `ProductIndexZone`. */

/** The number of products on a page of a list, unless the published page sets another. */
const PAGE_SIZE = 75;

/** Parses the shop's groups of filters: {"brand": ["corla", …]}. */
export const parseFilterGroups = (text: string | undefined): FilterItem[] =>
  Object.entries(parseJSON(text, isObject, { ignoreError: true }) ?? {}).map(([id, list]) => ({
    id,
    title: id.toUpperCase(),
    values: (Array.isArray(list) ? list.filter((title) => typeof title === 'string') : []).map((title) => ({
      title,
      value: title.toLowerCase(),
    })),
  }));

const groupsQuery = defineQuery(() => ({
  key: ['shopify', 'filter-groups'],
  fetch: async () => {
    const response = await requestShop(shopQuery, { metafieldIdentifiers: [SHOP_FILTERS_METAFIELD] });
    return parseFilterGroups(response.shop.metafields[0]?.value);
  },
  access: 'everybody',
}));

/** The tags of all products of a collection. */
const tagsQuery = defineQuery((idOrHandle: string) => ({
  key: ['shopify', 'collection-tags', idOrHandle],
  fetch: async () => {
    const tags = new Set<string>();
    let after: string | null | undefined;
    do {
      const { collection } = await requestShop(getTagsQuery, { ...shop.byIdOrHandle(idOrHandle), after });
      for (const tag of collection?.products.edges.flatMap(({ node }) => node.tags) ?? []) tags.add(tag);
      after = getNextCursor(collection?.products);
    } while (after);
    return tags;
  },
  access: 'everybody',
}));

/** Returns the filters for a collection: only values that its products have as tags. */
async function fetchFilters(idOrHandle: string): Promise<FilterItem[]> {
  const [groups, tags] = await Promise.all([groupsQuery().fetch(), tagsQuery(idOrHandle).fetch()]);
  return (groups ?? [])
    .map((group) => ({ ...group, values: group.values?.filter(({ value }) => tags?.has(value)) }))
    .filter(({ values }) => values?.length);
}

/** Loads a page of all products in the shop. */
async function fetchAllProducts(pageData: PageData, sortBy?: string): Promise<CorlaProductIndex> {
  const { products } = await requestShop(documents.productsQuery, {
    ...pagination(pageData),
    ...parseSort(sortBy, ProductSortKeys),
    ...(await shop.getProductVariables()),
  });
  return {
    id: '',
    title: 'All Categories',
    products: products.edges.map(({ node }) => toListProduct(node)),
    pageData: normalizePageData(products, pageData),
  };
}

/** Loads the products of a collection, or of the whole shop, that have a tag of each selected filter. */
async function fetchList(query: ProductQuery): Promise<LegacyProductIndex> {
  const { categoryId, handle, page = 0, refinements: selectedRefinements = {}, sortBy } = query;
  const id = isResourceId(categoryId) ? categoryId : handle || categoryId;
  const selectedTags = Object.values(selectedRefinements).filter((tags) => tags.length);
  const fetchPage = async (pageData: PageData) => {
    const index = id
      ? await shop.fetchProductIndex({ id, pageData, sortBy })
      : await fetchAllProducts(pageData, sortBy);
    if (id && !index.fullCategoryId) throw new Error('No product index was returned');
    const products = index.products.filter(({ tags }) =>
      selectedTags.every((values) => values.some((tag) => tags?.includes(tag))),
    );
    return { ...index, products: await filterVisibleProducts(products) };
  };
  const [index, refinements] = await Promise.all([
    fillResultPage(query, fetchPage),
    id ? fetchFilters(id) : [],
  ]);
  // The collection has a new handle. Its filters are only found by that, or by its id.
  if (id && !isResourceId(id) && id !== index.handle) return fetchList({ ...query, categoryId: index.id });
  return {
    hasNextPage: false,
    hasPrevPage: false,
    ...index.pageData,
    page,
    products: index.products.map(toLegacyProduct),
    refinements,
    selectedRefinements: query.refinements,
    selectedSortingOption: sortBy,
    sortingOptions: allSortingOptions,
    title: index.title,
  };
}

/** Loads products that match a keyword. */
async function fetchResults(query: ProductQuery): Promise<LegacyProductIndex> {
  const {
    pageData,
    products,
    refinements,
    sortingOptions = [],
    total,
  } = await fillResultPage(query, (cursors) =>
    search({ ...query, nextCursor: undefined, prevCursor: undefined, ...cursors }),
  );
  return {
    hasNextPage: false,
    hasPrevPage: false,
    ...pageData,
    keyword: query.keyword,
    products: products.map(toLegacyProduct),
    refinements: refinements?.map(({ id, label, values }) => ({
      id,
      title: label,
      values: values?.map((value) => ({ count: value.count, title: value.label, value: value.value })),
    })),
    selectedRefinements: query.refinements,
    selectedSortingOption: sortingOptions.find(({ isSelected }) => isSelected)?.id,
    sortingOptions: sortingOptions.map(({ id, label }) => ({ id, title: label })),
    total,
  };
}

export const fetchProductIndex = (query: ProductQuery): Promise<LegacyProductIndex> =>
  (query.keyword ? fetchResults : fetchList)({ ...query, limit: query.limit ?? PAGE_SIZE });
