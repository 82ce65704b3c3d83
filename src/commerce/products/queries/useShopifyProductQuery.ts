import { decodeId } from '@framework/storefront-api/ids';
import { shopifyDataSourcePromise } from '@/commerce/storefront/dataSources';
import { useCustomQuery } from '@/state/query';
import { getProductKey } from './productCache';
import { retryOptions } from './retryOptions';

type Options = { enabled?: boolean; productId: string | undefined };

/** The product of a page, by its id in either form or by its handle. */
export function useShopifyProductQuery({ enabled = true, productId }: Options) {
  const id = decodeId(productId ?? '');
  return useCustomQuery(
    getProductKey(id),
    async () => (await shopifyDataSourcePromise).fetchProduct({ id }),
    { allowUnauthenticated: true, enabled: enabled && Boolean(id), ...retryOptions },
  );
}
