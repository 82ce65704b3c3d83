import type { ListProduct, PageProduct } from '@/records/shop/CorlaProduct';
import { fetchShopifyProduct } from './fetchShopifyProduct';

/** The complete products that the cache has. */
async function findCached(names: readonly string[]): Promise<PageProduct[]> {
  const found = await Promise.all(
    names.map((productId) => fetchShopifyProduct({ productId, refetch: 'never' })),
  );
  return found.flatMap((product) => product ?? []);
}

/**
 * Reads products by id or handle, in the given order; missing ones are left out. Those that the cache doesn't have are
 * read in one request.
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
