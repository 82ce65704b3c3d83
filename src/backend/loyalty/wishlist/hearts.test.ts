import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { runHook } from '@tests/harness/runHook';
import { queryClient } from '@/core/query/queryClient';
import { delay } from '@/core/utilities/timing';
import { fetchAccount } from '@/customer/account/fetchAccount';
import { logout } from '@/customer/signOut/logout';
import { injectStore } from '@/shell/launch/injectStore';
import { invalidateQueries } from '@/state/query/invalidateQueries';

const services = connectApp();
let useIsInWishlist: typeof import('./useIsInWishlist').useIsInWishlist;
let setInWishlist: typeof import('./setInWishlist').setInWishlist;
let ids: string[];

beforeAll(async () => {
  injectStore();
  ({ useIsInWishlist } = await import('./useIsInWishlist'));
  ({ setInWishlist } = await import('./setInWishlist'));
  const { fetchProductIndex } = await import('@/commerce/storefront/shop');
  const { products } = await fetchProductIndex({ id: 'mens', pageData: { limit: 40 } });
  ids = products.map(({ id }) => id);
});
afterEach(async () => {
  await logout();
  queryClient.clear();
});

test.each(['a guest', 'a member'])('for %s, pressing a heart renders only that heart again', async (who) => {
  if (who === 'a member') {
    await authorizeCustomer(services, 'theo@corla.test');
    await fetchAccount();
  }
  const renders = new Map<string, number>();
  const hearts = ids.map((productId) =>
    runHook(() => {
      renders.set(productId, (renders.get(productId) ?? 0) + 1);
      return { isFilled: useIsInWishlist(productId) };
    }),
  );
  expect(hearts).toHaveLength(40);
  for (const heart of hearts) await heart.until(({ isFilled }) => isFilled !== undefined);

  renders.clear();
  const [id = ''] = ids;
  await setInWishlist(id, true);
  await hearts[0]?.until(({ isFilled }) => isFilled);
  expect([...renders]).toEqual([[id, 1]]);
  for (const heart of hearts) heart.close();
});

test('all hearts that a guest presses are filled, even if an older list arrives between them', async () => {
  const pressedIds = ids.slice(0, 3);
  const hearts = pressedIds.map((id) => runHook(() => ({ isFilled: useIsInWishlist(id) })));
  for (const heart of hearts) await heart.until(({ isFilled }) => isFilled === false);
  await services.intercept({
    service: 'storefront',
    match: 'query productsByIds',
    responseDelayMs: 500,
    times: 1,
  });
  for (const id of pressedIds) {
    void setInWishlist(id, true);
    await delay(100);
  }
  for (const heart of hearts) {
    await heart.until(({ isFilled }) => isFilled);
    heart.close();
  }
});

test("a member's heart is filled when the back-end has made the change, even if an older list arrives", async () => {
  await authorizeCustomer(services, 'theo@corla.test');
  await fetchAccount();
  const id = ids.at(-1) ?? '';
  const heart = runHook(() => ({ isFilled: useIsInWishlist(id) }));
  await heart.until(({ isFilled }) => isFilled === false);
  const before = { currentCustomer: { wishlist: { pageInfo: { hasNextPage: false }, edges: [] } } };
  const response = { match: '"first":100', status: 200, body: { data: before }, delayMs: 300, times: 1 };
  await services.intercept({ service: 'vosk', ...response });
  const countListRequests = async () =>
    (await services.getReceivedRequests()).filter(({ body }) => body.includes(response.match)).length;
  const requestCount = await countListRequests();
  const refetching = invalidateQueries(['vosk', 'wishlist']);
  await setInWishlist(id, true);
  await heart.until(({ isFilled }) => isFilled);
  expect(await countListRequests()).toBe(requestCount + 1);
  await refetching;
  await delay(400);
  expect(heart.getCurrent().isFilled).toBe(true);
  heart.close();
});
