import {
  normalizeProductIndex,
  normalizeProductResults,
  ok,
  type ProductIndexQuery,
  type ProductResultsQuery,
} from '@framework/commerce-integration';
import type {
  ProductIndexQuery as ProductIndexResponse,
  SearchQuery,
} from '@framework/commerce-integration/operations/responses.generated';
import { fetchCustomerTagsOrCached } from '@/commerce/customer-account/fetchCustomerTags';
import type { ListProduct } from '@/records/shop/CorlaProduct';
import {
  AVAILABILITY_FILTER,
  type CorlaProductIndex,
  type Refinement,
} from '@/records/shop/CorlaProductIndex';
import { hasLoyaltyTag } from '@/records/shop/loyaltyTags';
import { toCollectionProducts } from './collectionProducts';
import { countProducts } from './money';
import { normalizeProduct } from './normalizers';
import { metafieldFragmentsToMetafieldNode, omitMissingMetafields } from './parseMetafields';
import { buildProductMiddleware } from './productMiddleware';
import { hasSelectedPrice } from './selectedPrices';
import { SortingOptions } from './sortingOptions';
import { filterProductsByTags, hasUsedAccess } from './visibility';

const SOLD_OUT = '{"available":false}';

/** Removes products that this customer may not see. */
async function filterVisible(products: ListProduct[]) {
  if (!products.some(({ tags }) => hasLoyaltyTag(tags))) return { products };
  const customerTags = await fetchCustomerTagsOrCached();
  const visible = filterProductsByTags(products, customerTags);
  if (visible.length) return { products: visible };
  if (!customerTags) return { products: visible, requiresLogin: true };
  const isAccessUsed = hasUsedAccess(products, customerTags);
  return { products: visible, ...(isAccessUsed ? { hasUsedAccess: true } : { lacksAccess: true }) };
}

/** Adds up the products behind the availability filter's unselected values, or behind all if all are selected. */
function sumUnselectedCounts(refinements: readonly Refinement[]): number | undefined {
  const values = refinements.find(({ id }) => id === AVAILABILITY_FILTER)?.values;
  const unselected = values?.filter(({ isSelected }) => !isSelected);
  return (unselected?.length ? unselected : values)?.reduce(countProducts, 0);
}

async function productIndexOutput({ collection }: ProductIndexResponse, query: ProductIndexQuery) {
  if (!collection) return ok<CorlaProductIndex>({ id: query.id, metafields: {}, products: [] });
  const index = normalizeProductIndex(collection, query);
  const products = toCollectionProducts(collection, index.products).filter((product) =>
    hasSelectedPrice(product, query.refinements),
  );
  const isSoldOutOnly = query.refinements?.[AVAILABILITY_FILTER]?.[0] === SOLD_OUT;
  const matchingProducts = isSoldOutOnly ? products.filter(({ available }) => !available) : products;
  return ok<CorlaProductIndex>({
    ...index,
    description: collection.description,
    fullCategoryId: collection.id,
    handle: collection.handle,
    metafields: metafieldFragmentsToMetafieldNode(collection.metafields),
    ...(await filterVisible(matchingProducts)),
    relatedCollectionsData: omitMissingMetafields(collection.metafields).find(
      ({ key }) => key === 'related_collections_linklist',
    ),
    sortingOptions: SortingOptions.map(({ id, title }) => ({
      id,
      isSelected: index.sortingOptions.some((option) => option.id === id && option.isSelected),
      label: title,
    })),
    total: sumUnselectedCounts(index.refinements),
  });
}

async function productResultsOutput({ products }: SearchQuery, query: ProductResultsQuery) {
  const middleware = await buildProductMiddleware();
  const results = products.edges.map(({ node }) => middleware(node, normalizeProduct(node)));
  return ok({
    ...normalizeProductResults(products, query),
    products: filterProductsByTags(results, await fetchCustomerTagsOrCached()),
  });
}

/** Converts the data source's collections and search results into the app's own. */
export const shopifySearchMiddleware = {
  fetchProductIndex: { mapOutputFn: productIndexOutput },
  fetchProductResults: { mapOutputFn: productResultsOutput },
};
