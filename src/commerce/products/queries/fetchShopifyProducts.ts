import { decodeId } from '@framework/storefront-api/ids';
import type { CorlaProduct } from '@/commerce/records/CorlaProduct';
import { shopifyDataSourcePromise } from '@/commerce/storefront/dataSources';
import { stringGuard } from '@/core/guards/flat';
import { fetchQuery } from '@/state/query';
import type { RefetchMode } from '@/state/query/fetchQuery';
import { cacheReducedProducts, getProductsKey } from './productCache';
import { readProducts } from './readProducts';

type Options = { productIds: readonly string[]; refetch?: RefetchMode };

async function fetchMissing(ids: string[]): Promise<CorlaProduct[]> {
  const products = await (await shopifyDataSourcePromise).fetchAllProducts({ ids });
  cacheReducedProducts(products);
  return products;
}

/** Products by id, in the order asked for; those that are missing, or not for this customer, are left out. */
export async function fetchShopifyProducts({
  productIds,
  refetch,
}: Options): Promise<CorlaProduct[] | null | undefined> {
  const ids = productIds.filter(stringGuard).map(decodeId);
  if (!ids.length) return [];
  return fetchQuery(getProductsKey(ids), () => readProducts(ids, ({ id }) => id, fetchMissing), {
    allowUnauthenticated: true,
    refetch,
  });
}
