import { commerceDataSourcePromise } from '@/commerce/storefront/dataSources';
import { during } from '@/core/session/session';
import type { PageProduct } from '@/records/shop/CorlaProduct';
import { fetchQuery, type RefetchMode } from '@/state/query/fetchQuery';
import { cacheProduct, getProductsKey } from './productCache';
import { readProducts } from './readProducts';

type Options = { handles: readonly string[]; refetch?: RefetchMode };

const getHandle = ({ id, slug }: PageProduct) => slug || id;

async function fetchMissing(handles: string[]): Promise<PageProduct[]> {
  const source = await commerceDataSourcePromise;
  const products = await during(source.fetchProductsByHandle(handles));
  for (const product of products) cacheProduct(product);
  return products;
}

export const readProductsByHandle = (handles: readonly string[]): Promise<PageProduct[]> =>
  readProducts(handles, getHandle, fetchMissing);

/** Products with all details by handle, in the given order. Missing ones are left out. */
export const fetchShopifyProductsByHandle = ({
  handles,
  refetch,
}: Options): Promise<PageProduct[] | null | undefined> =>
  fetchQuery(getProductsKey(handles), () => readProductsByHandle(handles), {
    allowUnauthenticated: true,
    refetch,
  });
