import { InvalidProductIndexFragment } from '../chain/failures';
import type { ProductIndexFragment } from '../operations/responses.generated';
import { normalizeBasicProduct } from '../product/normalizeBasicProduct';
import type { CommerceProductIndex, ProductIndexQuery } from './CommerceProductIndex';
import { normalizePageData } from './normalizePageData';
import { ProductCollectionSorts } from './ProductCollectionSorts';
import { normalizeFilter } from './refinements';

const DEFAULT_SORT = 'COLLECTION_DEFAULT';

/** Converts a page of a collection. The query determines which sort option and filters are marked as selected. */
export function normalizeProductIndex(
  collection: ProductIndexFragment | null | undefined,
  { pageData, refinements, sortBy = DEFAULT_SORT }: Omit<ProductIndexQuery, 'id'>,
): CommerceProductIndex {
  if (!collection) throw InvalidProductIndexFragment;
  const { id, title, products } = collection;
  return {
    id,
    title,
    products: products.edges.map(({ node }) => normalizeBasicProduct(node)),
    sortingOptions: ProductCollectionSorts.map((option) => ({ ...option, isSelected: option.id === sortBy })),
    refinements: products.filters.map((filter) => normalizeFilter(filter, refinements)),
    pageData: normalizePageData(products, pageData),
  };
}
