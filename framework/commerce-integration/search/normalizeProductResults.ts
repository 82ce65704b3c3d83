import type { SearchQuery } from '../operations/answers.generated';
import { normalizeProduct } from '../product/normalizeProduct';
import type { CommerceProductResults, ProductResultsQuery } from './CommerceProductIndex';
import { ProductCollectionSorts } from './ProductCollectionSorts';
import { normalizePageData } from './pagination';

export const normalizeProductResults = (
  products: SearchQuery['products'],
  { searchTerm, pageData }: ProductResultsQuery,
): CommerceProductResults => ({
  searchTerm,
  products: products.edges.map(({ node }) => normalizeProduct(node)),
  sortingOptions: ProductCollectionSorts.map((option) => ({ ...option })),
  pageData: normalizePageData(products, pageData),
});
