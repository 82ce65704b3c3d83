import { inspect } from 'node:util';
import type { RegionCode } from '@framework/env/config';
import { recorded } from '@platform/recorded';
import { setDefaults } from '@platform/remoteConfig';
import { goods } from '@services/seed/goods';
import { signInToApp } from '@services/testing/signInToApp';
import type { Running } from '@services/testing/startServices';
import { startServicesForApp } from '@services/testing/startServicesForApp';
import { clearCustomerAccountSessionState } from '@/commerce/customer-account/session';
import { hasStoredCart } from '@/commerce/storefront/cart/hasStoredCart';
import { rebindCartId } from '@/commerce/storefront/cart/storedCart';
import { ENTRY_CHECKOUT_TOKEN_KEY } from '@/core/constants';
import { fetchAndSyncLocale } from '@/core/locale/access';
import { startCrashReporting } from '@/core/logging/startCrashReporting';
import { queryClient } from '@/core/query/queryClient';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue, setStorageValues } from '@/core/storage/storage';
import { setStoreFlag } from '@/core/store/flags';
import { remoteConfigDefaults } from '@/core/store/remoteConfigRecord';
import { delay } from '@/core/utilities/timing';
import { startAttestation } from '@/state/launch/attestation';
import { handOverStore } from '@/state/launch/handOverStore';
import { setAuthStatus } from '@/state/session/account/authStatus';
import { store } from '@/state/store';
import { addToCart, destroyCart, fetchCart, removeItemsFromCart, updateCartItemQty } from './cart';

const ATTESTATION = 'browser-attestation-token';
const { dispatch } = store;

let running: Running;
let sources: typeof import('@/commerce/storefront/dataSources');

/** What no log and no report may tell. */
const secrets = new Set([ATTESTATION, 'june@corla.test', 'Okafor']);
const printed = (['error', 'info', 'log', 'warn'] as const).map((method) =>
  jest.spyOn(console, method).mockImplementation(),
);

beforeAll(async () => {
  running = await startServicesForApp();
  sources = await import('@/commerce/storefront/dataSources');
  startCrashReporting();
  await startAttestation();
  handOverStore(store);
});
afterAll(() => running.close());

beforeEach(async () => {
  recorded.length = 0;
  for (const method of printed) method.mockClear();
  await openShop('US');
  await signOut();
  await fetchCart(dispatch);
});

afterEach(async () => {
  // Reports are put together in the background.
  await delay(20);
  const written = [recorded, ...printed.map(({ mock }) => mock.calls)];
  const text = inspect(written, { depth: null, maxArrayLength: null, maxStringLength: null });
  expect([...secrets].filter((secret) => text.includes(secret))).toEqual([]);
});

async function openShop(region: RegionCode, country: string = region): Promise<void> {
  await setStorageValues({ [AsyncStorageKeys.Region]: region, [AsyncStorageKeys.CurrencyCountry]: country });
  await fetchAndSyncLocale();
  await sources.updateCommerceDataSource();
  await sources.updateShopifyDataSource();
}

/** Gives the customer's token. */
async function signIn(): Promise<string> {
  const { accessToken, idToken, refreshToken } = await signInToApp(running, 'june@corla.test');
  for (const token of [accessToken, idToken, refreshToken]) secrets.add(token);
  setAuthStatus(dispatch, 'authenticated');
  return accessToken;
}

async function signOut(): Promise<void> {
  await clearCustomerAccountSessionState();
  setAuthStatus(dispatch, 'unauthenticated');
}

/** A product page's product that carries a tag, and a size of it that is there or not. */
async function openProduct(tag: string, isAvailable = true) {
  const shop = await sources.shopifyDataSourcePromise;
  for (const { handle } of goods.filter(({ tags }) => tags.includes(tag))) {
    const product = await shop.fetchProduct({ id: handle });
    const variant = product.variants?.find(({ available }) => available === isAvailable);
    if (variant) return { product, variant: variant.id };
  }
  throw new Error('The shop has no such product.');
}

/** The changes of carts that the storefront is asked for meanwhile. */
async function watch(run: () => Promise<unknown>): Promise<string[]> {
  const { length } = await running.received();
  await run();
  const received = (await running.received()).slice(length);
  return received.flatMap(({ body }) => /"operationName":"(cart\w+)"/i.exec(body)?.[1] ?? []);
}

const getBag = () => store.getState().cart.data;
const getLines = () => getBag().value?.items.map(({ productId, quantity }) => [productId, quantity]);
const sorted = (lines: unknown[] | undefined) => lines?.toSorted();
const reports = () => recorded.filter(({ call }) => call === 'captureError').map(({ args }) => args[0]);

test.each([
  ['CA', 'CA', 'CAD'],
  ['EU', 'FR', 'EUR'],
  ['GB', 'GB', 'GBP'],
  ['JP', 'JP', 'JPY'],
  ['US', 'AU', 'AUD'],
] as const)('a size of a product page goes into the bag: %s', async (region, country, currencyCode) => {
  await openShop(region, country);
  const open = await openProduct('web-exclusive');
  const kept = await openProduct('drawing');

  const first = await addToCart(dispatch, open.variant, open.product);
  expect(first).toEqual({ data: getBag().value, error: undefined });
  expect(getBag().value).toMatchObject({
    itemCount: 1,
    total: { currencyCode },
    items: [
      {
        productId: open.variant,
        product: { title: open.product.title },
        data: { attributes: [{ key: 'inApp', value: 'true' }] },
      },
    ],
  });

  // What the public doesn't see needs the app's proof.
  await addToCart(dispatch, kept.variant, kept.product, 2);
  expect(getBag().value?.id).toBe(first.data?.id);
  expect(getBag().value?.itemCount).toBe(3);
  expect(getBag().value?.items.find(({ productId }) => productId === kept.variant)?.data.attributes).toEqual([
    { key: 'inApp', value: 'true' },
    { key: ENTRY_CHECKOUT_TOKEN_KEY, value: ATTESTATION },
  ]);
  expect((await fetchCart(dispatch))?.items).toHaveLength(2);
});

test('two quick adds make one bag', async () => {
  const [one, two] = [await openProduct('web-exclusive'), await openProduct('online-only')];
  const both = () =>
    Promise.all([one, two].map(({ product, variant }) => addToCart(dispatch, variant, product)));
  expect(await watch(both)).toEqual(['cartApiObjectCreate', 'cartApiLinesAdd']);
  await fetchCart(dispatch);
  expect(sorted(getLines())).toEqual(
    sorted([
      [one.variant, 1],
      [two.variant, 1],
    ]),
  );

  // The platform has lost it: again there is one new bag for both, also when one hears of it late.
  await running.order({ service: 'storefront', match: 'cartApiLinesAdd', times: 1, delayMs: 100 });
  await setStorageValues({
    [AsyncStorageKeys.CartId]: { expiresAt: '2999-01-01', data: { cartId: 'gid://shopify/Cart/lost' } },
  });
  await both();
  expect((await fetchCart(dispatch))?.items).toHaveLength(2);
});

test.each([
  ['sold out', 'web-exclusive', false, 1, / - The product '.+' is already sold out\.$/],
  ['limited', 'limit-quantity', true, 2, / - The product '.+' has a quantity limit of 1\.$/],
  ['not sold any more', undefined, true, 1, / - The merchandise does not exist\.$/],
])("what is %s is refused in the storefront's own words, and the bag stays", async (...row) => {
  const [, tag, isAvailable, quantity, message] = row;
  const present = await openProduct('online-only');
  await addToCart(dispatch, present.variant, present.product);
  const refused = tag ? await openProduct(tag, isAvailable) : undefined;

  const { data, error } = await addToCart(
    dispatch,
    refused?.variant ?? 'gid://shopify/ProductVariant/1',
    refused?.product,
    quantity,
  );
  expect(data).toBeUndefined();
  expect(error).toMatchObject({ name: 'ShopifyError', message: expect.stringMatching(message) });
  expect(error).toMatchObject({
    message: expect.stringMatching(/^Unable to add to existing cart/),
    headers: expect.any(Object),
  });
  expect(getBag()).toMatchObject({ loading: false, error });
  await fetchCart(dispatch);
  expect(getLines()).toEqual([[present.variant, 1]]);
});

test('without proof, only what the public sees can be bought while the shop insists on it', async () => {
  await setDefaults({ browser_attestation: 'none' });
  setStoreFlag(dispatch, 'remoteConfig', { ...remoteConfigDefaults, app_check_enforced: true });
  const [open, kept] = [await openProduct('web-exclusive'), await openProduct('drawing')];
  expect((await addToCart(dispatch, kept.variant, kept.product)).error).toMatchObject({
    message: 'Invalid checkout token. token: null | Error fetching app check token.',
  });
  expect((await addToCart(dispatch, open.variant, open.product)).data?.itemCount).toBe(1);

  setStoreFlag(dispatch, 'remoteConfig', remoteConfigDefaults);
  await addToCart(dispatch, kept.variant, kept.product);
  const inApp = [{ key: 'inApp', value: 'true' }];
  expect(getBag().value?.items.map(({ data }) => data.attributes)).toEqual([inApp, inApp]);
  await setDefaults({});
});

test('each change of a line reaches the store', async () => {
  const { product, variant } = await openProduct('web-exclusive');
  const other = await openProduct('online-only');
  await addToCart(dispatch, variant, product);
  await addToCart(dispatch, other.variant, other.product);
  const [first = '', second = ''] = getBag().value?.items.map(({ id }) => id) ?? [];

  const source = await sources.commerceDataSourcePromise;
  const changed = await source.updateCartItems([
    { id: second, attributes: [{ key: 'inApp', value: 'still' }] },
  ]);
  expect(changed?.data?.lines.edges.map(({ node }) => node.attributes[0]?.value)).toEqual(['true', 'still']);

  await updateCartItemQty(dispatch, first, 2);
  expect(getLines()).toEqual([
    [other.variant, 2],
    [variant, 1],
  ]);
  // The line that fails is the last one that is tried.
  expect(await watch(() => removeItemsFromCart(dispatch, 'gid://shopify/CartLine/none', second))).toEqual([
    'cartApiLinesRemove',
  ]);
  expect(getBag()).toMatchObject({ error: expect.any(Error), value: { itemCount: 3 } });
  await updateCartItemQty(dispatch, first, 0);
  expect(getLines()).toEqual([[variant, 1]]);
  await removeItemsFromCart(dispatch, second);
  expect(getLines()).toEqual([]);

  await addToCart(dispatch, variant, product);
  await destroyCart(dispatch);
  expect(getBag().value).toBeUndefined();
  expect(await watch(() => fetchCart(dispatch))).toEqual([]);
  expect(getBag()).toEqual({ loading: false, error: undefined, value: { items: [] } });
  expect(await watch(() => source.updateCartItems([{ id: second }]))).toEqual([]);
});

test('discounts are worked out anew for those who may have them', async () => {
  const { product, variant } = await openProduct('web-exclusive');
  const soldOut = await openProduct('web-exclusive', false);
  const key = ['vosk', 'special-features'];
  const isOutdated = async (run: () => Promise<unknown>, scope = 'READ') => {
    queryClient.setQueryData(key, { specialFeatures: { specialFeatures: [{ feature: 'DISCOUNT', scope }] } });
    await run();
    return queryClient.getQueryState(key)?.isInvalidated;
  };
  expect(await isOutdated(() => addToCart(dispatch, soldOut.variant, soldOut.product))).toBe(false);
  expect(await isOutdated(() => addToCart(dispatch, variant, product), '')).toBe(false);
  expect(await isOutdated(() => addToCart(dispatch, variant, product))).toBe(true);
  expect(await isOutdated(() => updateCartItemQty(dispatch, 'none', 3))).toBe(true);
  queryClient.clear();
});

describe('whose bag it is', () => {
  const fill = async () => {
    const { product, variant } = await openProduct('web-exclusive');
    return (await addToCart(dispatch, variant, product)).data;
  };

  test('a bag is opened only by the buyer it was made for', async () => {
    const guests = await fill();
    const token = await signIn();
    expect((await fetchCart(dispatch))?.items).toEqual([]);
    const own = await fill();
    expect(own?.id).not.toBe(guests?.id);
    expect(own?.customer?.email).toBe('june@corla.test');
    expect(await getStorageValue(AsyncStorageKeys.CartId)).not.toContain(token);

    // Renewed, the token still stands for the same buyer.
    const renewed = await signIn();
    await rebindCartId('of somebody else', 'new');
    await rebindCartId(token, renewed);
    expect((await fetchCart(dispatch))?.id).toBe(own?.id);

    await signOut();
    expect((await fetchCart(dispatch))?.items).toEqual([]);
  });

  test.each([
    ['a guest', 'has buyer identity while signed out', [signIn, signOut]],
    ['a customer', 'is missing buyer identity while signed in', [signOut, signIn]],
  ])('%s gives up a bag that the platform holds for another', async (...row) => {
    const [, contradiction, [becomeOwner, becomeOther]] = row;
    await becomeOwner?.();
    const { id } = (await fill()) ?? {};
    await becomeOther?.();
    const source = await sources.commerceDataSourcePromise;
    await source.setCartId(id);

    expect((await fetchCart(dispatch))?.items).toEqual([]);
    expect(await hasStoredCart()).toBe(false);
    await delay(20);
    expect(reports()).toEqual([
      expect.objectContaining({
        tags: expect.objectContaining({ name: 'add-to-cart' }),
        extra: expect.objectContaining({
          errorMessage: `Cart ${contradiction}, cached cart ID will be invalidated.`,
        }),
      }),
    ]);
  });

  test('nobody gets the bag of a customer who signs out meanwhile', async () => {
    /** Starts something whose answer is long in coming, and signs out once the storefront has been asked. */
    const leaveDuring = async <T>(operation: string, run: () => Promise<T>) => {
      await running.order({ service: 'storefront', match: operation, times: 1, delayMs: 200 });
      const { length } = await running.received();
      const pending = run();
      while ((await running.received()).length === length) await delay(5);
      await signOut();
      await destroyCart(dispatch);
      return pending;
    };
    await signIn();
    expect(await leaveDuring('cartApiObjectCreate', fill)).toBeUndefined();
    expect(await hasStoredCart()).toBe(false);

    await signIn();
    expect((await fill())?.itemCount).toBe(1);
    await leaveDuring('cartApiObjectById', () => fetchCart(dispatch));
    expect(getBag().value).toBeUndefined();
  });
});
