import { withAllVariants } from '@offered/framework/storefront-api/withAllVariants';
import { toFullProduct } from '@/commerce/products/productRecords';
import { createNumberedVariables } from '@/commerce/storefront/numberedDocuments';
import { productVariantsQuery } from '@/commerce/storefront/products.documents';
import { getProductVariables } from '@/commerce/storefront/shop';
import { requestShop } from '@/commerce/storefront/storeClients';
import type { FullProduct } from '@/records/shop/CorlaProduct';
import { buildProductsByHandlesQuery } from './productsByHandles.documents';

/** The maximum number of products in one request; larger requests cost too much of the store's quota. */
const HANDLES_PER_REQUEST = 30;

/** Loads products with all details by handle, in the given order, without missing ones. */
export async function fetchProductsByHandle(handles: readonly string[]): Promise<FullProduct[]> {
  if (!handles.length) return [];
  const variables = await getProductVariables();
  const products: FullProduct[] = [];
  for (let start = 0; start < handles.length; start += HANDLES_PER_REQUEST) {
    const batch = handles.slice(start, start + HANDLES_PER_REQUEST);
    const response = await requestShop(buildProductsByHandlesQuery(batch.length), {
      ...variables,
      ...createNumberedVariables('h', batch),
    });
    for (const index of batch.keys()) {
      const node = response[`p${index}`];
      if (!node) continue;
      const product = await withAllVariants(node, (from) =>
        requestShop(productVariantsQuery, { ...variables, ...from }),
      );
      products.push(toFullProduct(product));
    }
  }
  return products;
}
