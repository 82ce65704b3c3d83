import type { ProductQuery } from '@framework/shop-records/legacyRecords';
import { ProductCollectionSortKeys, ProductSortKeys } from '@framework/storefront-api/enumerations';
import { pagination } from '@framework/storefront-api/pagination';
import { parseSort } from '@framework/storefront-api/sorting';
import type { ProductIndexQueryVariables, ProductsQueryVariables } from '../operations/responses.generated';
import { indexFlags } from './includeFlags';

type CollectionPage = Omit<ProductIndexQueryVariables, 'metafieldsIdentifiers'> & {
  handle: string | undefined;
};
type StorePage = Omit<ProductsQueryVariables, 'metafieldsIdentifiers'>;

/** Creates the variables for a page of a collection. Without an id and a handle, they request the whole store. */
export function fetchProductIndex(
  query: ProductQuery,
  scopes: ReadonlySet<string>,
  expansions: ReadonlySet<string>,
): CollectionPage | StorePage {
  const { categoryId, handle, sortBy } = query;
  const page = { ...pagination(query), ...indexFlags(scopes, expansions) };
  return categoryId || handle
    ? { id: categoryId, handle, ...page, ...parseSort(sortBy, ProductCollectionSortKeys) }
    : { ...page, ...parseSort(sortBy, ProductSortKeys) };
}
