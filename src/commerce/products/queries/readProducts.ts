import { queryClient } from '@/core/query/queryClient';
import type { ListProduct, PageProduct } from '@/records/shop/CorlaProduct';
import { productQuery } from './fetchShopifyProduct';

/** The complete products that the cache has, without those that are known to be out of date. */
const findCached = (names: readonly string[]): PageProduct[] =>
  names.flatMap((name) => {
    const query = productQuery(name);
    return queryClient.getQueryState(query.queryKey)?.isInvalidated ? [] : (query.read() ?? []);
  });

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
  const cached = byName(findCached(names));
  const missing = names.filter((name) => !cached.has(name));
  const fetched = missing.length ? await fetchMissing(missing) : [];
  const found = new Map([...byName(fetched), ...cached]);
  return names.flatMap((name) => found.get(name) ?? []);
}
