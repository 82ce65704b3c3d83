import { env } from '@framework/env/env';
import { webViewControl } from '@platform/media/webViewControl';
import { emitCheckoutEvent } from '@platform/vendors/checkoutEvents';
import { recordedCalls } from '@platform/vendors/recordedCalls';
import { setRemoteDefaults } from '@platform/vendors/remoteConfig';
import { allProducts } from '@services/seed/products';
import { getVariants } from '@services/seed/variants';
import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { payForCart } from '@services/testing/payForCart';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';
import { ScrollView } from 'react-native';
import { APP_CHECK_TOKEN_KEY } from '@/core/constants';
import { REGION } from '@/core/enums/regions';
import { queryClient } from '@/core/query/queryClient';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { deleteStorageValue, setStorageValue } from '@/core/storage/storage';
import { syncCustomerAccountAuthState } from '@/customer/account/syncCustomerAccountAuthState';
import { addToCart, fetchCart, removeItemsFromCart, updateCartItemQty } from '@/customer/cart/cart';
import { delayCheckoutUntil } from '@/customer/cart/pendingChanges';
import { logout } from '@/customer/signOut/logout';
import { showModal } from '@/navigation/modals/showModal';
import { openDeepLink, pressBack } from '@/navigation/testing/browserWindow';
import { WebViewModal } from './checkout/WebViewModal';

type App = Awaited<ReturnType<typeof openScreen>>;

beforeEach(() => void recordedCalls.splice(0));

/** Adds a product with the given tag to the bag. */
async function addProduct(tag: string, quantity = 1): Promise<void> {
  const { fetchProduct } = await import('@/commerce/storefront/shop');
  const [match] = allProducts.flatMap((product) => {
    const size = product.tags.includes(tag) && getVariants(product, 'US').findIndex(({ stock }) => stock > 9);
    return typeof size === 'number' && size >= 0 ? { id: product.handle, size } : [];
  });
  const product = await fetchProduct(match?.id ?? '');
  const { id = '' } = product.variants[match?.size ?? 0] ?? {};
  await act(() => addToCart(id, product, quantity));
}

/** Returns the names of the cart mutations that the storefront has received. */
const getCartMutations = async ({ services }: App) =>
  (await services.getReceivedRequests()).flatMap(
    ({ body }) => /"operationName":"(cartApiLines\w+)"/.exec(body)?.[1] ?? [],
  );

const getBag = ({ store }: App) => store.getState().cart.data.value;
/**
 * Presses buttons of the first line, one right after the other, as soon as all of them are enabled. If a previous test
 * left a checkout open, its button has the same name.
 */
async function press(...names: string[]): Promise<void> {
  const buttons = await waitFor(() =>
    names.map((name) => {
      const button = screen.getAllByLabelText(name).find(({ props }) => props.accessibilityRole === 'button');
      expect(button).toBeEnabled();
      return button;
    }),
  );
  for (const button of buttons) if (button) fireEvent.press(button);
}

test('updates the quantity optimistically, and saves the last one', async () => {
  const app = await openScreen('/cart');
  await addProduct('online-only');
  await screen.findByLabelText('Increase Button');
  for (const button of ['Increase', 'Increase', 'Increase', 'Decrease']) {
    fireEvent.press(screen.getByLabelText(`${button} Button`));
  }
  expect(screen.getByLabelText('Quantity')).toHaveTextContent('3');
  expect(screen.getByLabelText('Quantity')).toHaveAccessibilityValue({ text: '3' });
  // Otherwise a screen reader would announce the quantity again when the response arrives.
  expect(screen.getByLabelText('Quantity')).not.toBeBusy();
  expect(getBag(app)?.itemCount).toBe(1);
  await waitFor(() => expect(getBag(app)?.itemCount).toBe(3));
  // In the local shop, each dollar earns a point.
  await screen.findByText(`+ ${getBag(app)?.subtotal?.value}`);
  const { length } = await getCartMutations(app);
  expect(length).toBeLessThan(3);

  // The first response arrives while the second request is still pending.
  const [respondFirst] = await Promise.all(
    [4, 5].map((quantity) => app.services.hold({ service: 'storefront', match: `"quantity":${quantity}` })),
  );
  await press('Increase Button');
  await waitFor(async () => expect((await getCartMutations(app)).length).toBeGreaterThan(length));
  await press('Increase Button');
  await respondFirst?.();
  await waitFor(() => expect(getBag(app)?.itemCount).toBe(4));
  await app.settle();
  expect(screen.getByLabelText('Quantity')).toHaveTextContent('5');
});

test('requests the bag when its screen opens, even before "Retry-After" has passed', async () => {
  const before = await openScreen('/cart');
  await addProduct('online-only');
  screen.unmount();
  before.store.dispatch({ type: 'cart/cleared' });
  const match = 'cartApiObjectById';
  const { length } = await before.services.getReceivedRequests();
  const headers = { 'retry-after': '600' };
  await before.services.intercept({ service: 'storefront', match, status: 503, headers });
  const app = await openScreen('/discover');
  // The app retries once automatically.
  await waitFor(async () => {
    const requests = (await app.services.getReceivedRequests())
      .slice(length)
      .filter(({ body }) => body.includes(match));
    expect(requests).toHaveLength(2);
  });
  await app.settle();
  await app.services.reset();
  openDeepLink('corla://cart');
  await screen.findByText('My Bag (1)');
});

test('keeps a line whose removal fails, and can undo a removal', async () => {
  const app = await openScreen('/cart');
  await addProduct('online-only', 2);
  await app.services.intercept({
    service: 'storefront',
    match: 'cartLinesRemove',
    dropsRequest: true,
    times: 2,
  });
  await press('Remove');
  await screen.findByText(/didn't get through/);
  expect(screen.queryByText('Undo')).toBeNull();
  expect(screen.getByText('My Bag (2)')).toBeOnTheScreen();

  await press('Remove');
  await press('Remove');
  await screen.findByText('Your bag is empty');
  expect(screen.getByRole('button', { name: 'Undo' })).toHaveAccessibilityValue({ text: /removed/ });
  await press('Undo');
  await screen.findByText('My Bag (1)');
  expect(screen.queryByText('Undo')).toBeNull();
});

test('restores a removed line with its attributes', async () => {
  const app = await openScreen('/cart');
  await addProduct('online-only');
  const { shopBag } = await import('@/commerce/storefront/cart/shopBag');
  const attributes = [{ key: '_gift', value: 'spring' }];
  const [{ id = '' } = {}] = getBag(app)?.items ?? [];
  await shopBag.updateLines([{ id, attributes }]);
  await act(() => fetchCart());
  await press('Remove');
  await press('Undo');
  await screen.findByText('My Bag (1)');
  expect(getBag(app)?.items[0]?.data.attributes).toEqual(attributes);
});

test('hides "Undo" if the shop refuses the product, and keeps it after any other failure', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const app = await openScreen('/cart');
  await addProduct('limit-quantity');
  await press('Remove');
  await screen.findByText('Undo');
  await app.services.intercept({
    service: 'storefront',
    match: 'cartLinesAdd',
    status: 400,
    body: {},
    times: 1,
  });
  await press('Undo');
  await screen.findByText(/didn't get through/);
  await screen.findByText('Undo');

  await addProduct('limit-quantity');
  await press('Undo');
  await screen.findByText(/reached the quantity limit/);
  await waitFor(() => expect(screen.queryByText('Undo')).toBeNull());
});

test('confirms a product that is added while another one is being removed', async () => {
  const app = await openScreen('/cart');
  await addProduct('online-only');
  await addProduct('web-exclusive');
  await screen.findByText('Add a Gift Bag Set');
  await app.services.intercept({ service: 'storefront', match: 'cartLinesRemove', delayMs: 500, times: 1 });
  await press('Remove');
  await press('Add to Bag');
  await screen.findByText('Item Added To Your Bag');
  expect(getBag(app)?.itemCount).toBe(2);
});

test('does not offer "Undo" for lines of the previous customer', async () => {
  await openScreen('/cart', 'june');
  await addProduct('online-only');
  await press('Remove');
  await screen.findByText('Undo');
  await act(() => logout());
  await waitFor(() => expect(screen.queryByText('Undo')).toBeNull());
});

test('loads the products of the bag without a request for each', async () => {
  const app = await openScreen('/shop');
  const tags = ['online-only', 'web-exclusive', 'corla-exclusive'];
  for (const tag of tags) await addProduct(tag);
  queryClient.removeQueries({ queryKey: ['shopify'] });
  const { length } = await app.services.getReceivedRequests();
  openDeepLink('corla://cart');
  await waitFor(() => expect(screen.queryAllByLabelText('Increase Button').length).toBe(tags.length));
  await screen.findByText('Online only');
  const requests = (await app.services.getReceivedRequests()).slice(length);
  expect(requests.filter(({ body }) => body.includes('"operationName":"product"'))).toEqual([]);
});

async function openLongBag(): Promise<App> {
  const app = await openScreen('/cart');
  const { fetchProductIndex } = await import('@/commerce/storefront/shop');
  const { setBagId } = await import('@/commerce/storefront/cart/ownBag');
  const { createBag } = await import('@/commerce/storefront/cart/sendChange');
  const list = { id: 'everything', pageData: { limit: 150 } };
  const { products } = await fetchProductIndex(list);
  const sizes = products.flatMap(({ variants = [] }) => variants.find(({ available }) => available) ?? []);
  const lines = sizes.slice(0, 100).map(({ id }) => ({ merchandiseId: id, quantity: 1 }));
  const { payload } = await createBag(lines);
  await setBagId(payload?.cart?.id);
  await act(() => fetchCart());
  await screen.findByText('My Bag (100)');
  await screen.findAllByLabelText('Increase Button');
  return app;
}

test('renders only the visible part of a bag with a hundred lines, and requests only the fields that it needs', async () => {
  const app = await openLongBag();
  expect(screen.getAllByLabelText('Increase Button').length).toBeLessThan(12);
  expect(JSON.stringify(getBag(app)?.data).length / 100).toBeLessThan(4000);
});

test('keeps a pending quantity when the line is scrolled out of view', async () => {
  const app = await openLongBag();
  await app.services.hold({ service: 'storefront', match: 'cartLinesUpdate' });
  await press('Increase Button');
  await press('Increase Button');
  const [list] = screen.UNSAFE_getAllByType(ScrollView);
  const title = getBag(app)?.items[0]?.product?.title ?? '';
  const scrollTo = (y: number) =>
    fireEvent.scroll(list as never, {
      nativeEvent: {
        contentOffset: { x: 0, y },
        contentSize: { height: 20_000, width: 390 },
        layoutMeasurement: { height: 844, width: 390 },
      },
    });
  await scrollTo(9000);
  await waitFor(() => expect(screen.queryByLabelText(title)).toBeNull());
  await scrollTo(0);
  await screen.findByLabelText(title);
  const quantities = screen.getAllByLabelText('Quantity').map(({ props }) => props.accessibilityValue.text);
  expect(quantities).toContain('3');
});

test('refuses a quantity above the product limit without a request, and says so until there is room', async () => {
  const app = await openScreen('/cart');
  await addProduct('limit-quantity-two', 2);
  await press('Increase Button');
  await screen.findByText(/reached the quantity limit/);
  expect(await getCartMutations(app)).toEqual([]);
  await act(() => updateCartItemQty(getBag(app)?.items[0]?.id ?? '', 1));
  expect(screen.queryByText(/reached the quantity limit/)).toBeNull();
});

test('keeps showing the bag if a refresh fails', async () => {
  const app = await openScreen('/cart');
  await addProduct('online-only');
  const refresh = () => act(() => fetchCart());
  const fail = (status: number, message: string) =>
    app.services.intercept({
      service: 'storefront',
      match: 'cartApiObjectById',
      status,
      body: { errors: [{ message }] },
    });
  const { id } = getBag(app) ?? {};
  await fail(503, 'Gone for a moment');
  await refresh();
  await app.settle(200);
  expect(screen.getByText('My Bag (1)')).toBeOnTheScreen();
  const countRequests = async () =>
    (await app.services.getReceivedRequests()).filter(({ body }) => body.includes('cartApiObjectById'))
      .length;
  const requestCount = await countRequests();
  await app.settle(200);
  expect(await countRequests()).toBe(requestCount);

  await app.services.reset();
  await fail(200, 'Variable $id of type ID! was provided invalid value');
  await refresh();
  await refresh();
  await app.settle(200);
  expect(screen.getByText('My Bag (1)')).toBeOnTheScreen();
  await app.services.reset();
  await refresh();
  expect(getBag(app)?.id).toBe(id);
});

const getOpenedCheckouts = () =>
  recordedCalls.filter(({ call }) => call === 'presentCheckout').map(({ args }) => args[0]);

test('renews the App Check tokens of app-only products before the checkout', async () => {
  const app = await openScreen('/cart');
  await setRemoteDefaults({ browser_attestation_hours: '-1' });
  await addProduct('drawing');
  await addProduct('online-only');
  await setRemoteDefaults({ browser_attestation: 'newer' });

  await press('Increase Button');
  await press('Checkout');
  await waitFor(() => expect(getOpenedCheckouts()).toEqual([getBag(app)?.webviewCheckoutUrl]));
  expect(getBag(app)?.itemCount).toBe(3);
  const inApp = { key: 'inApp', value: 'true' };
  expect(getBag(app)?.items.map(({ data }) => data.attributes)).toEqual([
    [inApp],
    [inApp, { key: APP_CHECK_TOKEN_KEY, value: expect.stringMatching(/\.newer$/) }],
  ]);
  await setRemoteDefaults({});
  const checkout = getBag(app)?.webviewCheckoutUrl ?? '';
  await payForCart(app.services, checkout);
  expect(await (await app.services.fetch(checkout)).text()).toContain('cart_completed');
});

test('needs no App Check token to check out a bag without app-only products', async () => {
  await openScreen('/cart');
  await addProduct('online-only');
  await press('Checkout');
  await waitFor(() => expect(getOpenedCheckouts()).toHaveLength(1));
  expect(recordedCalls.filter(({ call }) => call === 'getToken')).toEqual([]);
});

async function addTwoProducts(): Promise<void> {
  await addProduct('online-only');
  await addProduct('drawing');
  await screen.findByText('My Bag (2)');
}

const [REMOVE, MOVE_TO_FAVORITES] = ['Remove', 'Move To Favorites'];

const getOpenedPage = () =>
  recordedCalls.findLast(({ call, module }) => module === 'webView' && call === 'open')?.args[0];

const openCheckoutLink = () => openDeepLink('corla://cart/checkout-webview');

async function openWebCheckout(member?: string): Promise<App> {
  const app = await openScreen('/cart', member);
  await addProduct('online-only');
  openCheckoutLink();
  await waitFor(() => expect(getOpenedPage()).toBeDefined());
  return app;
}

test('opens a payment link on top of the last order confirmation, without a review prompt', async () => {
  await deleteStorageValue(AsyncStorageKeys.HideRateAppCheckout);
  const app = await openWebCheckout('june');
  const getReviewPrompts = () => recordedCalls.filter(({ module }) => module === 'storeReview');
  const confirmationUrl = 'https://shop.test/checkouts/cn/1/thank-you';
  await act(async () => webViewControl.navigate({ canGoBack: true, loading: false, url: confirmationUrl }));
  await waitFor(() => expect(getReviewPrompts()).toHaveLength(1));
  // Otherwise a second request for a review would not be shown.
  await deleteStorageValue(AsyncStorageKeys.HideRateAppCheckout);
  const uri = `${env.dataSource.shopify.shop.US.baseUrl}/checkouts/2`;
  for (const _tap of [1, 2]) {
    await openDeepLink(`corla://external?uri=${uri}`);
    await waitFor(() => expect(app.getRoute()?.params).toMatchObject({ uri }));
    await app.settle(500);
  }
  await act(pressBack);
  expect(app.getRoute()?.name).toBe('CheckoutWebView');
  // The end of the session closes the confirmation below.
  await openDeepLink(`corla://drawings/checkout?uri=${uri}`);
  await waitFor(() => expect(app.getRoute()?.name).toBe('DrawingCheckout'));
  await act(() => logout());
  await app.settle(500);
  expect(getReviewPrompts()).toHaveLength(1);
});

test('shows no review prompt if another screen covers the completed checkout', async () => {
  await deleteStorageValue(AsyncStorageKeys.HideRateAppCheckout);
  const app = await openWebCheckout();
  openDeepLink('corla://shop');
  await waitFor(() => expect(app.getRoute()?.name).toBe('ShopHome'));
  const confirmationUrl = 'https://shop.test/checkouts/cn/1/thank-you';
  await act(async () => webViewControl.navigate({ canGoBack: true, loading: false, url: confirmationUrl }));
  await app.settle(500);
  expect(recordedCalls.filter(({ module }) => module === 'storeReview')).toEqual([]);
});

test('does not load a checkout below another payment that a link has opened', async () => {
  const app = await openScreen('/cart');
  await addProduct('online-only');
  const release = await app.services.hold({
    service: 'storefront',
    match: 'cartApiBuyerIdentityUpdate',
    times: 1,
  });
  openCheckoutLink();
  await waitFor(() => expect(app.getRoute()?.name).toBe('CheckoutWebView'));
  const uri = `${env.dataSource.shopify.shop.US.baseUrl}/checkouts/2`;
  await openDeepLink(`corla://external?uri=${uri}`);
  await waitFor(() => expect(getOpenedPage()).toMatchObject({ address: uri }));
  await release();
  await app.settle(500);
  expect(getOpenedPage()).toMatchObject({ address: uri });
  await act(pressBack);
  expect(app.getRoute()?.name).toBe('CartHome');
});

test('opens the checkout of the next bag when a used checkout link is opened again', async () => {
  const app = await openWebCheckout();
  const confirmationUrl = 'https://shop.test/checkouts/cn/1/thank-you';
  await payForCart(app.services, getBag(app)?.webviewCheckoutUrl ?? '');
  await act(async () => webViewControl.navigate({ canGoBack: true, loading: false, url: confirmationUrl }));
  await waitFor(() => expect(getBag(app)?.items).toEqual([]));
  openDeepLink('corla://shop');
  await waitFor(() => expect(app.getRoute()?.name).toBe('ShopHome'));
  await addProduct('web-exclusive');
  recordedCalls.splice(0);
  openCheckoutLink();
  await waitFor(() => expect(getOpenedPage()).toMatchObject({ address: getBag(app)?.webviewCheckoutUrl }));
});

test('a payment link replaces the checkout modal, which only test deployments use', async () => {
  const app = await openScreen('/cart');
  const uri = `${env.dataSource.shopify.shop.US.baseUrl}/checkouts/1`;
  await waitFor(() => expect(app.getRoute()).toBeDefined());
  void showModal(WebViewModal, { uri });
  await waitFor(() => expect(getOpenedPage()).toMatchObject({ address: uri }));
  openDeepLink(`corla://drawings/checkout?uri=${uri}`);
  await waitFor(() => expect(app.getRoute()?.name).toBe('DrawingCheckout'));
});

test('waits for a pending removal when a link opens the checkout, and returns to a bag with a notice', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const app = await openScreen('/cart', 'june');
  await addTwoProducts();
  await app.services.intercept({ service: 'storefront', match: 'cartLinesRemove', delayMs: 400, times: 1 });
  await press(REMOVE);
  openCheckoutLink();
  await waitFor(() => expect(getOpenedPage()).toBeDefined());
  expect(getBag(app)?.itemCount).toBe(1);

  await act(pressBack);
  recordedCalls.splice(0);
  await app.services.setValue('stock', { [getBag(app)?.items[0]?.slug ?? '']: 0 });
  openCheckoutLink();
  await screen.findByText(/ has sold out and left your bag/);
  await waitFor(() => expect(app.getRoute()?.name).toBe('CartHome'));
  expect(getOpenedPage()).toBeUndefined();
});

test.each([
  ['removed just before', 'cartLinesRemove', REMOVE],
  ['moved to the favorites just before', 'wishlistAdd', MOVE_TO_FAVORITES],
])('does not charge for an item that was %s the press on "Checkout"', async (_case, match, button) => {
  const app = await openScreen('/cart', 'june');
  await addTwoProducts();
  for (const service of ['storefront', 'vosk']) {
    await app.services.intercept({ service, match, delayMs: 400, times: 1 });
  }
  await press(button);
  await press('Checkout');
  await waitFor(() => expect(getOpenedCheckouts()).toHaveLength(1));
  expect(getBag(app)?.itemCount).toBe(1);
});

test('does not charge for an item that is removed while "Checkout" is loading', async () => {
  const app = await openScreen('/cart');
  await setRemoteDefaults({ browser_attestation: 'older' });
  await addTwoProducts();
  await deleteStorageValue(AsyncStorageKeys.AppCheckToken);
  await setRemoteDefaults({ browser_attestation: 'newer' });
  const release = await app.services.hold({ service: 'storefront', match: 'cartLinesUpdate', times: 1 });
  await app.services.intercept({ service: 'storefront', match: 'cartLinesRemove', delayMs: 300, times: 1 });
  await press('Checkout');
  await waitFor(async () => expect(await getCartMutations(app)).toContain('cartApiLinesUpdate'));
  await press('Remove');
  await release();
  await waitFor(() => expect(getOpenedCheckouts()).toHaveLength(1));
  expect(getBag(app)?.itemCount).toBe(1);
  await setRemoteDefaults({});
});

test.each([
  ['removal', 'cartLinesRemove', REMOVE],
  ['lower quantity', 'cartLinesUpdate', 'Decrease Button'],
  ['move to the favorites', 'wishlistAdd', MOVE_TO_FAVORITES],
])('does not open the checkout after a %s that has failed', async (_case, match, button) => {
  jest.spyOn(console, 'error').mockImplementation();
  const app = await openScreen('/cart', 'june');
  await addProduct('online-only', 2);
  for (const service of ['storefront', 'vosk']) {
    await app.services.intercept({ service, match, delayMs: 1000, status: 400, body: {}, times: 1 });
  }
  await press(button, 'Checkout');
  await screen.findAllByText(/didn't get through|error has occurred/);
  await app.settle(500);
  expect(getOpenedCheckouts()).toEqual([]);
  await press('Checkout');
  await waitFor(() => expect(getOpenedCheckouts()).toHaveLength(1));
});

test.each([
  ['sold out', 'stock', (slug: string) => ({ [slug]: 0 }), / has sold out and left your bag/],
  ['withdrawn', 'withdrawn', (slug: string) => [slug], / is no longer sold and has left your bag/],
])(
  'an app-only product that is %s is named in a message, and the other products can be paid for',
  async (...row) => {
    const [, name, getValue, message] = row;
    jest.spyOn(console, 'error').mockImplementation();
    const app = await openScreen('/cart');
    await setRemoteDefaults({ browser_attestation: 'older' });
    await addTwoProducts();
    await deleteStorageValue(AsyncStorageKeys.AppCheckToken);
    await setRemoteDefaults({ browser_attestation: 'newer' });
    const { slug = '' } = getBag(app)?.items.find(({ data }) => data.attributes?.length === 2) ?? {};
    await app.services.setValue(name, getValue(slug));
    await press('Checkout');
    await screen.findByText(message);
    await screen.findByText('Your bag has changed. Please check it before you pay.');
    await app.settle(200);
    expect(getOpenedCheckouts()).toEqual([]);
    await press('Checkout');
    await waitFor(() => expect(getOpenedCheckouts()).toHaveLength(1));
    expect(getBag(app)?.itemCount).toBe(1);
    await setRemoteDefaults({});
  },
);

describe('with shortened timeouts', () => {
  const originalSetTimeout = globalThis.setTimeout;
  // The tests' own timeouts are longer.
  const setShorterTimeout = (run: () => void, ms = 0) =>
    originalSetTimeout(run, ms >= 5000 && ms <= 10_000 ? ms / 20 : ms);
  const shortenTimeouts = () => void Object.assign(globalThis, { setTimeout: setShorterTimeout });
  beforeEach(() => void jest.spyOn(console, 'error').mockImplementation());
  afterEach(() => void Object.assign(globalThis, { setTimeout: originalSetTimeout }));

  test('stops loading "Checkout" after ten seconds if the shop does not respond to a member', async () => {
    const app = await openScreen('/cart', 'june');
    await addProduct('online-only');
    await app.services.intercept({ service: 'storefront', match: 'cartBuyerIdentityUpdate', hang: true });
    shortenTimeouts();
    await press('Checkout');
    await screen.findByText(/There is no answer/);
    await app.services.reset();
    await press('Checkout');
    await waitFor(() => expect(getOpenedCheckouts()).toHaveLength(1));
  });

  test('waits at most ten seconds for several slow changes before the checkout', async () => {
    await openScreen('/cart');
    await addProduct('online-only');
    let finishChanges = () => {};
    const changes = new Promise<void>((resolve) => {
      finishChanges = resolve;
    });
    void delayCheckoutUntil(changes);
    shortenTimeouts();
    await press('Checkout');
    await screen.findByText(/still being changed/);
    finishChanges();
    await press('Checkout');
    await waitFor(() => expect(getOpenedCheckouts()).toHaveLength(1));
  });

  test('waits for a retried addition before the checkout opens', async () => {
    const app = await openScreen('/cart');
    await addProduct('online-only');
    await screen.findByText('Add a Gift Bag Set');
    const refusal = { service: 'storefront', match: 'cartLinesAdd', status: 400, body: {}, times: 1 };
    await app.services.intercept(refusal);
    await press('Add to Bag');
    await screen.findByLabelText('Unable to Add to Bag');
    shortenTimeouts();
    await press('Unable to Add to Bag', 'Checkout');
    await screen.findByText('My Bag (2)');
    expect(getOpenedCheckouts()).toEqual([]);
    await press('Checkout');
    await waitFor(() => expect(getOpenedCheckouts()).toHaveLength(1));
    expect(getBag(app)?.itemCount).toBe(2);
  });
});

test('opens the checkout if the bag already has the last piece of what is being added', async () => {
  const app = await openScreen('/cart');
  await addProduct('online-only');
  await screen.findByText('Add a Gift Bag Set');
  const giftBag = allProducts.find(({ shape }) => shape === 'giftBag');
  await app.services.setValue('stock', { [giftBag?.handle ?? '']: 1 });
  await press('Add to Bag');
  await screen.findByText('My Bag (2)');
  await press('Add to Bag', 'Checkout');
  await waitFor(() => expect(getOpenedCheckouts()).toHaveLength(1));
});

test('marks a gift bag as sold out after the shop has refused it', async () => {
  const app = await openScreen('/cart');
  await addProduct('online-only');
  await screen.findByText('Add a Gift Bag Set');
  const giftBag = allProducts.find(({ shape }) => shape === 'giftBag');
  await app.services.setValue('stock', { [giftBag?.handle ?? '']: 0 });
  await press('Add to Bag');
  await screen.findByLabelText('Sold Out');
});

test.each([
  ['opened another tab', async () => openDeepLink('corla://shop')],
  ['signed out', logout],
])('does not open the checkout if the shopper has %s before it is ready', async (_case, leave) => {
  const app = await openScreen('/cart', 'june');
  await addProduct('online-only');
  const release = await app.services.hold({ service: 'storefront', match: 'cartLinesUpdate', times: 1 });
  await press('Increase Button');
  await press('Checkout');
  await leave();
  await release();
  await app.settle(1000);
  expect(getOpenedCheckouts()).toEqual([]);
  expect(screen.queryByText(/error has occurred|Unable to complete/)).toBeNull();
});

test.each(['/cart', '/cart/checkout-webview'])(
  'a member is recognized at the checkout of %s, though their token has changed since they filled the bag',
  async (path) => {
    const app = await openScreen('/shop', 'june');
    await app.services.setValue('accountTokenMinutes', 0.02);
    await authorizeCustomer(app.services, 'june@corla.test');
    await addProduct('online-only');
    await app.settle(1300);
    await app.services.setValue('accountTokenMinutes', 60);
    openDeepLink(`corla:/${path}`);
    if (path === '/cart') await press('Checkout');
    const getAddress = () => String(getOpenedCheckouts()[0] ?? Object(getOpenedPage()).address ?? '');
    await waitFor(() => expect(getAddress()).toMatch(/^http/));
    expect(await (await app.services.fetch(getAddress())).text()).toContain('june@corla.test');
  },
);

test('warns a member once if their token can’t be renewed, and then opens the checkout', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(console, 'info').mockImplementation();
  const app = await openScreen('/shop', 'june');
  await app.services.setValue('accountTokenMinutes', 0.02);
  await authorizeCustomer(app.services, 'june@corla.test');
  await addProduct('online-only');
  // From here on no new token is issued, and the last one expires.
  await app.services.intercept({ service: 'identity', match: 'refresh_token', status: 503 });
  await app.settle(1300);
  openDeepLink('corla://cart');
  await press('Checkout');
  await screen.findByText(/order may be missing/);
  expect(getOpenedCheckouts()).toEqual([]);
  await press('Checkout');
  await waitFor(() => expect(getOpenedCheckouts()).toHaveLength(1));
});

test('warns a member once if their token is about to expire, and then opens the web checkout', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const app = await openScreen('/cart', 'june');
  await app.services.setValue('accountTokenMinutes', 3);
  await authorizeCustomer(app.services, 'june@corla.test');
  await addProduct('online-only');
  await app.services.intercept({ service: 'identity', match: 'refresh_token', status: 503 });
  // The message of the last test may still be visible.
  await waitFor(() => expect(screen.queryByText(/may cost more/)).toBeNull());
  openCheckoutLink();
  await screen.findByText(/may cost more/);
  // A link doesn't open a screen that is still visible.
  await waitFor(() => expect(app.getRoute()?.name).not.toBe('CheckoutWebView'));
  expect(getOpenedPage()).toBeUndefined();
  openCheckoutLink();
  await waitFor(() => expect(getOpenedPage()).toMatchObject({ address: getBag(app)?.webviewCheckoutUrl }));
});

test('names the product that the shop refuses, with the reason', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const app = await openScreen('/cart');
  await setRemoteDefaults({ browser_attestation: 'older' });
  await addTwoProducts();
  await deleteStorageValue(AsyncStorageKeys.AppCheckToken);
  await setRemoteDefaults({ browser_attestation: 'newer' });
  const { id, product } = getBag(app)?.items.find(({ data }) => data.attributes?.length === 2) ?? {};
  const refusal = { code: null, field: null, message: 'This product has a quantity limit of 1.' };
  const body = { data: { cartLinesUpdate: { cart: null, userErrors: [refusal], warnings: [] } } };
  await app.services.intercept({ service: 'storefront', match: 'cartLinesUpdate', status: 200, body });
  await press('Checkout');
  await screen.findByText(`${product?.title}: You've reached the quantity limit for this product`);
  expect(getOpenedCheckouts()).toEqual([]);
  await act(() => removeItemsFromCart(id ?? ''));
  await press('Checkout');
  await waitFor(() => expect(getOpenedCheckouts()).toHaveLength(1));
  await setRemoteDefaults({});
});

test.each([
  ['sold out', 0, / has sold out and left your bag/, 1],
  ['nearly sold out', 1, /^Your bag has changed/, 2],
])('shows a message before the payment if a product has %s', async (_case, stock, message, itemCount) => {
  const app = await openScreen('/cart', 'june');
  await addTwoProducts();
  await press('Increase Button');
  await waitFor(() => expect(getBag(app)?.itemCount).toBe(3));
  const { slug = '' } = getBag(app)?.items.find(({ quantity }) => quantity === 2) ?? {};
  await app.services.setValue('stock', { [slug]: stock });
  await press('Checkout');
  await screen.findByText(message);
  await app.settle(200);
  expect(getOpenedCheckouts()).toEqual([]);
  await press('Checkout');
  await waitFor(() => expect(getOpenedCheckouts()).toHaveLength(1));
  expect(getBag(app)?.itemCount).toBe(itemCount);
});

test.each([
  ['a guest', undefined, ''],
  ['a member', 'june', expect.stringMatching(/./)],
])('the web checkout receives the token of %s', async (_name, member, token) => {
  const app = await openWebCheckout(member);
  expect(getOpenedPage()).toMatchObject({
    address: getBag(app)?.webviewCheckoutUrl,
    headers: { 'X-Shopify-Customer-Access-Token': token },
    isPrivate: true,
  });
});

test.each([undefined, 'june'])('a higher price is shown before the checkout opens, to %s', async (member) => {
  jest.spyOn(console, 'error').mockImplementation();
  const app = await openScreen('/cart', member);
  await addTwoProducts();
  const [line] = getBag(app)?.items ?? [];
  await app.services.setValue('prices', { [line?.slug ?? '']: 4000 });
  await press('Checkout');
  await screen.findByText(new RegExp(`^${line?.product?.title} costs more now. Your bag has changed`));
  await app.settle(200);
  expect(getOpenedCheckouts()).toEqual([]);
  await screen.findByText('$4,000.00');

  // A lower price is not announced.
  await app.services.setValue('prices', { [line?.slug ?? '']: 10 });
  await press('Checkout');
  await waitFor(() => expect(getOpenedCheckouts()).toHaveLength(1));
});

test('closes the web checkout when the customer signs out', async () => {
  const app = await openWebCheckout('june');
  recordedCalls.splice(0);
  await act(() => logout());
  await screen.findByText('Your bag is empty');
  expect(app.getRoute()?.name).toBe('CartHome');
  expect(recordedCalls.filter(({ module }) => module === 'storeReview')).toEqual([]);
});

test('reports a web purchase once and empties the bag, and "back" leaves the checkout', async () => {
  const app = await openWebCheckout();
  const getPurchases = () => recordedCalls.flatMap(({ args, call }) => (call === 'purchase' ? args : []));
  const { id, total } = getBag(app) ?? {};
  const page = { url: 'https://shop.test/checkouts/cn/1/thank-you', canGoBack: true };
  await act(async () => webViewControl.navigate({ ...page, loading: true }));
  expect(getPurchases()).toEqual([]);

  const body = { data: { cart: null } };
  await app.services.intercept({ service: 'storefront', match: 'cartApiObjectById', status: 200, body });
  await act(async () => webViewControl.navigate({ ...page, loading: false }));
  await waitFor(() => expect(getBag(app)?.items).toEqual([]));
  const reported = expect.objectContaining({
    transaction_id: id?.replace(/key=.*/, 'key='),
    value: Number(total?.value),
  });
  expect(getPurchases()).toEqual([reported]);

  // The page may report the order again, which must not affect what is bought next.
  await app.services.reset();
  await addProduct('web-exclusive');
  await act(async () => webViewControl.navigate({ ...page, loading: false }));
  await app.settle(200);
  expect([getPurchases(), getBag(app)?.itemCount]).toEqual([[reported], 1]);
  await act(pressBack);
  expect(app.getRoute()?.name).toBe('CartHome');
});

test('does not open the checkout in the previous currency, even if the shop was down during the change', async () => {
  const app = await openScreen('/cart');
  await addProduct('online-only');
  const { changeCurrencyCountry } = await import('@/customer/cart/changeCurrencyCountry');
  await app.services.intercept({ service: 'storefront', status: 503 });
  await act(() => changeCurrencyCountry('AU'));
  await app.settle(200);
  await press('Checkout');
  await screen.findByText(/Unable to complete/);
  expect(getOpenedCheckouts()).toEqual([]);

  await app.services.reset();
  await press('Checkout');
  await waitFor(() => expect(getOpenedCheckouts()).toHaveLength(1));
  expect(getBag(app)?.total?.currencyCode).toBe('AUD');
  await act(() => changeCurrencyCountry('US'));
});

test('does not open the checkout of a paid bag, even if the bag could not be refreshed', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const app = await openScreen('/cart');
  await addProduct('online-only');
  await payForCart(app.services, getBag(app)?.webviewCheckoutUrl ?? '');
  await app.services.intercept({ service: 'storefront', status: 503 });
  await act(() => fetchCart());
  await press('Checkout');
  await screen.findByText(/Unable to complete/);
  const checkout = screen.getByRole('button', { name: 'Checkout' });
  await waitFor(() => expect(checkout).toBeEnabled());
  await app.services.reset();
  // The app may have loaded the bag automatically, and removed the button.
  fireEvent.press(checkout);
  await screen.findByText('Your bag is empty');
  await app.settle(200);
  expect(getOpenedCheckouts()).toEqual([]);
});

test('keeps the link to an expired bag until its contents are restored', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const app = await openScreen('/cart');
  await addProduct('online-only');
  await app.services.setValue('expiredCarts', [getBag(app)?.id]);
  await act(() => fetchCart());
  await screen.findByText('See which');
  openDeepLink('corla://shop');
  await waitFor(() => expect(app.getRoute()?.name).toBe('ShopHome'));
  openDeepLink('corla://cart');
  await waitFor(() => expect(app.getRoute()?.name).toBe('CartHome'));
  await waitFor(() => {
    // The notice is mounted again when the bag has been refetched, and a press just before that is lost.
    if (!getOpenedCheckouts().length) fireEvent.press(screen.getByText('See which'));
    expect(getOpenedCheckouts()).toHaveLength(1);
  });
  emitCheckoutEvent('error', { code: 'cart_expired', message: '', recoverable: false });
  await screen.findByText('Your bag had expired. Its items are now in a new one.');
  await screen.findByText('My Bag (1)');
  expect(screen.queryByText('See which')).toBeNull();
});

test('does not open the checkout at the old prices if the shop refuses the new country', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const app = await openScreen('/cart');
  await addProduct('online-only');
  const { changeCurrencyCountry } = await import('@/customer/cart/changeCurrencyCountry');
  const refusal = { code: 'INVALID', field: ['buyerIdentity', 'countryCode'], message: 'No.' };
  const body = { data: { cartBuyerIdentityUpdate: { cart: null, userErrors: [refusal], warnings: [] } } };
  await app.services.intercept({
    service: 'storefront',
    match: 'cartBuyerIdentityUpdate',
    status: 200,
    body,
  });
  await act(() => changeCurrencyCountry('AU'));
  await press('Checkout');
  await screen.findByText(/no prices for the country/);
  expect(getOpenedCheckouts()).toEqual([]);
  // The message leads to the country selection, which guests find nowhere else.
  await waitFor(() => expect(app.getRoute()?.name).toBe('Currency'));
  await app.services.reset();
  fireEvent(screen.getByLabelText('Choose Your Country'), 'change', { target: { value: 'US' } });
  await press('Update');
  await press('Checkout');
  await waitFor(() => expect(getOpenedCheckouts()).toHaveLength(1));
});

test("hides a guest's bag after they sign in, even if the services don't respond", async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const app = await openScreen('/cart');
  await addProduct('online-only');
  await screen.findByText('My Bag (1)');
  for (const service of ['customerAccount', 'vosk']) await app.services.intercept({ service, hang: true });
  await authorizeCustomer(app.services, 'june@corla.test');
  void syncCustomerAccountAuthState();
  await screen.findByText('Your bag is empty');
  expect(screen.queryByText('Checkout')).toBeNull();
  await addProduct('web-exclusive');
  await press('Checkout');
  await waitFor(() => expect(getOpenedCheckouts()).toHaveLength(1));
  expect(getBag(app)?.data?.buyerIdentity.customer?.email).toBe('june@corla.test');
});

test('a bag in Europe says that its prices include taxes, even for a shopper from another region', async () => {
  await openScreen('/cart');
  await addProduct('online-only');
  await screen.findByText('Shipping & Taxes Calculated at Checkout');
  const { changeCurrencyCountry } = await import('@/customer/cart/changeCurrencyCountry');
  await setStorageValue(AsyncStorageKeys.Region, REGION.EU);
  await act(() => changeCurrencyCountry('US'));
  await addProduct('online-only');
  await screen.findByText('Taxes included. Shipping calculated at checkout.');
  await deleteStorageValue(AsyncStorageKeys.Region);
});
