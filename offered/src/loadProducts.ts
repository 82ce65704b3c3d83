import { productQuery } from '@/commerce/products/queries/productQuery';
import type { FullProduct, ListProduct } from '@/records/shop/CorlaProduct';

/**
 * Returns products by id or handle, in the given order, without missing ones. Loads all that are not cached in one
 * request.
 */
export async function loadProducts<P extends ListProduct | FullProduct>(
  idsOrHandles: readonly string[],
  getIdOrHandle: (product: P | FullProduct) => string,
  fetchMissing: (idsOrHandles: string[]) => Promise<P[]>,
): Promise<(P | FullProduct)[]> {
  const toMap = (products: readonly (P | FullProduct)[]) =>
    new Map(products.map((product) => [getIdOrHandle(product), product]));
  const cached = toMap(idsOrHandles.flatMap((idOrHandle) => productQuery(idOrHandle).read() ?? []));
  const missing = idsOrHandles.filter((idOrHandle) => !cached.has(idOrHandle));
  const fetched = missing.length ? await fetchMissing(missing) : [];
  const products = new Map([...toMap(fetched), ...cached]);
  return idsOrHandles.flatMap((idOrHandle) => products.get(idOrHandle) ?? []);
}
