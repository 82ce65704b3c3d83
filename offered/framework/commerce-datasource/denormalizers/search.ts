import type { ProductQuery } from '@framework/shop-records/legacyRecords';
import { ProductSortKeys } from '@framework/storefront-api/enumerations';
import { pagination } from '@framework/storefront-api/pagination';
import { parseSort } from '@framework/storefront-api/sorting';
import { productFlags } from './includeFlags';

/** Creates the variables of a keyword search. `scopes` are the access scopes of the storefront token. */
export const search = (query: ProductQuery, scopes: ReadonlySet<string>) => ({
  ...pagination(query),
  query: query.keyword,
  ...productFlags(scopes),
  ...parseSort(query.sortBy, ProductSortKeys),
});
