import { ok } from '@framework/commerce-integration';
import type {
  ProductQuery,
  ProductsByIdsQuery,
} from '@framework/commerce-integration/operations/responses.generated';
import { fetchCustomerTagsOrCached } from '@/commerce/customer-account/fetchCustomerTags';
import { normalizeBasicProduct, normalizeProduct } from './normalizers';
import { ProductNotFoundError } from './ProductNotFoundError';
import { buildCommonProductMiddleware, buildProductMiddleware } from './productMiddleware';
import { filterProductsByTags } from './visibility';

async function productOutput({ product }: ProductQuery) {
  if (product?.__typename !== 'Product') throw new ProductNotFoundError();
  const middleware = await buildProductMiddleware();
  return ok(middleware(product, normalizeProduct(product)));
}

async function allProductsOutput({ nodes }: ProductsByIdsQuery) {
  const middleware = await buildCommonProductMiddleware();
  const products = nodes.flatMap((node) =>
    node?.__typename === 'Product' ? middleware(node, normalizeBasicProduct(node)) : [],
  );
  return ok(filterProductsByTags(products, await fetchCustomerTagsOrCached()));
}

/** Converts the data source's products into the app's own. */
export const shopifyProductMiddleware = {
  fetchProduct: { mapOutputFn: productOutput },
  fetchAllProducts: { mapOutputFn: allProductsOutput },
};
