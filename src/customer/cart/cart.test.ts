import { inspect } from 'node:util';
import type { RegionCode } from '@framework/env/config';
import { recordedCalls } from '@platform/vendors/recordedCalls';
import { setRemoteDefaults } from '@platform/vendors/remoteConfig';
import { allProducts } from '@services/seed/products';
import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { payForCart } from '@services/testing/payForCart';
import { waitFor } from '@tests/harness/waitFor';
import {
  clearCustomerAccountSessionState,
  setCustomerAccountSessionState,
} from '@/commerce/customer-account/session';
import { getCustomerAccountSession } from '@/commerce/customer-account/storedSession';
import { addLinesMutation } from '@/commerce/storefront/cart/bag.documents';
import { invalidateAndRefreshBag } from '@/commerce/storefront/cart/bagCache';
import { getBagVariables, writeCartId } from '@/commerce/storefront/cart/ownBag';
import { markBagSeen } from '@/commerce/storefront/cart/presses';
import { shopBag } from '@/commerce/storefront/cart/shopBag';
import { hasStoredCart } from '@/commerce/storefront/cart/storedBags';
import { fetchProduct } from '@/commerce/storefront/shop';
import { requestShop } from '@/commerce/storefront/storeClients';
import { NoResponseError } from '@/core/changes/NoResponseError';
import { PRESS_TIMEOUT_MS } from '@/core/changes/queueChange';
import { APP_CHECK_TOKEN_KEY, ONE_DAY_IN_MS } from '@/core/constants';
import { fetchAndSyncLocale } from '@/core/locale/getLocale';
import { startCrashReporting } from '@/core/logging/startCrashReporting';
import { startAttestation } from '@/core/network/appCheck';
import { queryClient } from '@/core/query/queryClient';
import { startNewSession } from '@/core/session/session';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { deleteStorageValue, getStorageValue, setStorageValues } from '@/core/storage/storage';
import { setStoreFlag } from '@/core/store/flags';
import { remoteConfigDefaults } from '@/core/store/remoteConfigRecord';
import { delay } from '@/core/utilities/timing';
import type { CorlaCart } from '@/records/shop/CorlaCart';
import { injectStore } from '@/shell/launch/injectStore';
import { store } from '@/state/store';
import {
  addToCart,
  destroyCart,
  dismissCartNotices,
  endCart,
  fetchCart,
  fetchCartForCheckout,
  refillCart,
  removeItemsFromCart,
  updateCartItemQty,
} from './cart';
import { keepCartCurrent } from './keepCartCurrent';

const ATTESTATION = 'browser-attestation-token';

const services = connectApp();
let enterPromo: typeof import('@/commerce/testing/enterPromo').enterPromo;

/** Strings that must not appear in any log or report. */
const secrets = new Set([ATTESTATION, 'june@corla.test', 'Okafor']);
const consoleMethods = (['error', 'info', 'log', 'warn'] as const).map((method) =>
  jest.spyOn(console, method).mockImplementation(),
);

beforeAll(async () => {
  ({ enterPromo } = await import('@/commerce/testing/enterPromo'));
  startCrashReporting();
  await startAttestation();
  injectStore();
});

beforeEach(async () => {
  recordedCalls.length = 0;
  for (const method of consoleMethods) method.mockClear();
  await selectShop('US');
  await signOut();
  await destroyCart();
  await fetchCart();
});

afterEach(async () => {
  // Reports are written in the background.
  await delay(20);
  const written = [recordedCalls, ...consoleMethods.map(({ mock }) => mock.calls)];
  const text = inspect(written, { depth: null, maxArrayLength: null, maxStringLength: null });
  expect([...secrets].filter((secret) => text.includes(secret))).toEqual([]);
});

async function selectShop(region: RegionCode, country: string = region): Promise<void> {
  await setStorageValues({ [AsyncStorageKeys.Region]: region, [AsyncStorageKeys.CurrencyCountry]: country });
  await fetchAndSyncLocale();
}

/** Signs June in, and returns her token. */
async function signIn(): Promise<string> {
  const { accessToken, idToken, refreshToken } = await authorizeCustomer(services, 'june@corla.test');
  for (const token of [accessToken, idToken, refreshToken]) secrets.add(token);
  store.dispatch({ type: 'auth/statusChanged', status: 'authenticated' });
  return accessToken;
}

async function signOut(): Promise<void> {
  await clearCustomerAccountSessionState();
  store.dispatch({ type: 'auth/statusChanged', status: 'unauthenticated' });
  store.dispatch({ type: 'cart/cleared' });
}

/** Finds a product with this tag, and one of its sizes that is available or not. */
async function openProduct(tag: string, isAvailable = true) {
  for (const { handle } of allProducts.filter(({ tags }) => tags.includes(tag))) {
    const product = await fetchProduct(handle);
    const variant = product.variants?.find(({ available }) => available === isAvailable);
    if (variant) return { product, variant: variant.id };
  }
  throw new Error('The shop has no such product.');
}

/** Returns the cart operations that are requested during `run`. */
async function getCartRequests(run: () => Promise<unknown>): Promise<string[]> {
  const { length } = await services.getReceivedRequests();
  await run();
  const received = (await services.getReceivedRequests()).slice(length);
  return received.flatMap(({ body }) => /"operationName":"(cart\w+)"/i.exec(body)?.[1] ?? []);
}

/** Waits for a request that comes after the first ones. */
async function awaitRequest(match: string, first: number): Promise<void> {
  await waitFor(async () =>
    expect(JSON.stringify((await services.getReceivedRequests()).slice(first))).toContain(match),
  );
}

const getBag = () => store.getState().cart.data;
const getNotices = () => store.getState().cart.notices;
const getLines = () => getBag().value?.items.map(({ productId, quantity }) => [productId, quantity]);
const sorted = (lines: unknown[] | undefined) => lines?.toSorted();

/** A response that refuses an addition. */
function refuse(field?: string[]) {
  const payload = { cart: null, userErrors: [{ code: 'INVALID', field, message: 'No.' }], warnings: [] };
  return { status: 200, body: { data: { cartLinesUpdate: payload, cartCreate: payload } } };
}
const getReports = () =>
  recordedCalls.filter(({ call }) => call === 'captureError').map(({ args }) => args[0]);

test.each([
  ['CA', 'CA', 'CAD'],
  ['EU', 'FR', 'EUR'],
  ['GB', 'GB', 'GBP'],
  ['JP', 'JP', 'JPY'],
  ['US', 'AU', 'AUD'],
] as const)('a variant is added to the bag in the region %s', async (region, country, currencyCode) => {
  await selectShop(region, country);
  const publicProduct = await openProduct('web-exclusive');
  const memberProduct = await openProduct('drawing');

  const first = await addToCart(publicProduct.variant, publicProduct.product);
  expect(first).toEqual({ data: getBag().value });
  expect(getBag().value).toMatchObject({
    itemCount: 1,
    total: { currencyCode },
    items: [
      {
        productId: publicProduct.variant,
        product: { title: publicProduct.product.title },
        data: { attributes: [{ key: 'inApp', value: 'true' }] },
      },
    ],
  });

  // Products that are hidden from guests need an attestation token, which proves that the request comes from the app.
  await addToCart(memberProduct.variant, memberProduct.product, 2);
  expect(getBag().value?.id).toBe(first.data?.id);
  expect(getBag().value?.itemCount).toBe(3);
  expect(
    getBag().value?.items.find(({ productId }) => productId === memberProduct.variant)?.data.attributes,
  ).toEqual([
    { key: 'inApp', value: 'true' },
    { key: APP_CHECK_TOKEN_KEY, value: expect.stringContaining(ATTESTATION) },
  ]);
  expect((await fetchCart())?.items).toHaveLength(2);
});

test('two quick additions create one bag', async () => {
  const [one, two] = [await openProduct('web-exclusive'), await openProduct('online-only')];
  const both = () => Promise.all([one, two].map(({ product, variant }) => addToCart(variant, product)));
  expect(await getCartRequests(both)).toEqual(['cartApiObjectCreate', 'cartApiLinesAdd']);
  await fetchCart();
  expect(sorted(getLines())).toEqual(
    sorted([
      [one.variant, 1],
      [two.variant, 1],
    ]),
  );

  // The shop has lost the bag, and both additions go into one new bag again.
  await writeCartId('gid://shopify/Cart/lost');
  await both();
  expect((await fetchCart())?.items).toHaveLength(2);
});

describe('a bag that the shop no longer has', () => {
  const fill = async () => {
    const [one, two] = [await openProduct('web-exclusive'), await openProduct('online-only')];
    await addToCart(one.variant, one.product, 2);
    const bag = (await addToCart(two.variant, two.product)).data;
    if (!bag?.id) throw new Error('There is no bag.');
    return { bag, one, two, other: await openProduct('corla-exclusive') };
  };
  const expire = ({ id }: CorlaCart) => services.setValue('expiredCarts', [id]);

  test('is not restored automatically, since it may have been paid for, and the shopper is notified', async () => {
    const { bag, other } = await fill();
    await payForCart(services, bag.webviewCheckoutUrl ?? '');
    await shopBag.updateLines([{ id: bag.items[0]?.id ?? '', quantity: 3 }]);
    expect(getLines()).toEqual([]);
    // The shopper has pressed before the old bag left the screen.
    expect((await updateCartItemQty(bag.items[0]?.id ?? '', 3)).error).toBeDefined();
    // At first, creating a new bag fails.
    await services.intercept({ service: 'storefront', match: 'cartCreate', status: 503, body: {}, times: 2 });
    expect((await addToCart(other.variant, other.product)).data).toBeDefined();
    expect(getLines()).toEqual([[other.variant, 1]]);
    expect(getNotices()).toEqual([{ reason: 'gone', lineId: bag.id, bag }]);
  });

  test('is reported even if the bag is only loaded', async () => {
    const { bag } = await fill();
    await payForCart(services, bag.webviewCheckoutUrl ?? '');
    expect(await fetchCart()).toMatchObject({ items: [] });
    await fetchCart();
    expect(getNotices()).toEqual([{ reason: 'gone', lineId: bag.id, bag }]);
  });

  test('is also reported after a restart, and can then be restored', async () => {
    const { bag, one, two } = await fill();
    await enterPromo('FRIENDS20');
    await fetchCart();
    await expire(bag);
    // Only the data on the device is left.
    startNewSession();
    store.dispatch({ type: 'cart/cleared' });
    await fetchCart();
    const [notice] = getNotices();
    expect(notice).toMatchObject({ reason: 'gone', bag: { webviewCheckoutUrl: bag.webviewCheckoutUrl } });
    expect(await hasStoredCart()).toBe(false);

    await refillCart(notice?.bag ?? bag);
    expect(sorted(getLines())).toEqual(
      sorted([
        [one.variant, 2],
        [two.variant, 1],
      ]),
    );
    expect(getBag().value?.promos).toMatchObject([{ code: 'FRIENDS20' }]);
  });

  /** Bags that were filled by earlier versions may have lines that differ only in their attestation tokens. */
  async function addOlderLine(merchandiseId: string): Promise<CorlaCart | undefined> {
    const attributes = [
      { key: 'inApp', value: 'true' },
      { key: APP_CHECK_TOKEN_KEY, value: 'older' },
    ];
    const lines = [{ attributes, merchandiseId, quantity: 2 }];
    const cartId = getBag().value?.id ?? '';
    await requestShop(addLinesMutation, { cartId, lines, ...(await getBagVariables()) });
    return fetchCart();
  }

  test('is completely restored, even if two of its lines have the same product', async () => {
    const { product, variant } = await openProduct('drawing');
    await addToCart(variant, product, 1);
    await addToCart(variant, undefined, 3);
    const bag = await addOlderLine(variant);
    if (!bag) throw new Error('There is no bag.');
    expect(bag.items.map(({ quantity }) => quantity).toSorted()).toEqual([1, 2, 3]);
    await expire(bag);
    const other = await openProduct('corla-exclusive');
    await addToCart(other.variant, other.product);
    await refillCart(bag);
    expect((await fetchCart())?.itemCount).toBe(7);
  });

  test('can be replaced by one with the same product, even if that was in two lines', async () => {
    const { product, variant } = await openProduct('drawing');
    await addToCart(variant, product);
    await addOlderLine(variant);
    await destroyCart();
    expect(await addToCart(variant, product)).toMatchObject({ data: { itemCount: 1 } });
  });

  test('is restored with its discount codes, even if the quantity of its line is limited', async () => {
    const { product, variant } = await openProduct('web-exclusive');
    await addToCart(variant, product, 3);
    await enterPromo('FRIENDS20');
    const bag = await fetchCart();
    if (!bag) throw new Error('There is no bag.');
    await expire(bag);
    const limit = { code: 'VALIDATION_CUSTOM', message: 'Only two.', most: 2 };
    await services.setValue('limits', { [product.slug]: limit });
    await refillCart(bag);
    await services.setValue('limits', {});
    expect(getBag().value).toMatchObject({ itemCount: 2, promos: [{ code: 'FRIENDS20' }] });
    expect(getNotices().map(({ reason }) => reason)).toEqual(['movedToNewBag', 'leftOut']);
  });

  test.each([false, true])(
    'transfers its discount codes (to another bag that already has one: %s)',
    async (hasOther) => {
      const { bag, other } = await fill();
      await enterPromo('FRIENDS20');
      const before = await fetchCart();
      await expire(bag);
      if (hasOther) {
        await addToCart(other.variant, other.product);
        await enterPromo('WELCOME10');
      }
      // At first, the codes can't be transferred.
      await services.intercept({
        service: 'storefront',
        match: 'cartDiscountCodesUpdate',
        status: 400,
        body: {},
        times: 1,
      });
      await refillCart(before ?? bag);
      await refillCart(before ?? bag);
      expect(getBag().value?.promos?.map(({ code }) => code)).toEqual([
        ...(hasOther ? ['WELCOME10'] : []),
        'FRIENDS20',
      ]);
      if (!hasOther) expect(getBag().value?.subtotal).toEqual(before?.subtotal);
      expect(getNotices()).toContainEqual({ reason: 'movedToNewBag', lineId: bag.id });
    },
  );

  test('is not reported as moved to a new bag if all its products are sold out', async () => {
    const { bag, one, two } = await fill();
    await enterPromo('FRIENDS20');
    const before = (await fetchCart()) ?? bag;
    await services.setValue('stock', { [one.product.slug]: 0, [two.product.slug]: 0 });
    await expire(bag);
    await refillCart(before);
    await refillCart(before);
    expect(getNotices().map(({ reason }) => reason)).toEqual(['soldOut', 'soldOut']);
    await services.setValue('stock', {});
  });

  describe('is restored to a bag that already contains a limited product', () => {
    const fillWithLimited = async () => {
      const { one, two } = await fill();
      const limited = await openProduct('limit-quantity');
      const add = () => addToCart(limited.variant, limited.product);
      const { data: bag } = await add();
      if (!bag) throw new Error('There is no bag.');
      await expire(bag);
      await add();
      dismissCartNotices();
      const allLines = sorted([
        [one.variant, 2],
        [two.variant, 1],
        [limited.variant, 1],
      ]);
      const leftOut = { reason: 'leftOut', lineId: expect.any(String), title: limited.product.title };
      return { bag, leftOut, allLines };
    };

    test('without that product, which is reported', async () => {
      const { bag, leftOut, allLines } = await fillWithLimited();
      await refillCart(bag);
      expect(sorted(getLines())).toEqual(allLines);
      expect(getNotices()).toEqual([{ reason: 'movedToNewBag', lineId: bag.id }, leftOut]);
    });

    test('and can be restored again after a failure in the middle', async () => {
      const { bag, leftOut, allLines } = await fillWithLimited();
      await services.intercept({ service: 'storefront', match: 'cartLinesUpdate', status: 400, body: {} });
      await refillCart(bag);
      await services.reset();
      await expire(bag);
      await fetchCart();
      expect(getNotices()).toEqual([{ reason: 'gone', lineId: bag.id, bag }]);
      await refillCart(bag);
      expect(sorted(getLines())).toEqual(allLines);
      expect(getNotices()).toEqual([{ reason: 'movedToNewBag', lineId: bag.id }, leftOut]);
    });
  });

  test('does not reappear with a response that was requested before the payment', async () => {
    const { bag } = await fill();
    await services.intercept({ service: 'storefront', match: 'cartApiObjectById', delayMs: 60, times: 1 });
    const pendingFetch = fetchCart();
    await delay(20);
    await endCart(bag.id);
    await payForCart(services, bag.webviewCheckoutUrl ?? '');
    await pendingFetch;
    expect([getLines(), getNotices()]).toEqual([[], []]);
  });

  test.each([false, true])(
    'is restored only once by simultaneous attempts (to another existing bag: %s)',
    async (hasOther) => {
      const { bag, one, two, other } = await fill();
      await expire(bag);
      if (hasOther) await addToCart(other.variant, other.product);
      await services.setValue('stock', { [two.product.slug]: 0 });
      await Promise.all([refillCart(bag), refillCart(bag)]);
      const lines = [[one.variant, 2], ...(hasOther ? [[other.variant, 1]] : [])];
      expect(sorted(getLines())).toEqual(sorted(lines));
      expect(getNotices()).toEqual([
        { reason: 'movedToNewBag', lineId: bag.id },
        { reason: 'soldOut', lineId: expect.any(String), title: two.product.title },
      ]);
      expect((await fetchCart())?.itemCount).toBe(hasOther ? 3 : 2);
      await services.setValue('stock', {});
    },
  );
});

test('a bag that another device changes while it loads is refetched', async () => {
  const { product, variant } = await openProduct('web-exclusive');
  await addToCart(variant, product);
  const release = await services.hold({ service: 'storefront', match: 'cartApiObjectById', times: 1 });
  const { length } = await services.getReceivedRequests();
  const pendingFetch = fetchCart();
  await awaitRequest('cartApiObjectById', length);
  invalidateAndRefreshBag();
  await release();
  await pendingFetch;
  expect((await services.getReceivedRequests()).slice(length)).toHaveLength(2);
});

test('an addition succeeds even if a refetch of the bag fails in the meantime', async () => {
  const { product, variant } = await openProduct('web-exclusive');
  const add = () => addToCart(variant, product);
  await add();
  const release = await services.hold({ service: 'storefront', match: 'cartLinesUpdate', times: 1 });
  await services.intercept({ service: 'storefront', match: 'cartApiObjectById', status: 400, body: {} });
  const { length } = await services.getReceivedRequests();
  const addition = add();
  await awaitRequest('cartLinesUpdate', length);
  expect(await fetchCart()).toBeUndefined();
  await release();
  expect(await addition).toMatchObject({ data: { itemCount: 2 } });
});

test('a bag does not expire by the phone’s clock, only when the shop no longer has it', async () => {
  const { product, variant } = await openProduct('web-exclusive');
  const { now } = Date;
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now() - 40 * ONE_DAY_IN_MS);
  await addToCart(variant, product);
  clock.mockImplementation(() => now() + 40 * ONE_DAY_IN_MS);
  expect(await fetchCart()).toMatchObject({ itemCount: 1 });
  clock.mockRestore();
  await services.setValue('expiredCarts', [getBag().value?.id]);
  expect((await fetchCart())?.items).toEqual([]);
  expect(getNotices()).toMatchObject([{ reason: 'gone' }]);
});

test('the bag’s id is cached in memory if the device cannot store it, and stored later', async () => {
  const { product, variant } = await openProduct('web-exclusive');
  await writeCartId('gid://shopify/Cart/lost');
  const refuse = () => {
    throw new Error('Store full');
  };
  const fullStorage = { ...localStorage, getItem: localStorage.getItem, setItem: refuse, removeItem: refuse };
  const replacement = jest.replaceProperty(globalThis, 'localStorage', fullStorage);
  const add = () => addToCart(variant, product);
  expect(await getCartRequests(add)).toEqual(['cartApiObjectById', 'cartApiObjectCreate']);
  expect(await getCartRequests(add)).toEqual(['cartApiLinesUpdate']);
  const bag = await fetchCart();
  expect(bag?.itemCount).toBe(2);
  replacement.restore();
  await fetchCart();
  expect(await getStorageValue('cartId-US-guest')).toContain(bag?.id);
});

test.each([
  ['sold out', 'web-exclusive', false, 1, / - The product '.+' is already sold out\.$/, 'soldOut'],
  ['limited', 'limit-quantity', true, 2, / - The product '.+' has a quantity limit of 1\.$/, 'limit'],
  ['not sold any more', undefined, true, 1, / - The merchandise cannot be purchased\.$/, 'withdrawn'],
])(
  "an addition that is %s is refused with the storefront's own message, and the bag does not change",
  async (...row) => {
    const [, tag, isAvailable, quantity, message, expected] = row;
    const present = await openProduct('online-only');
    await addToCart(present.variant, present.product);
    const refused = tag ? await openProduct(tag, isAvailable) : undefined;

    const { data, error, reason } = await addToCart(
      refused?.variant ?? 'gid://shopify/ProductVariant/1',
      refused?.product,
      quantity,
    );
    expect([data, reason]).toEqual([undefined, expected]);
    expect(error).toMatchObject({ name: 'ShopifyError', message: expect.stringMatching(message) });
    expect(error).toMatchObject({
      message: expect.stringMatching(/^Unable to add to existing cart/),
      headers: expect.any(Object),
    });
    // The bag itself has not failed.
    expect(getBag()).toEqual({ loading: false, value: expect.anything() });
    await fetchCart();
    expect(getLines()).toEqual([[present.variant, 1]]);
  },
);

test('an addition of more than the stock adds the available quantity, and notifies the shopper', async () => {
  const { product, variant } = await openProduct('web-exclusive');
  const { data } = await addToCart(variant, product, 99);
  const stock = data?.itemCount ?? 0;
  expect(stock).toBeLessThan(99);
  const notice = { reason: 'notEnoughStock', lineId: data?.items[0]?.id };
  expect(getNotices()).toEqual([notice]);

  // The bag already contains the whole stock.
  expect(await addToCart(variant, product)).toMatchObject({
    reason: 'fewerLeft',
  });
  expect(await updateCartItemQty(data?.items[0]?.id ?? '', 98)).toMatchObject({
    reason: 'fewerLeft',
  });
  await fetchCart();
  expect(getLines()).toEqual([[variant, stock]]);
  expect(getNotices()).toEqual([notice]);
  dismissCartNotices();
  expect(getNotices()).toEqual([]);

  // Other shoppers have bought some of the stock.
  await services.setValue('stock', { [product.slug]: 1 });
  expect(await addToCart(variant, product)).toMatchObject({ reason: 'fewerLeft' });
  await services.setValue('stock', {});
});

test('a sold-out product leaves no line in the bag that would block the checkout', async () => {
  const soldOut = await openProduct('web-exclusive', false);
  const { product, variant } = await openProduct('online-only');
  const refused = { reason: 'soldOut' };
  expect(await addToCart(soldOut.variant, soldOut.product)).toMatchObject(refused);
  await addToCart(variant, product);
  expect(await addToCart(soldOut.variant, soldOut.product)).toMatchObject(refused);
  await payForCart(services, getBag().value?.webviewCheckoutUrl ?? '');
  expect((await fetchCart())?.items).toEqual([]);
  expect(getNotices()).toMatchObject([{ reason: 'gone' }]);
  dismissCartNotices();

  // The same happens to a line whose product is sold out later.
  const { data } = await addToCart(variant, product);
  await services.setValue('stock', { [product.slug]: 0 });
  await updateCartItemQty(data?.items[0]?.id ?? '', 2);
  await services.setValue('stock', {});
  expect([getLines(), getNotices()]).toMatchObject([[], [{ reason: 'soldOut', title: product.title }]]);
  await fetchCart();
  expect(getLines()).toEqual([]);
});

test.each([
  ['has an unknown error', { status: 200, body: { errors: [{ message: 'Something went wrong' }] } }],
  ['is a refusal without a field', refuse(undefined)],
  ['is a refusal of another field', refuse(['buyerIdentity'])],
  ['has the status 429', { status: 429, body: {} }],
  ['has the status 503', { status: 503, body: {} }],
])('a bag does not change if the response to an addition %s', async (_case, response) => {
  const { product, variant } = await openProduct('web-exclusive');
  const { data } = await addToCart(variant, product, 2);
  for (const match of ['cartLinesUpdate', 'cartCreate']) {
    await services.intercept({ service: 'storefront', match, ...response });
  }
  const add = () => addToCart(variant, product);
  expect((await add()).error).toBeDefined();
  expect((await add()).error).toBeDefined();
  await services.reset();
  expect(await fetchCart()).toMatchObject({ id: data?.id, itemCount: 2 });
});

test('a request to a busy shop is retried when the shop allows it, and the product is in the bag once', async () => {
  const { product, variant } = await openProduct('web-exclusive');
  const busy = { service: 'storefront', status: 429, headers: { 'retry-after': '1' }, times: 1 };
  for (const match of ['cartCreate', 'cartLinesUpdate']) {
    await services.intercept({ ...busy, match });
    await addToCart(variant, product);
  }
  expect(getLines()).toEqual([[variant, 2]]);
});

test('only withdrawn products are removed from the bag, and the shopper is notified', async () => {
  const [remaining, withdrawn, late] = [
    await openProduct('web-exclusive'),
    await openProduct('online-only'),
    await openProduct('corla-exclusive'),
  ];
  for (const { product, variant } of [remaining, withdrawn]) await addToCart(variant, product);
  const lineId = getBag().value?.items.find(({ productId }) => productId === withdrawn.variant)?.id;

  await services.setValue('withdrawn', [withdrawn.product.slug]);
  await fetchCart();
  expect(getLines()).toEqual([[remaining.variant, 1]]);
  expect(getNotices()).toEqual([{ reason: 'withdrawn', lineId, title: withdrawn.product.title }]);

  // The response to a change fails as well, but the change is made.
  await services.setValue('withdrawn', [withdrawn.product.slug, remaining.product.slug]);
  expect((await addToCart(late.variant, late.product)).error).toBeUndefined();
  expect(getLines()).toEqual([[late.variant, 1]]);
  expect(getNotices()).toMatchObject([
    { title: withdrawn.product.title },
    { title: remaining.product.title },
  ]);
  await services.setValue('withdrawn', []);
});

test("an internal error in the shop's response removes no lines from the bag", async () => {
  const { product, variant } = await openProduct('web-exclusive');
  await addToCart(variant, product, 2);
  await services.setValue('hasInternalErrors', true);
  expect(await fetchCart()).toBeUndefined();
  await services.setValue('hasInternalErrors', false);
  await fetchCart();
  expect([getLines(), getNotices()]).toEqual([[[variant, 2]], []]);
});

test('a refused addition reports lines that have left the bag, and only those', async () => {
  const [remaining, soldOut, neverAdded] = [
    await openProduct('web-exclusive'),
    await openProduct('online-only'),
    await openProduct('corla-exclusive'),
  ];
  for (const { product, variant } of [remaining, soldOut]) await addToCart(variant, product);
  const lineId = getBag().value?.items.find(({ productId }) => productId === soldOut.variant)?.id;
  await services.setValue('stock', { [soldOut.product.slug]: 0, [neverAdded.product.slug]: 0 });
  for (const { product, variant } of [neverAdded, soldOut]) {
    expect(await addToCart(variant, product)).toMatchObject({ reason: 'soldOut' });
  }
  await services.setValue('stock', {});
  await fetchCart();
  expect(getLines()).toEqual([[remaining.variant, 1]]);
  expect(getNotices()).toMatchObject([{ reason: 'soldOut', lineId, title: soldOut.product.title }]);
});

describe('on a bad network', () => {
  /** The timeouts of presses: each function ends one. */
  const timeouts: (() => void)[] = [];

  /** The pauses between two attempts are shortened. */
  beforeEach(() => {
    const start = globalThis.setTimeout;
    const startQuickly = (run: () => void, ms = 0) => {
      const isPressTimeout = ms > 5000 && ms <= PRESS_TIMEOUT_MS;
      if (isPressTimeout) timeouts.push(run);
      return start(run, ms >= 1000 && !isPressTimeout ? ms / 20 : ms);
    };
    jest.spyOn(globalThis, 'setTimeout').mockImplementation(Object.assign(startQuickly, start));
  });
  afterEach(() => jest.mocked(globalThis.setTimeout).mockRestore());

  /**
   * Makes a change, and lets its press time out after the shop has received the expected requests: usually the change,
   * and then one for the bag.
   */
  const runUntilTimeout = async <T>(
    change: () => Promise<T>,
    expected = /cartApiLines.*cartApiObjectById/s,
  ) => {
    const { length } = await services.getReceivedRequests();
    timeouts.length = 0;
    let isOver = false;
    const outcome = change().finally(() => {
      isOver = true;
    });
    const readRequests = async () =>
      (await services.getReceivedRequests()).slice(length).map(({ body }) => body);
    await waitFor(async () => expect((await readRequests()).join()).toMatch(expected));
    await waitFor(() => {
      for (const end of timeouts.splice(0)) end();
      expect(isOver).toBe(true);
    });
    return outcome;
  };

  const fill = async (quantity: number) => {
    const { product, variant } = await openProduct('web-exclusive');
    const { data } = await addToCart(variant, product, quantity);
    return { product, variant, line: data?.items[0]?.id ?? '' };
  };
  type Filled = Awaited<ReturnType<typeof fill>>;

  test('an addition that waits for its attestation token does not delay others, and is made without it after a timeout', async () => {
    await deleteStorageValue(AsyncStorageKeys.AppCheckToken);
    await setRemoteDefaults({ browser_attestation: 'silence' });
    const done: string[] = [];
    const add = async (slug: string) => {
      const { product, variant } = await openProduct(slug);
      await addToCart(variant, product);
      done.push(slug);
    };
    await Promise.all([add('drawing'), add('web-exclusive')]);
    expect([done, getBag().value?.itemCount]).toEqual([['web-exclusive', 'drawing'], 2]);
    await setRemoteDefaults({});
  });

  /** Changes of a bag with two items: the name, the request, the change, and the quantities after it. */
  const changes: [string, string, (filled: Filled) => Promise<unknown>, number[]][] = [
    ['an addition', 'cartLinesUpdate', ({ variant }) => addToCart(variant), [3]],
    ['a new quantity', 'cartLinesUpdate', ({ line }) => updateCartItemQty(line, 1), [1]],
    ['a removal', 'cartLinesRemove', ({ line }) => removeItemsFromCart(line), []],
  ];

  test.each(changes)('%s fails only if it was not made', async (_name, match, change, quantities) => {
    const filled = await fill(2);
    // All attempts, since a slow one, as on a busy machine, is followed by another.
    await services.intercept({ service: 'storefront', match, dropsRequest: true });
    expect(await change(filled)).toMatchObject({ error: expect.any(Error) });
    expect(getBag().value?.itemCount).toBe(2);

    await services.reset();
    await services.intercept({ service: 'storefront', match, dropsResponse: true, times: 1 });
    // The bag can't be loaded at once either.
    await services.intercept({
      service: 'storefront',
      match: 'cartApiObjectById',
      dropsRequest: true,
      times: 2,
    });
    await change(filled);
    expect(getBag().error).toBeUndefined();
    expect(getBag().value?.items.map(({ quantity }) => quantity)).toEqual(quantities);
  });

  test.each(changes)('%s received twice is made once', async (_name, match, change, quantities) => {
    const filled = await fill(2);
    await services.intercept({ service: 'storefront', match, repeat: true, times: 1 });
    await change(filled);
    expect(getBag().error).toBeUndefined();
    expect(getBag().value?.items.map(({ quantity }) => quantity)).toEqual(quantities);
  });

  test('an addition that arrives twice does not undo an addition from another device', async () => {
    const { product, variant } = await fill(1);
    const { id: cartId } = getBag().value ?? {};
    const lines = [{ attributes: [{ key: 'inApp', value: 'true' }], merchandiseId: variant, quantity: 3 }];
    await requestShop(addLinesMutation, { cartId: cartId ?? '', lines, ...(await getBagVariables()) });
    invalidateAndRefreshBag();
    await services.intercept({ service: 'storefront', match: 'cartLinesUpdate', repeat: true, times: 1 });
    expect((await addToCart(variant, product)).data?.itemCount).toBe(5);
  });

  test('an addition of a product with a limit of one is not refused because it arrives twice', async () => {
    await fill(1);
    const { product, variant } = await openProduct('limit-quantity');
    await services.intercept({ service: 'storefront', match: 'cartLinesAdd', repeat: true, times: 1 });
    expect((await addToCart(variant, product)).data?.itemCount).toBe(2);
  });

  test('a refusal shows its reason, even if the outcome of an earlier attempt is unknown', async () => {
    await fill(1);
    const { product, variant } = await openProduct('limit-quantity');
    await services.intercept({ service: 'storefront', match: 'cartApiObjectById', dropsRequest: true });
    expect(await addToCart(variant, product, 2)).toMatchObject({ reason: 'limit' });
  });

  test('after seeing an addition in the bag, the shopper can add another one', async () => {
    const { product, variant } = await fill(1);
    await services.intercept({
      service: 'storefront',
      match: 'cartLinesUpdate',
      dropsResponse: true,
      times: 1,
    });
    await services.intercept({ service: 'storefront', match: 'cartApiObjectById', dropsRequest: true });
    const { error } = await runUntilTimeout(() => addToCart(variant, product));
    expect(error).toBeInstanceOf(NoResponseError);
    await services.reset();
    const bag = await fetchCart();
    expect(bag?.itemCount).toBe(2);
    markBagSeen(bag?.data);
    expect((await addToCart(variant, product)).data?.itemCount).toBe(3);
  });

  test('an addition whose response was lost is not made twice', async () => {
    const { product, variant } = await fill(1);
    const other = await openProduct('online-only');
    const add = () => addToCart(variant, product);
    await services.intercept({
      service: 'storefront',
      match: 'cartLinesUpdate',
      dropsResponse: true,
      times: 1,
    });
    await services.intercept({ service: 'storefront', match: 'cartApiObjectById', dropsRequest: true });
    expect((await runUntilTimeout(add)).error).toBeInstanceOf(NoResponseError);
    await services.reset();
    // Other additions in between make no difference.
    await addToCart(other.variant, other.product);
    expect((await add()).data?.itemCount).toBe(3);
    expect((await add()).data?.itemCount).toBe(4);
  });

  test('after an addition whose response was lost, an addition of another quantity is made completely', async () => {
    const { product, variant } = await fill(1);
    await services.intercept({
      service: 'storefront',
      match: 'cartLinesUpdate',
      dropsResponse: true,
      times: 1,
    });
    await services.intercept({ service: 'storefront', match: 'cartApiObjectById', dropsRequest: true });
    const { error } = await runUntilTimeout(() => addToCart(variant, product));
    expect(error).toBeInstanceOf(NoResponseError);
    await services.reset();
    expect((await addToCart(variant, product, 3)).data?.itemCount).toBe(5);
  });

  test.each([
    ['a new quantity', 'cartLinesUpdate', (line: string) => updateCartItemQty(line, 3), 4],
    ['a removal', 'cartLinesRemove', (line: string) => removeItemsFromCart(line), 1],
  ] as const)('%s whose response was lost counts for the next addition', async (...row) => {
    const [, match, change, count] = row;
    const { line, product, variant } = await fill(2);
    await services.intercept({ service: 'storefront', match, dropsResponse: true, times: 1 });
    await services.intercept({ service: 'storefront', match: 'cartApiObjectById', dropsRequest: true });
    expect((await runUntilTimeout(() => change(line))).error).toBeInstanceOf(NoResponseError);
    await services.reset();
    expect(await addToCart(variant, product)).toMatchObject({ data: { itemCount: count } });
  });

  test('an addition that succeeds only after its press has timed out is visible, too', async () => {
    const { product, variant } = await fill(1);
    const stop = keepCartCurrent();
    const release = await services.hold({ service: 'storefront', match: 'cartLinesUpdate', times: 1 });
    const { error } = await runUntilTimeout(() => addToCart(variant, product), /cartApiLinesUpdate/);
    expect(error).toBeInstanceOf(NoResponseError);
    await release();
    await waitFor(() => expect(getBag().value?.itemCount).toBe(2));
    stop();
  });

  test('a request for a new bag without a response does not block later additions', async () => {
    const { product, variant } = await openProduct('web-exclusive');
    await services.intercept({ service: 'storefront', match: 'cartCreate', hang: true, times: 1 });
    const add = () => Promise.all([1, 2].map((quantity) => addToCart(variant, product, quantity)));
    for (const { error } of await runUntilTimeout(add, /cartApiObjectCreate/))
      expect(error).toBeInstanceOf(NoResponseError);
    expect((await addToCart(variant, product, 3)).data?.itemCount).toBe(3);
  });

  test('the last of several quick changes counts', async () => {
    const { line, product, variant } = await fill(1);
    const other = await openProduct('online-only');
    const release = await services.hold({ service: 'storefront', match: 'cartLinesUpdate', times: 1 });
    const { length } = await services.getReceivedRequests();
    const press = async () => {
      const first = updateCartItemQty(line, 3);
      await awaitRequest('cartLinesUpdate', length);
      const laterChanges = [
        updateCartItemQty(line, 4),
        addToCart(other.variant, other.product),
        addToCart(variant, product),
        updateCartItemQty(line, 2),
      ];
      await release();
      await Promise.all([first, ...laterChanges]);
    };
    expect(await getCartRequests(press)).toEqual([
      'cartApiLinesUpdate',
      'cartApiLinesUpdate',
      'cartApiLinesAdd',
    ]);
    const lines = [
      [variant, 2],
      [other.variant, 1],
    ];
    expect(sorted(getLines())).toEqual(sorted(lines));

    // A bag that was requested before a removal, but arrives after it, is stale.
    await services.intercept({ service: 'storefront', match: 'cartApiObjectById', delayMs: 60, times: 1 });
    await Promise.all([fetchCart(), removeItemsFromCart(line)]);
    expect(getLines()).toEqual([[other.variant, 1]]);
  });
});

test('while the shop requires attestation tokens, only public products can be added without one', async () => {
  await setRemoteDefaults({ browser_attestation: 'none' });
  setStoreFlag('remoteConfig', { ...remoteConfigDefaults, app_check_enforced: true });
  const [publicProduct, memberProduct] = [await openProduct('web-exclusive'), await openProduct('drawing')];
  expect((await addToCart(memberProduct.variant, memberProduct.product)).error).toMatchObject({
    message: 'Invalid checkout token. token: null | Error fetching app check token.',
  });
  expect((await addToCart(publicProduct.variant, publicProduct.product)).data?.itemCount).toBe(1);

  setStoreFlag('remoteConfig', remoteConfigDefaults);
  await addToCart(memberProduct.variant, memberProduct.product);
  const inApp = [{ key: 'inApp', value: 'true' }];
  expect(getBag().value?.items.map(({ data }) => data.attributes)).toEqual([inApp, inApp]);
  await setRemoteDefaults({});
});

test('each change of a line reaches the global store', async () => {
  const { product, variant } = await openProduct('web-exclusive');
  const other = await openProduct('online-only');
  await addToCart(variant, product);
  await addToCart(other.variant, other.product);
  const [first = '', second = ''] = getBag().value?.items.map(({ id }) => id) ?? [];

  await shopBag.updateLines([{ id: second, attributes: [{ key: 'inApp', value: 'still' }] }]);
  expect(getBag().value?.items.map(({ data }) => data.attributes?.[0]?.value)).toEqual(['true', 'still']);

  await updateCartItemQty(first, 2);
  expect(getLines()).toEqual([
    [other.variant, 2],
    [variant, 1],
  ]);
  // The shop refuses a request as a whole. Each line is then removed in its own request.
  const refusal = { cart: null, userErrors: [{ code: null, message: 'Not now.' }], warnings: [] };
  const body = { data: { cartLinesRemove: refusal } };
  await services.intercept({ service: 'storefront', match: 'cartLinesRemove', status: 200, body, times: 3 });
  expect(await getCartRequests(() => removeItemsFromCart(first, second))).toEqual([
    'cartApiLinesRemove',
    'cartApiObjectById',
    'cartApiLinesRemove',
    'cartApiObjectById',
    'cartApiLinesRemove',
    'cartApiObjectById',
  ]);
  expect(getBag().value?.itemCount).toBe(3);
  await updateCartItemQty(first, 0);
  expect(getLines()).toEqual([[variant, 1]]);
  // A line that has already left the bag does not count as a failure.
  await removeItemsFromCart(first, second);
  expect(getLines()).toEqual([]);

  await addToCart(variant, product);
  await destroyCart();
  expect(getBag().value).toBeUndefined();
  expect(await getCartRequests(() => fetchCart())).toEqual([]);
  expect(getBag()).toEqual({ loading: false, error: undefined, value: { items: [] } });
  expect(await getCartRequests(() => shopBag.updateLines([{ id: second }]))).toEqual([]);
});

test('discounts are refetched for customers who may have them', async () => {
  const { product, variant } = await openProduct('web-exclusive');
  const soldOut = await openProduct('web-exclusive', false);
  const key = ['vosk', 'special-features'];
  const isStale = async (run: () => Promise<unknown>, scope = 'READ') => {
    queryClient.setQueryData(key, { specialFeatures: { specialFeatures: [{ feature: 'DISCOUNT', scope }] } });
    await run();
    return queryClient.getQueryState(key)?.isInvalidated;
  };
  expect(await isStale(() => addToCart(soldOut.variant, soldOut.product))).toBe(false);
  expect(await isStale(() => addToCart(variant, product), '')).toBe(false);
  expect(await isStale(() => addToCart(variant, product))).toBe(true);
  expect(await isStale(() => updateCartItemQty('none', 3))).toBe(true);
  queryClient.clear();
});

describe('the owner of a bag', () => {
  const fill = async () => {
    const { product, variant } = await openProduct('web-exclusive');
    return (await addToCart(variant, product)).data;
  };

  test('a bag is loaded only for the customer who created it', async () => {
    const guestBag = await fill();
    secrets.add(await signIn());
    expect((await fetchCart())?.items).toEqual([]);
    const memberBag = await fill();
    expect(memberBag?.id).not.toBe(guestBag?.id);
    expect(memberBag?.data?.buyerIdentity.customer?.email).toBe('june@corla.test');

    // With a new token the customer is still the same.
    secrets.add(await signIn());
    expect((await fetchCart())?.id).toBe(memberBag?.id);

    await signOut();
    expect((await fetchCart())?.id).toBe(guestBag?.id);
  });

  test('a member keeps their bag after their access token has expired', async () => {
    await services.setValue('accountTokenMinutes', 0.02);
    await signIn();
    const memberBag = await fill();
    await delay(1300);
    await services.setValue('accountTokenMinutes', 60);
    expect(await fetchCart()).toMatchObject({
      id: memberBag?.id,
      itemCount: 1,
      data: { buyerIdentity: { customer: { email: 'june@corla.test' } } },
    });
  });

  test('a member sees their bag and can add to a new one, though their token can’t be renewed temporarily', async () => {
    await services.setValue('accountTokenMinutes', 0.02);
    await signIn();
    const memberBag = await fill();
    await delay(1300);
    await services.setValue('accountTokenMinutes', 60);
    const session = await getCustomerAccountSession();
    if (session) await setCustomerAccountSessionState({ ...session, expiresAt: 0 });
    await services.intercept({ service: 'identity', match: 'refresh_token', status: 503 });
    expect(await fetchCart()).toMatchObject({ id: memberBag?.id, itemCount: 1 });
    const requests = await getCartRequests(async () => {
      expect(await fetchCartForCheckout()).toMatchObject({
        data: { id: memberBag?.id, itemCount: 1 },
      });
      await delay(100);
    });
    expect(requests).toEqual(['cartApiBuyerIdentityUpdate']);
    await destroyCart();
    expect(await fill()).toMatchObject({ itemCount: 1 });
    await services.reset();
    expect(await fetchCart()).toMatchObject({
      data: { buyerIdentity: { customer: { email: 'june@corla.test' } } },
    });
  });

  test('a bag that belongs to a customer at the shop is removed for guests', async () => {
    await signIn();
    const { id } = (await fill()) ?? {};
    await selectShop('US', 'AU');
    await signOut();
    await writeCartId(id ?? '');

    expect((await fetchCart())?.items).toEqual([]);
    expect(await hasStoredCart()).toBe(false);
    await delay(20);
    expect(getReports()).toEqual([
      expect.objectContaining({
        tags: expect.objectContaining({ name: 'add-to-cart' }),
        extra: expect.objectContaining({
          errorMessage: 'Cart has buyer identity while signed out, cached cart ID will be invalidated.',
        }),
      }),
    ]);
  });

  test('a bag that is still loading at the sign-out is dropped', async () => {
    /** Starts a slow request, and signs out after the shop has received it. */
    const signOutDuring = async <T>(operation: string, run: () => Promise<T>) => {
      const release = await services.hold({ service: 'storefront', match: operation, times: 1 });
      const { length } = await services.getReceivedRequests();
      const pending = run();
      await awaitRequest(operation, length);
      await signOut();
      await destroyCart();
      await release();
      return pending;
    };
    await signIn();
    expect(await signOutDuring('cartApiObjectCreate', fill)).toBeUndefined();
    expect(await hasStoredCart()).toBe(false);

    await signIn();
    expect((await fill())?.itemCount).toBe(1);
    await signOutDuring('cartApiObjectById', () => fetchCart());
    expect(getBag().value).toBeUndefined();
  });

  test('a product that leaves the bag after the sign-out is not reported to the next customer', async () => {
    await signIn();
    await fill();
    const { product } = await openProduct('web-exclusive');
    await services.setValue('withdrawn', [product.slug]);
    const match = 'cartLinesRemove';
    const release = await services.hold({ service: 'storefront', match, times: 1 });
    const { length } = await services.getReceivedRequests();
    const pendingFetch = fetchCart();
    await awaitRequest(match, length);
    startNewSession();
    await signOut();
    await release();
    await pendingFetch;
    await delay(300);
    await services.reset();
    await fill();
    expect(getNotices()).toEqual([]);
  });

  test('an addition that is still queued at the sign-out is never made', async () => {
    await signIn();
    await fill();
    const { product, variant } = await openProduct('online-only');
    const release = await services.hold({ service: 'storefront', match: 'cartLinesAdd', times: 1 });
    const { length } = await services.getReceivedRequests();
    const additions = [1, 2].map(() => addToCart(variant, product));
    await awaitRequest('cartLinesAdd', length);
    const requestsAfterSignOut = getCartRequests(async () => {
      startNewSession();
      await signOut();
      await release();
      await Promise.all(additions);
      await delay(250);
    });
    expect(await requestsAfterSignOut).toEqual([]);
    expect((await fetchCart())?.items).toEqual([]);
  });
});
