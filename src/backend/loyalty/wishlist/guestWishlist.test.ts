import { encodeId } from '@framework/storefront-api/ids';
import { connectApp } from '@services/testing/connectApp';
import { runHook } from '@tests/harness/runHook';
import { queryClient } from '@/core/query/queryClient';
import { getStorageValue } from '@/core/storage/storage';
import { guestWishlistStorage } from './guestWishlistStorage';

const services = connectApp();
let useWishlist: typeof import('./useWishlist').useWishlist;
let useIsInWishlist: typeof import('./useIsInWishlist').useIsInWishlist;
let setInWishlist: typeof import('./setInWishlist').setInWishlist;
/** Two products of the shop. */
let products: { id: string; slug: string }[];

beforeAll(async () => {
  ({ useWishlist } = await import('./useWishlist'));
  ({ useIsInWishlist } = await import('./useIsInWishlist'));
  ({ setInWishlist } = await import('./setInWishlist'));
  const { fetchProductIndex } = await import('@/commerce/storefront/shop');
  ({ products } = await fetchProductIndex({ id: 'mens', pageData: { limit: 2 } }));
});
beforeEach(() => queryClient.clear());

const KEY = 'WISHLIST_ITEMS';
const readStored = async () => JSON.parse((await getStorageValue(KEY)) ?? '[]');

test('a guest adds a product by its handle, and removes it again', async () => {
  const [{ id, slug } = { id: '', slug: '' }] = products;
  const wishlist = runHook(() => ({ ...useWishlist(), isInWishlist: useIsInWishlist(id) }));
  await wishlist.until(({ isInWishlist }) => isInWishlist === false);
  await setInWishlist(slug, true);
  const { wishlistProducts } = await wishlist.until(({ isInWishlist }) => isInWishlist);
  expect(wishlistProducts).toMatchObject([{ id, slug }]);
  expect(await readStored()).toEqual([encodeId(id)]);

  await setInWishlist(id, false);
  await wishlist.until(({ isInWishlist }) => isInWishlist === false);
  expect(await readStored()).toEqual([]);
  await expect(setInWishlist('none', true)).rejects.toThrow();
  expect(await readStored()).toEqual([]);
  wishlist.close();
});

test('marks a sold-out product as unavailable after a refresh', async () => {
  const [{ id, slug } = { id: '', slug: '' }] = products;
  await guestWishlistStorage.change(() => [id]);
  const wishlist = runHook(() => useWishlist());
  await wishlist.until(({ wishlistProducts }) => wishlistProducts?.[0]?.available);
  await services.setValue('stock', { [slug]: 0 });
  await wishlist.getCurrent().getWishlist();
  const { wishlistProducts } = await wishlist.until((current) => !current.wishlistProducts?.[0]?.available);
  expect(wishlistProducts).toHaveLength(1);
  wishlist.close();
});

test('hides products that the shop no longer has, and keeps the wishlist if the request fails', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const ids = [...products.map(({ id }) => id), 'gid://shopify/Product/1'];
  await guestWishlistStorage.change(() => ids);
  await services.intercept({ service: 'storefront', times: 1, status: 500, body: {} });
  const wishlist = runHook(() => useWishlist());
  await wishlist.until(({ wishlistError }) => wishlistError);
  expect(await readStored()).toEqual(ids);

  await wishlist.getCurrent().getWishlist();
  const { wishlistProducts } = await wishlist.until((current) => current.wishlistProducts);
  expect(wishlistProducts?.map(({ id }) => id)).toEqual(ids.slice(0, 2));
  wishlist.close();
});

test('a wishlist that is longer than one response of the shop is loaded completely', async () => {
  const [first, last] = products.map(({ id }) => id);
  const unknown = Array.from({ length: 250 }, (_, number) => `gid://shopify/Product/${number}`);
  await guestWishlistStorage.change(() => [first, ...unknown, last].flatMap((id) => id ?? []));
  const wishlist = runHook(() => useWishlist());
  const { wishlistProducts } = await wishlist.until((current) => current.wishlistProducts);
  expect(wishlistProducts?.map(({ id }) => id)).toEqual([first, last]);
  wishlist.close();
});
