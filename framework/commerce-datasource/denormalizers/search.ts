import { ProductSortKeys } from '@framework/storefront-api/enumerations';
import type { ProductQuery } from '../records/ProductQuery';
import { productFlags } from './includeFlags';
import { pagination } from './pagination';
import { parseSort } from './parseSort';

export const search = (query: ProductQuery, scopes: ReadonlySet<string>) => ({
  ...pagination(query),
  query: query.keyword,
  ...productFlags(scopes),
  ...parseSort(query.sortBy, ProductSortKeys),
});
