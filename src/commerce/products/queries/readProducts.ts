import type { ListProduct, PageProduct } from '@/records/shop/CorlaProduct';
import { productQuery } from './fetchShopifyProduct';

/**
 * Returns products by id or handle, in the given order, without missing ones. Loads all that are not cached in one
 * request.
 */
export async function readProducts<P extends ListProduct | PageProduct>(
  names: readonly string[],
  getName: (product: P | PageProduct) => string,
  fetchMissing: (names: string[]) => Promise<P[]>,
): Promise<(P | PageProduct)[]> {
  const byName = (products: readonly (P | PageProduct)[]) =>
    new Map(products.map((product) => [getName(product), product]));
  const cached = byName(names.flatMap((name) => productQuery(name).read() ?? []));
  const missing = names.filter((name) => !cached.has(name));
  const fetched = missing.length ? await fetchMissing(missing) : [];
  const products = new Map([...byName(fetched), ...cached]);
  return names.flatMap((name) => products.get(name) ?? []);
}
