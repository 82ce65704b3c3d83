import type { LegacyProductIndex } from '@framework/shop-records/legacy/LegacyProductIndex';
import type { ProductQuery } from '@framework/shop-records/legacy/ProductQuery';
import type { SearchQuery } from '../operations/responses.generated';
import { product } from './product';
import { productListPaging } from './productListPaging';

/** Converts the response to a keyword search. */
export const search = ({ products }: SearchQuery, query: ProductQuery): LegacyProductIndex => ({
  products: products.edges.map(({ node }) => product(node)),
  ...productListPaging(products, query),
});
