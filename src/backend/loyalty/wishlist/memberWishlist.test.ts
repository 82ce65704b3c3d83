import { signInToApp } from '@services/testing/signInToApp';
import type { Running } from '@services/testing/startServices';
import { startServicesForApp } from '@services/testing/startServicesForApp';
import { runHook } from '@tests/harness/runHook';
import { encodeId } from '@/core/utilities/ids';
import { handOverStore } from '@/state/launch/handOverStore';
import { queryClient } from '@/state/query';
import { fetchAccount } from '@/state/session/account/fetchAccount';
import { logout } from '@/state/session/signOut/logout';
import { store } from '@/state/store';
import { WishlistKeyStore } from './WishlistKeyStore';

let running: Running;
let useWishlist: typeof import('./useWishlist').useWishlist;

beforeAll(async () => {
  running = await startServicesForApp();
  handOverStore(store);
  ({ useWishlist } = await import('./useWishlist'));
});
afterAll(() => running.close());
beforeEach(async () => {
  queryClient.clear();
  await signInToApp(running, 'june@corla.test');
  await fetchAccount(store.dispatch);
});

test("a member sees their own list, and the device's again once signed out", async () => {
  const wishlist = runHook(() => useWishlist());
  const { wishlistProducts } = await wishlist.until((current) => current.wishlistProducts?.length);
  expect(wishlistProducts).toHaveLength(4);
  const [first] = wishlistProducts ?? [];
  expect(first).toMatchObject({ slug: expect.any(String), variants: expect.any(Array) });

  await wishlist.getCurrent().setInWishlist('remove', first?.id);
  await wishlist.until((current) => current.wishlistProducts?.length === 3);
  expect(await WishlistKeyStore.getProducts()).toEqual([]);
  await wishlist.getCurrent().setInWishlist('add', first?.id);
  await wishlist.until((current) => current.wishlistProducts?.length === 4);

  await logout(store.dispatch);
  await wishlist.until((current) => current.wishlistProducts?.length === 0);
  wishlist.close();
});

test('a product that the shop no longer sells is on the list, though not shown', async () => {
  const gone = { id: encodeId('gid://shopify/Product/1'), handle: 'gone', title: 'Gone', variants: null };
  const pageOf = (node: object, endCursor: string | null) => ({
    data: {
      currentCustomer: {
        wishlist: {
          pageInfo: { endCursor, hasNextPage: endCursor !== null },
          edges: [{ cursor: 'a', node: { image: null, ...node } }],
        },
      },
    },
  });
  const answer = (match: string, body: object) =>
    running.order({ service: 'vosk', match, times: 1, status: 200, body });
  // The second page is read only to find out about the product.
  await answer('"variables":{"first":10,"after":"a"}', pageOf(gone, null));
  await answer('"wishlist"', pageOf({ ...gone, id: encodeId('gid://shopify/Product/2') }, 'a'));
  const wishlist = runHook(() => useWishlist({ productId: 'gid://shopify/Product/1' }));
  await wishlist.until(({ isInWishlist }) => isInWishlist);
  expect(wishlist.getCurrent()).toMatchObject({ hasNextWishlist: false, wishlistProducts: [] });
  wishlist.close();
});

test('a refused wish fails, and the list stays', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const wishlist = runHook(() => useWishlist());
  await wishlist.until(({ wishlistProducts }) => wishlistProducts?.length);
  await running.order({ service: 'vosk', match: 'wishlistRemove', times: 1, status: 500, body: {} });
  const id = wishlist.getCurrent().wishlistProducts?.[0]?.id;
  await expect(wishlist.getCurrent().setInWishlist('remove', id)).rejects.toThrow();
  const { wishlistProducts } = await wishlist.until((current) => !current.setInWishlistIsPending);
  expect(wishlistProducts).toHaveLength(4);
  wishlist.close();
});
