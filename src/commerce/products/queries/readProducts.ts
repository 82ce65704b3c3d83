import type { CorlaProduct } from '@/commerce/records/CorlaProduct';
import { fetchShopifyProduct } from './fetchShopifyProduct';

/** Those of the products that the cache holds in full. */
async function findCached(names: readonly string[]): Promise<CorlaProduct[]> {
  const found = await Promise.all(
    names.map((productId) => fetchShopifyProduct({ productId, refetch: 'never' })),
  );
  return found.flatMap((product) => product ?? []);
}

/**
 * Products in the order of their names, which are ids or handles; those that are missing are left out. Asks the shop
 * only for what the cache doesn't hold, and for all of that together.
 */
export async function readProducts(
  names: readonly string[],
  getName: (product: CorlaProduct) => string,
  fetchMissing: (names: string[]) => Promise<CorlaProduct[]>,
): Promise<CorlaProduct[]> {
  const byName = (products: readonly CorlaProduct[]) =>
    new Map(products.map((product) => [getName(product), product]));
  const cached = byName(await findCached(names));
  const missing = names.filter((name) => !cached.has(name));
  const fetched = missing.length ? await fetchMissing(missing) : [];
  const found = new Map([...byName(fetched), ...cached]);
  return names.flatMap((name) => found.get(name) ?? []);
}
