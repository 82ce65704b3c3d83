import { decodeId } from '@framework/storefront-api/ids';
import { ProductMissingError } from '@/commerce/products/ProductMissingError';
import { hedgeRequest } from '@/core/changes/hedgeRequest';
import { watchChanges } from '@/core/changes/watchChanges';
import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { queryClient } from '@/core/query/queryClient';
import { duringSession } from '@/core/session/session';
import type { CorlaProduct, PageProduct } from '@/records/shop/CorlaProduct';
import { defineQuery, type RefetchMode } from '@/state/query/defineQuery';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import { findCachedProduct, markSoldOut } from './cachedProducts';
import { cacheProduct, getProductKey } from './productCache';
import { readProduct } from './renamedProducts';
import { retryOptions } from './retryOptions';

/** Reads a product by its id or handle. Lists keep one that the shop has withdrawn, as sold out. */
async function readOrWithdraw(name: string): Promise<PageProduct> {
  try {
    return await readProduct(name);
  } catch (error) {
    const listed = error instanceof ProductMissingError ? findCachedProduct(name) : undefined;
    if (listed) markSoldOut(listed.id);
    throw error;
  }
}

/** One product with all details, by its id, encoded or not, or by its handle. */
export const productQuery = defineQuery((productId: string) => {
  const id = decodeId(productId);
  return {
    key: getProductKey(id),
    async fetch() {
      // `duringSession` drops the answer if the customer has changed, since prices may differ.
      const hasChanged = watchChanges();
      const product = await duringSession(hedgeRequest(() => readOrWithdraw(id)));
      cacheProduct(product, hasChanged);
      return product;
    },
    access: 'everybody',
    // A page opens with the cached product, and refetches it behind that.
    staleTime: ONE_MINUTE_IN_MS,
    ...retryOptions,
    retry: (failures, error) => failures < retryOptions.retry && !(error instanceof ProductMissingError),
  };
});

type Options = { productId: string; refetch?: RefetchMode };

export const fetchShopifyProduct = ({ productId, refetch }: Options) =>
  productQuery(productId).fetch({ refetch });

/** Refetches a product that the shop has just refused to sell. */
export async function refetchProduct({ id }: Pick<CorlaProduct, 'id'>): Promise<void> {
  try {
    await productQuery(id).fetch({ refetch: 'force' });
  } catch (error) {
    if (!(error instanceof ProductMissingError)) throw error;
    // Its page is kept under several names.
    const pages = queryClient.getQueriesData<PageProduct>({ queryKey: getProductKey() });
    const keys = pages.flatMap(([key, product]) => (product?.id === id ? [key] : []));
    for (const queryKey of keys) queryClient.removeQueries({ queryKey, exact: true, type: 'inactive' });
    await invalidateQueries(...keys);
  }
}
