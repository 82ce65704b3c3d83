import { encodeId } from '@framework/storefront-api/ids';
import { recordedCalls } from '@platform/vendors/recordedCalls';
import { findCollection } from '@services/seed/collections';
import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { runHook } from '@tests/harness/runHook';
import { waitFor } from '@tests/harness/waitFor';
import { requestVosk } from '@/backend/client/requestVosk';
import { queryClient } from '@/core/query/queryClient';
import { fetchAccount } from '@/customer/account/fetchAccount';
import { logout } from '@/customer/signOut/logout';
import { injectStore } from '@/shell/launch/injectStore';
import { getNodes } from '@/state/query/infiniteDataToData';
import { store } from '@/state/store';
import { guestWishlistStorage } from './guestWishlistStorage';
import { wishlistQuery } from './wishlist.documents';

const services = connectApp();
let useWishlist: typeof import('./useWishlist').useWishlist;
let useIsInWishlist: typeof import('./useIsInWishlist').useIsInWishlist;
let setInWishlist: typeof import('./setInWishlist').setInWishlist;

beforeAll(async () => {
  injectStore();
  ({ useWishlist } = await import('./useWishlist'));
  ({ useIsInWishlist } = await import('./useIsInWishlist'));
  ({ setInWishlist } = await import('./setInWishlist'));
});
beforeEach(async () => {
  queryClient.clear();
  await authorizeCustomer(services, 'june@corla.test');
  await fetchAccount();
});

test("a member sees their own list, and the device's again after signing out", async () => {
  const wishlist = runHook(() => useWishlist());
  const { wishlistProducts } = await wishlist.until((current) => current.wishlistProducts?.length);
  expect(wishlistProducts).toHaveLength(4);
  const [first] = wishlistProducts ?? [];
  expect(first).toMatchObject({ slug: expect.any(String), variants: expect.any(Array) });

  await setInWishlist(first?.id ?? '', false);
  await wishlist.until((current) => current.wishlistProducts?.length === 3);
  expect(await guestWishlistStorage.getProducts()).toEqual([]);
  await setInWishlist(first?.id ?? '', true);
  await wishlist.until((current) => current.wishlistProducts?.length === 4);

  await logout();
  await wishlist.until((current) => current.wishlistProducts?.length === 0);
  wishlist.close();
});

test('a product that the shop no longer sells stays on the list, but is hidden', async () => {
  const withdrawn = {
    id: encodeId('gid://shopify/Product/1'),
    handle: 'gone',
    title: 'Gone',
    variants: null,
  };
  const getPage = (node: object, endCursor: string | null) => ({
    data: {
      currentCustomer: {
        wishlist: {
          pageInfo: { endCursor, hasNextPage: endCursor !== null },
          edges: [{ cursor: 'a', node: { image: null, ...node } }],
        },
      },
    },
  });
  const respondOnce = (match: string, body: object) =>
    services.intercept({ service: 'vosk', match, times: 1, status: 200, body });
  const other = { ...withdrawn, id: encodeId('gid://shopify/Product/2') };
  // Only the whole list shows whether a product is on it.
  await respondOnce('"first":100,"after":"a"', getPage(withdrawn, null));
  await respondOnce('"first":100', getPage(other, 'a'));
  await respondOnce('"wishlist"', getPage(other, null));
  const wishlist = runHook(() => ({
    ...useWishlist(),
    isInWishlist: useIsInWishlist('gid://shopify/Product/1'),
  }));
  await wishlist.until(
    ({ isInWishlist, wishlistProducts }) => isInWishlist && wishlistProducts !== undefined,
  );
  expect(wishlist.getCurrent()).toMatchObject({ hasNextWishlist: false, wishlistProducts: [] });
  wishlist.close();
});

describe('a list of several pages', () => {
  /** Counts how often the list has been loaded, without the short responses about one product. */
  const countListRequests = async () =>
    (await services.getReceivedRequests()).filter(({ body }) => /"first":(10|100)\b/.test(body)).length;

  /** Signs in a member who has a favorite, and 39 older ones. */
  async function openList() {
    // A sign-out logs the requests that it stops.
    jest.spyOn(console, 'error').mockImplementation();
    await logout();
    await services.setValue('olderFavorites', 39);
    await authorizeCustomer(services, 'theo@corla.test');
    await fetchAccount();
    return runHook(() => useWishlist());
  }
  afterEach(() => services.setValue('withdrawn', []));

  test('continues to the first products that are still sold, and then to the next', async () => {
    const listed = [
      findCollection('mens-boots')?.products[1],
      ...(findCollection('everything')?.products ?? []),
    ];
    const withdrawnProducts = [...listed.slice(0, 10), ...listed.slice(20, 30)];
    await services.setValue(
      'withdrawn',
      withdrawnProducts.map((product) => product?.handle),
    );
    const requestCount = await countListRequests();
    const wishlist = await openList();
    const { wishlistProducts } = await wishlist.until((current) => current.wishlistProducts);
    expect(wishlistProducts).toHaveLength(10);
    // All products of the third page are withdrawn, so the fourth follows automatically.
    await wishlist.getCurrent().getNextWishlist();
    await wishlist.until((current) => current.wishlistProducts?.length === 20);
    expect(await countListRequests()).toBe(requestCount + 4);
    wishlist.close();
  });

  test('continues after the last favorite of a page was removed', async () => {
    const wishlist = await openList();
    const awaitCount = (count: number) =>
      wishlist.until((current) => current.wishlistProducts?.length === count);
    const { wishlistProducts = [] } = await awaitCount(10);
    await setInWishlist(wishlistProducts[9]?.id ?? '', false);
    await awaitCount(9);
    // The back-end's own list has another one in its place.
    await awaitCount(10);
    await wishlist.getCurrent().getNextWishlist();
    await awaitCount(20);
    wishlist.close();
  });

  test('returns the same array while a page fails, or the screen would request it endlessly', async () => {
    jest.spyOn(console, 'error').mockImplementation();
    const wishlist = await openList();
    const { wishlistProducts } = await wishlist.until((current) => current.wishlistProducts);
    await services.intercept({ service: 'vosk', match: '"first":10', times: 1, status: 500, body: {} });
    await wishlist.getCurrent().getNextWishlist();
    await wishlist.until(({ wishlistError }) => wishlistError);
    expect(wishlist.getCurrent().wishlistProducts === wishlistProducts).toBe(true);
    wishlist.close();
  });
});

test('a refused change fails and is reported, and the list stays the same', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const wishlist = runHook(() => useWishlist());
  await wishlist.until(({ wishlistProducts }) => wishlistProducts?.length);
  await services.intercept({ service: 'vosk', match: 'wishlistRemove', times: 2, status: 500, body: {} });
  const id = wishlist.getCurrent().wishlistProducts?.[0]?.id ?? '';
  await expect(setInWishlist(id, false)).rejects.toThrow();
  expect(wishlist.getCurrent().wishlistProducts).toHaveLength(4);
  const message = 'Mutation | vosk | wishlist-remove | start';
  await waitFor(() =>
    expect(recordedCalls.map(({ args }) => args[0])).toEqual(
      expect.arrayContaining([
        expect.objectContaining({ message }),
        expect.objectContaining({ tags: { name: 'vosk', transaction: 'vosk', type: 'vosk' } }),
      ]),
    ),
  );
  wishlist.close();
});

/** Reads from the back-end itself whether a product is on the list. */
async function isListed(id: string): Promise<boolean> {
  const { currentCustomer } = await requestVosk(wishlistQuery, { first: 100 });
  return getNodes(currentCustomer?.wishlist).some((node) => node.id === encodeId(id));
}

describe('a change of the wishlist', () => {
  let id: string;
  beforeEach(async () => {
    const { fetchProductIndex } = await import('@/commerce/storefront/shop');
    const { products } = await fetchProductIndex({ id: 'mens', pageData: { limit: 1 } });
    id = products[0]?.id ?? '';
  });

  test("reaches the member's list even if their account could not be loaded", async () => {
    store.dispatch({ type: 'account/cleared' });
    await setInWishlist(id, true);
    expect([await isListed(id), await guestWishlistStorage.getProducts()]).toEqual([true, []]);
  });

  test('is checked against the list if its response is lost', async () => {
    jest.spyOn(console, 'error').mockImplementation();
    const dropResponse = (match: string) =>
      services.intercept({ service: 'vosk', match, times: 1, dropsRequest: true });
    await setInWishlist(id, true);
    await dropResponse('wishlistAdd');
    await expect(setInWishlist(id, true)).resolves.toBe(true);
    await dropResponse('wishlistRemove');
    // A response without the list does not mean that the list is empty.
    const body = { data: { currentCustomer: { wishlist: null } }, errors: [{ message: 'Timeout' }] };
    await services.intercept({ service: 'vosk', match: '"first":1,', times: 1, status: 200, body });
    await setInWishlist(id, false);
    expect(await isListed(id)).toBe(false);
  });

  test('follows the last of several quick presses', async () => {
    await services.intercept({ service: 'vosk', match: 'wishlistAdd', times: 1, delayMs: 300 });
    await Promise.all([setInWishlist(id, true), setInWishlist(id, false)]);
    expect(await isListed(id)).toBe(false);
  });
});
