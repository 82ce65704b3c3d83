import type { CorlaProduct } from '@/commerce/records/CorlaProduct';
import { commerceDataSourcePromise } from '@/commerce/storefront/dataSources';
import { fetchQuery } from '@/state/query';
import type { RefetchMode } from '@/state/query/fetchQuery';
import { findCachedProducts } from './fetchShopifyProduct';
import { cacheProduct, getProductsKey } from './productCache';

type Options = { handles: readonly string[]; refetch?: RefetchMode };

const getHandle = ({ id, slug }: CorlaProduct) => slug || id;

const byHandle = (products: readonly CorlaProduct[]) =>
  new Map(products.map((product) => [getHandle(product), product]));

/** Asks the shop only for what the cache doesn't hold, and for all of that together. */
export async function readProductsByHandle(handles: readonly string[]): Promise<CorlaProduct[]> {
  const cached = byHandle(await findCachedProducts(handles));
  const missing = handles.filter((handle) => !cached.has(handle));
  const fetched = missing.length
    ? await (await commerceDataSourcePromise).fetchProductsByHandle(missing)
    : [];
  for (const product of fetched) cacheProduct(product);
  const found = new Map([...byHandle(fetched), ...cached]);
  return handles.flatMap((handle) => found.get(handle) ?? []);
}

/** Products in full by handle, in the order asked for; those that are missing are left out. */
export const fetchShopifyProductsByHandle = ({
  handles,
  refetch,
}: Options): Promise<CorlaProduct[] | null | undefined> =>
  fetchQuery(getProductsKey(handles), () => readProductsByHandle(handles), {
    allowUnauthenticated: true,
    refetch,
  });
