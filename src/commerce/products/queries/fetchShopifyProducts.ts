import { decodeId } from '@framework/storefront-api/ids';
import { filterVisibleProducts } from '@/commerce/products/filterVisibleProducts';
import { fetchProducts } from '@/commerce/storefront/shop';
import type { ListProduct } from '@/records/shop/CorlaProduct';
import { defineQuery, type RefetchMode } from '@/state/query/defineQuery';
import { loadProducts } from './loadProducts';
import { getProductsKey } from './productCache';

/** Products by id, in the given order, without those that are missing, or hidden from this customer. */
export const productsQuery = defineQuery((productIds: readonly string[]) => {
  const ids = productIds.filter((id) => typeof id === 'string').map(decodeId);
  return {
    key: getProductsKey(ids),
    // The cache also has hidden products, since a page loads its product before checking the customer's access.
    fetch: () => loadProducts(ids, ({ id }) => id, fetchProducts).then(filterVisibleProducts),
    access: 'everybody',
  };
});

/** Loads products by id with their current stock and prices, instead of the cached ones. */
export async function refetchProducts(productIds: readonly string[]): Promise<ListProduct[]> {
  const ids = productIds.map(decodeId);
  const products = new Map(
    (ids.length ? await fetchProducts(ids) : []).map((product) => [product.id, product]),
  );
  return ids.flatMap((id) => products.get(id) ?? []);
}

type Options = { productIds: readonly string[]; refetch?: RefetchMode };

export const fetchShopifyProducts = ({ productIds, refetch }: Options) =>
  productsQuery(productIds).fetch({ refetch });
