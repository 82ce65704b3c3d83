import { decodeId } from '@framework/storefront-api/ids';
import { fetchShopifyProducts } from '@/commerce/products/queries/fetchShopifyProducts';
import { shopifyDataSourcePromise } from '@/commerce/storefront/dataSources';
import { invalidateQueries, useCustomMutation, useCustomQuery } from '@/state/query';
import { WishlistKeyStore } from './WishlistKeyStore';

/** The list that a shopper keeps on the device while signed out. It outlives whoever signs in there. */

const LIST = ['local', 'wishlist-guest'];

const refreshList = () => invalidateQueries(LIST);

/** With `update`, writes the list anew also when all its products are still there. */
async function readList(update: boolean) {
  const ids = await WishlistKeyStore.getProducts();
  if (!ids.length) return [];
  const products = (await fetchShopifyProducts({ productIds: ids })) ?? [];
  if (update || products.length !== ids.length) {
    await WishlistKeyStore.keepFound(
      ids,
      products.map(({ id }) => id),
    );
  }
  return products;
}

export const useGuestWishlistQuery = ({ update = false }: { update?: boolean } = {}) =>
  useCustomQuery(LIST, () => readList(update), { allowUnauthenticated: true });

/** By id or handle: the shop tells under which id the product is kept. */
export const useGuestWishlistAddMutation = () =>
  useCustomMutation<boolean, string>(
    ['local', 'wishlist-guest-add'],
    async (id) => {
      const product = await (await shopifyDataSourcePromise).fetchProduct({ id: decodeId(id) });
      return WishlistKeyStore.addProduct(product.id);
    },
    { onSuccess: refreshList },
  );

export const useGuestWishlistRemoveMutation = () =>
  useCustomMutation<boolean, string>(
    ['local', 'wishlist-guest-remove'],
    (id) => WishlistKeyStore.removeProduct(id),
    { onSuccess: refreshList },
  );
