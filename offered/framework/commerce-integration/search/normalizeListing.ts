import {
  normalizeFilter,
  normalizePageData,
  type ProductIndexQuery,
} from '@framework/shop-records/CommerceProductIndex';
import type { ProductIndexFragment } from '@framework/storefront-api/fragments.generated';
import { ProductCollectionSorts } from './ProductCollectionSorts';

const DEFAULT_SORT = 'COLLECTION_DEFAULT';

type Listing = Pick<ProductIndexFragment, 'id' | 'title'> & {
  products: Pick<ProductIndexFragment['products'], 'filters' | 'pageInfo'> & {
    edges: readonly { cursor: string }[];
  };
};

/** Converts a page of a collection without its products. The query determines what is marked as selected. */
export const normalizeListing = (
  { id, title, products }: Listing,
  { pageData, refinements, sortBy = DEFAULT_SORT }: Omit<ProductIndexQuery, 'id'>,
) => ({
  id,
  title,
  sortingOptions: ProductCollectionSorts.map((option) => ({ ...option, isSelected: option.id === sortBy })),
  refinements: products.filters.map((filter) => normalizeFilter(filter, refinements)),
  pageData: normalizePageData(products, pageData),
});
