import type { SearchQuery } from '../operations/responses.generated';
import { normalizeProduct } from '../product/normalizeProduct';
import type { CommerceProductResults, ProductResultsQuery } from './CommerceProductIndex';
import { normalizePageData } from './normalizePageData';
import { ProductCollectionSorts } from './ProductCollectionSorts';

export const normalizeProductResults = (
  products: SearchQuery['products'],
  { searchTerm, pageData }: ProductResultsQuery,
): CommerceProductResults => ({
  searchTerm,
  products: products.edges.map(({ node }) => normalizeProduct(node)),
  sortingOptions: ProductCollectionSorts.map((option) => ({ ...option })),
  pageData: normalizePageData(products, pageData),
});
