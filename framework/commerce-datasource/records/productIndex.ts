import type { ProductIndexFragment } from '../operations/responses.generated';
import { basicProduct } from './basicProduct';
import type { LegacyProductIndex } from './LegacyProductIndex';
import type { ProductQuery } from './ProductQuery';
import { productPage } from './productPage';

export const productIndex = (
  { title, products }: Pick<ProductIndexFragment, 'title' | 'products'>,
  query: ProductQuery,
): LegacyProductIndex => ({
  products: products.edges.map(({ node }) => basicProduct(node)),
  title,
  ...productPage(products, query),
});
