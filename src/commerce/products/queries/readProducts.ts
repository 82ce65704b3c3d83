import type { ListProduct, PageProduct } from '@/records/shop/CorlaProduct';
import { fetchShopifyProduct } from './fetchShopifyProduct';

/** Those of the products that the cache holds in full. */
async function findCached(names: readonly string[]): Promise<PageProduct[]> {
  const found = await Promise.all(
    names.map((productId) => fetchShopifyProduct({ productId, refetch: 'never' })),
  );
  return found.flatMap((product) => product ?? []);
}

/**
 * Products in the order of their names, which are ids or handles; those that are missing are left out. Asks the shop
 * only for what the cache doesn't hold, and for all of that together.
 */
export async function readProducts<P extends ListProduct | PageProduct>(
  names: readonly string[],
  getName: (product: P | PageProduct) => string,
  fetchMissing: (names: string[]) => Promise<P[]>,
): Promise<(P | PageProduct)[]> {
  const byName = (products: readonly (P | PageProduct)[]) =>
    new Map(products.map((product) => [getName(product), product]));
  const cached = byName(await findCached(names));
  const missing = names.filter((name) => !cached.has(name));
  const fetched = missing.length ? await fetchMissing(missing) : [];
  const found = new Map([...byName(fetched), ...cached]);
  return names.flatMap((name) => found.get(name) ?? []);
}
