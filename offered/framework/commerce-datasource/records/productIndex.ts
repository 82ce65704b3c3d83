import type { LegacyProductIndex, ProductQuery } from '@framework/shop-records/legacyRecords';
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
