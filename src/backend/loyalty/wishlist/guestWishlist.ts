import { decodeId, encodeId } from '@framework/storefront-api/ids';
import { fetchProduct, fetchProducts } from '@/commerce/storefront/shop';
import { hedgeRequest } from '@/core/changes/hedgeRequest';
import { queueLatestChange } from '@/core/changes/queueChange';
import { attempt } from '@/core/utilities/attempt';
import { defineQuery } from '@/state/query/defineQuery';
import { guestWishlistStorage } from './guestWishlistStorage';
import type { ProductIdentifiers } from './productMatchesIdentifier';

/* The wishlist of a signed-out shopper. It stays on the device while somebody is signed in. */

const LIST_KEY = ['local', 'wishlist-guest'];

async function fetchListedProducts() {
  const ids = await guestWishlistStorage.getProducts();
  if (!ids.length) return [];
  const products = await hedgeRequest(() => fetchProducts(ids));
  if (products.length !== ids.length) {
    const foundIds = products.map(({ id }) => id);
    await attempt(() => guestWishlistStorage.removeMissing(ids, foundIds));
  }
  return products;
}

export const guestWishlistQuery = defineQuery(() => ({
  key: LIST_KEY,
  fetch: fetchListedProducts,
  access: 'everybody',
}));

export const guestWishlistIdsQuery = defineQuery(() => ({
  key: [...LIST_KEY, 'ids'],
  fetch: async (): Promise<ProductIdentifiers[]> =>
    (await guestWishlistQuery().fetch({ refetch: 'always' }))?.map(({ id, slug }) => ({ id, slug })) ?? [],
  access: 'everybody',
}));

export const refetchGuestWishlist = () => guestWishlistQuery().invalidate();

/** Adds a product by id or handle. Stores the id that the shop returns. */
async function addToList(id: string): Promise<void> {
  const product = await hedgeRequest(() => fetchProduct(decodeId(id)));
  await guestWishlistStorage.addProduct(product.id);
}

/** Adds or removes a product, and returns whether it is on the list in the end: a newer press may have changed that. */
export const setInGuestWishlist = (id: string, isWanted: boolean): Promise<boolean> =>
  queueLatestChange(`guest's favorite ${encodeId(id)}`, async () => {
    await (isWanted ? addToList(id) : guestWishlistStorage.removeProduct(id));
    return isWanted;
  });
