import {
  normalizeFilter,
  normalizePageData,
  type ProductIndexQuery,
} from '@framework/shop-records/CommerceProductIndex';
import type { ProductIndexFragment } from '@framework/storefront-api/fragments.generated';
import { fetchCustomerTagsOrCached } from '@/commerce/customer-account/fetchCustomerTags';
import type { ListProduct } from '@/records/shop/CorlaProduct';
import {
  AVAILABILITY_FILTER,
  type CorlaProductIndex,
  type Refinement,
} from '@/records/shop/CorlaProductIndex';
import { hasLoyaltyTag } from '@/records/shop/loyaltyTags';
import { omitMissingMetafields, toMetafieldValues } from './parseMetafields';
import { toListProduct } from './productRecords';
import { hasSelectedPrice } from './selectedPrices';
import { collectionSortingOptions, DEFAULT_SORT } from './sortingOptions';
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
  return (unselected?.length ? unselected : values)?.reduce((sum, { count = 0 }) => sum + count, 0);
}

/** Converts a page of a collection, without the products that this customer may not see. */
export async function toCollectionPage(
  collection: ProductIndexFragment,
  query: ProductIndexQuery,
): Promise<CorlaProductIndex> {
  const { sortBy = DEFAULT_SORT } = query;
  const refinements = collection.products.filters.map((filter) => normalizeFilter(filter, query.refinements));
  const isSoldOutOnly = query.refinements?.[AVAILABILITY_FILTER]?.[0] === SOLD_OUT;
  const products = collection.products.edges
    .map(({ node }) => toListProduct(node))
    .filter((product) => hasSelectedPrice(product, query.refinements))
    .filter(({ available }) => !(isSoldOutOnly && available));
  return {
    id: collection.id,
    title: collection.title,
    description: collection.description,
    fullCategoryId: collection.id,
    handle: collection.handle,
    metafields: toMetafieldValues(collection.metafields),
    ...(await filterVisible(products)),
    relatedCollectionsData: omitMissingMetafields(collection.metafields).find(
      ({ key }) => key === 'related_collections_linklist',
    ),
    refinements,
    pageData: normalizePageData(collection.products, query.pageData),
    sortingOptions: collectionSortingOptions.map(({ id, title }) => ({
      id,
      isSelected: id === sortBy,
      label: title,
    })),
    total: sumUnselectedCounts(refinements),
  };
}
