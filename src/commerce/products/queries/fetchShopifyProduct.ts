import { decodeId } from '@framework/storefront-api/ids';
import { shopifyDataSourcePromise } from '@/commerce/storefront/dataSources';
import { during } from '@/core/session/session';
import type { PageProduct } from '@/records/shop/CorlaProduct';
import { fetchQuery, type RefetchMode } from '@/state/query/fetchQuery';
import { cacheProduct, getProductKey } from './productCache';

type Options = { productId: string; refetch?: RefetchMode };

/** Reads one product with all details, by its id, encoded or not, or by its handle. */
export async function fetchShopifyProduct({
  productId,
  refetch,
}: Options): Promise<PageProduct | null | undefined> {
  const id = decodeId(productId);
  return fetchQuery(
    getProductKey(id),
    async () => {
      const source = await shopifyDataSourcePromise;
      // `during` drops the answer if the customer has changed, since prices may differ.
      const product = await during(source.fetchProduct({ id }));
      cacheProduct(product);
      return product;
    },
    { allowUnauthenticated: true, refetch },
  );
}
