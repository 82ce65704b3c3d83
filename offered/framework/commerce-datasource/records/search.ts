import type { LegacyProductIndex, ProductQuery } from '@framework/shop-records/legacyRecords';
import type { SearchQuery } from '../operations/responses.generated';
import { product } from './product';
import { productListPaging } from './productListPaging';

/** Converts the response to a keyword search. */
export const search = ({ products }: SearchQuery, query: ProductQuery): LegacyProductIndex => ({
  products: products.edges.map(({ node }) => product(node)),
  ...productListPaging(products, query),
});
