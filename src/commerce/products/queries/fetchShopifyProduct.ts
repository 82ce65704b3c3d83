import type { CorlaProduct } from '@/commerce/records/CorlaProduct';
import { shopifyDataSourcePromise } from '@/commerce/storefront/dataSources';
import { fetchQuery } from '@/state/query';
import type { RefetchMode } from '@/state/query/fetchQuery';
import { cacheProduct, getProductKey, toRequestId } from './productCache';

type Options = { productId: string; refetch?: RefetchMode };

/** One product in full, by its id in either form or by its handle. */
export async function fetchShopifyProduct({
  productId,
  refetch,
}: Options): Promise<CorlaProduct | null | undefined> {
  const id = toRequestId(productId);
  return fetchQuery(
    getProductKey(id),
    async () => {
      const product = await (await shopifyDataSourcePromise).fetchProduct({ id });
      cacheProduct(product);
      return product;
    },
    { allowUnauthenticated: true, refetch },
  );
}
