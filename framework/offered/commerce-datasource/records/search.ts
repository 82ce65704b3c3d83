import type { SearchQuery } from '@framework/commerce-datasource/operations/responses.generated';
import type { LegacyProductIndex } from '@framework/commerce-datasource/records/LegacyProductIndex';
import type { ProductQuery } from '@framework/commerce-datasource/records/ProductQuery';
import { product } from '@framework/commerce-datasource/records/product';
import { productListPaging } from '@framework/commerce-datasource/records/productListPaging';

/** Converts the response to a keyword search. */
export const search = ({ products }: SearchQuery, query: ProductQuery): LegacyProductIndex => ({
  products: products.edges.map(({ node }) => product(node)),
  ...productListPaging(products, query),
});
