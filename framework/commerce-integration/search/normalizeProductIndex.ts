import { InvalidProductIndexFragment } from '../failures';
import type { ProductIndexFragment } from '../operations/responses.generated';
import { normalizeBasicProduct } from '../product/normalizeBasicProduct';
import type { CommerceProductIndex, ProductIndexQuery } from './CommerceProductIndex';
import { normalizePageData } from './normalizePageData';
import { ProductCollectionSorts } from './ProductCollectionSorts';
import { normalizeFilter } from './refinements';

const DEFAULT_SORT = 'COLLECTION_DEFAULT';

type Query = Omit<ProductIndexQuery, 'id'>;

/** Converts a page of a collection without its products. The query determines what is marked as selected. */
export const normalizeListing = (
  { id, title, products }: ProductIndexFragment,
  { pageData, refinements, sortBy = DEFAULT_SORT }: Query,
) => ({
  id,
  title,
  sortingOptions: ProductCollectionSorts.map((option) => ({ ...option, isSelected: option.id === sortBy })),
  refinements: products.filters.map((filter) => normalizeFilter(filter, refinements)),
  pageData: normalizePageData(products, pageData),
});

/** Converts a page of a collection. */
export function normalizeProductIndex(
  collection: ProductIndexFragment | null | undefined,
  query: Query,
): CommerceProductIndex {
  if (!collection) throw InvalidProductIndexFragment;
  const products = collection.products.edges.map(({ node }) => normalizeBasicProduct(node));
  return { ...normalizeListing(collection, query), products };
}
