import type { SearchQuery } from '../operations/responses.generated';
import type { LegacyProductIndex } from './LegacyProductIndex';
import type { ProductQuery } from './ProductQuery';
import { product } from './product';
import { productListPaging } from './productListPaging';

/** Converts the response to a keyword search. */
export const search = ({ products }: SearchQuery, query: ProductQuery): LegacyProductIndex => ({
  products: products.edges.map(({ node }) => product(node)),
  ...productListPaging(products, query),
});
