import { decodeId } from '@framework/storefront-api/ids';
import { ProductMissingError } from '@/commerce/products/ProductMissingError';
import { watchChanges } from '@/core/changes/watchChanges';
import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { queryClient } from '@/core/query/queryClient';
import { during } from '@/core/session/session';
import type { CorlaProduct, PageProduct } from '@/records/shop/CorlaProduct';
import { defineQuery, type RefetchMode } from '@/state/query/defineQuery';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import { tell } from './newestFacts';
import { cacheProduct, getProductKey } from './productCache';
import { readProduct } from './renamedProducts';
import { retryOptions } from './retryOptions';

/** One product with all details, by its id, encoded or not, or by its handle. */
export const productQuery = defineQuery((productId: string) => {
  const id = decodeId(productId);
  return {
    key: getProductKey(id),
    async fetch() {
      // `during` drops the answer if the customer has changed, since prices may differ.
      const hasChanged = watchChanges();
      const product = await during(readProduct(id));
      cacheProduct(product, hasChanged);
      return product;
    },
    access: 'everybody',
    // A page opens with what is known, and asks for news behind that.
    staleTime: ONE_MINUTE_IN_MS,
    ...retryOptions,
    retry: (failures, error) => failures < retryOptions.retry && !(error instanceof ProductMissingError),
  };
});

type Options = { productId: string; refetch?: RefetchMode };

export const fetchShopifyProduct = ({ productId, refetch }: Options) =>
  productQuery(productId).fetch({ refetch });

/** Reads a product anew that the shop has just refused to sell. Lists keep it, sold out if the shop has withdrawn it. */
export async function refreshProduct({ id, slug }: Pick<CorlaProduct, 'id' | 'slug'>): Promise<void> {
  try {
    await productQuery(id).fetch({ refetch: 'anew' });
  } catch (error) {
    if (!(error instanceof ProductMissingError)) throw error;
    tell([{ id, slug, available: false }]);
    // Its page is kept under several names.
    const pages = queryClient.getQueriesData<PageProduct>({ queryKey: getProductKey() });
    const keys = pages.flatMap(([key, product]) => (product?.id === id ? [key] : []));
    for (const queryKey of keys) queryClient.removeQueries({ queryKey, exact: true, type: 'inactive' });
    await invalidateQueries(...keys);
  }
}
