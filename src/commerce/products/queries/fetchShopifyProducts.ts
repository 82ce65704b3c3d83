import type { CorlaProduct } from '@/commerce/records/CorlaProduct';
import { shopifyDataSourcePromise } from '@/commerce/storefront/dataSources';
import { stringGuard } from '@/core/guards/flat';
import { fetchQuery } from '@/state/query';
import type { RefetchMode } from '@/state/query/fetchQuery';
import { findCachedProducts } from './fetchShopifyProduct';
import { cacheReducedProducts, getProductsKey, toRequestId } from './productCache';

type Options = { productIds: readonly string[]; refetch?: RefetchMode };

/** Products by id, in the order asked for; those that are missing, or not for this customer, are left out. */
export async function fetchShopifyProducts({
  productIds,
  refetch,
}: Options): Promise<CorlaProduct[] | null | undefined> {
  const ids = productIds.filter(stringGuard).map(toRequestId);
  if (!ids.length) return [];
  return fetchQuery(getProductsKey(ids), () => readProducts(ids), { allowUnauthenticated: true, refetch });
}

async function readProducts(ids: readonly string[]): Promise<CorlaProduct[]> {
  const cached = new Map((await findCachedProducts(ids)).map((product) => [product.id, product]));
  const missing = ids.filter((id) => !cached.has(id));
  const fetched = missing.length
    ? await (await shopifyDataSourcePromise).fetchAllProducts({ ids: missing })
    : [];
  cacheReducedProducts(fetched);
  const found = new Map([...fetched.map((product) => [product.id, product] as const), ...cached]);
  return ids.flatMap((id) => found.get(id) ?? []);
}
