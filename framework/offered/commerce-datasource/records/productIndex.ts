import type { LegacyProductIndex } from '@framework/shop-records/legacy/LegacyProductIndex';
import type { ProductQuery } from '@framework/shop-records/legacy/ProductQuery';
import type { ProductIndexFragment } from '../operations/responses.generated';
import { basicProduct } from './basicProduct';
import { productListPaging } from './productListPaging';

export const productIndex = (
  { title, products }: Pick<ProductIndexFragment, 'title' | 'products'>,
  query: ProductQuery,
): LegacyProductIndex => ({
  products: products.edges.map(({ node }) => basicProduct(node)),
  title,
  ...productListPaging(products, query),
});
