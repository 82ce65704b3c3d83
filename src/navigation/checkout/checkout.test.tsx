import { emitCheckoutEvent } from '@platform/vendors/checkoutEvents';
import type { CheckoutEvents } from '@platform/vendors/checkoutSheet.types';
import { recordedCalls } from '@platform/vendors/recordedCalls';
import { payForCart } from '@services/testing/payForCart';
import { act, screen, waitFor } from '@testing-library/react-native';
import { openScreen, press } from '@tests/harness/openScreen';
import { readCartId } from '@/commerce/storefront/cart/ownBag';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue, setStorageValue } from '@/core/storage/storage';
import { addToCart, fetchCart } from '@/customer/cart/cart';
import { presentCheckout } from './presentCheckout';
import { showRateApp } from './showRateApp';

const getCalls = (module: string) =>
  recordedCalls.filter((entry) => entry.module === module).map(({ call, args }) => [call, ...args]);

beforeEach(() => void recordedCalls.splice(0));

const bag = { id: 'gid://shopify/Cart/1', items: [], itemCount: 0 };
const order = {
  orderDetails: { id: '1', cart: { lines: [], price: {} } },
} as unknown as CheckoutEvents['completed'];

async function fillBag(quantity: number) {
  // The services' clients are created when their modules load.
  const { fetchProductIndex } = await import('@/commerce/storefront/shop');
  const { products } = await fetchProductIndex({ id: 'mens' });
  const size = products.flatMap(({ variants }) => variants).find((variant) => variant?.available);
  return (await act(() => addToCart(size?.id ?? '', undefined, quantity))).data;
}

test('a completed checkout is reported, and requests a review once', async () => {
  await openScreen('/cart');
  await presentCheckout('https://shop.test/checkout', { current: {} }, bag);
  emitCheckoutEvent('completed', order);
  emitCheckoutEvent('close', undefined);
  await waitFor(() => expect(getCalls('storeReview')).toEqual([['requestReview']]));
  expect(getCalls('analytics')).toContainEqual(expect.arrayContaining(['purchase']));
  await waitFor(async () => expect(await getStorageValue(AsyncStorageKeys.HideRateAppCheckout)).toBe('true'));
  await showRateApp('checkout');
  expect(getCalls('storeReview')).toHaveLength(1);
});

test('an order without details is reported with those of the paid bag', async () => {
  await openScreen('/cart');
  const paid = await fillBag(2);
  await presentCheckout('https://shop.test/checkout', { current: {} }, paid);
  emitCheckoutEvent('completed', { orderDetails: { id: '', cart: { token: '', lines: [], price: {} } } });
  const value = Number(paid?.total?.value);
  const item = { item_id: expect.stringContaining('Product/'), item_name: paid?.items[0]?.product?.title };
  await waitFor(() =>
    expect(getCalls('analytics')).toContainEqual([
      'purchase',
      expect.objectContaining({
        currency: 'USD',
        items: [{ ...item, price: value / 2, quantity: 2 }],
        transaction_id: expect.stringContaining('Cart/'),
        value,
      }),
    ]),
  );
});

test('a new order appears in the list even if the thank-you page was lost', async () => {
  const { services } = await openScreen('/account/orders', 'june');
  // The services' clients are created when their modules load.
  const { voskOrdersQuery } = await import('@/backend/loyalty/queries/orders');
  const getNewest = () => voskOrdersQuery().read()?.pages[0]?.edges?.[0]?.node?.id;
  await waitFor(() => expect(getNewest()).toBeDefined());
  const before = getNewest();
  const paid = await fillBag(1);
  const url = paid?.webviewCheckoutUrl ?? '';
  await presentCheckout(url, undefined, paid);
  await payForCart(services, url);
  // The back-end doesn't have the order yet.
  await services.intercept({ service: 'vosk', match: 'orders', status: 503, times: 1 });
  emitCheckoutEvent('close', undefined);
  await waitFor(() => expect(getNewest()).not.toBe(before));
});

test("a screen's own handlers replace the default ones", async () => {
  await openScreen('/drawings');
  const calls: string[] = [];
  const options = {
    onCheckoutClose: () => calls.push('close'),
    onCheckoutComplete: () => calls.push('completed'),
    onCheckoutError: ({ code }: CheckoutEvents['error']) => calls.push(code),
  };
  await presentCheckout('https://shop.test/checkout', { current: options });
  emitCheckoutEvent('completed', order);
  emitCheckoutEvent('error', { code: 'http_error', recoverable: true });
  emitCheckoutEvent('close', undefined);
  await waitFor(() => expect(calls.toSorted()).toEqual(['close', 'completed', 'http_error']));
  expect(getCalls('storeReview')).toEqual([]);
});

test('closing a checkout without a connection requests no review', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services, settle, store } = await openScreen('/cart');
  const openedBag = await fillBag(1);
  await presentCheckout('https://shop.test/checkout', undefined, openedBag);
  await services.intercept({ service: 'storefront', dropsRequest: true });
  emitCheckoutEvent('close', undefined);
  await waitFor(() => expect(store.getState().cart.data.error).toBeDefined());
  await settle();
  expect(getCalls('storeReview')).toEqual([]);
});

test.each([
  ['cart_expired', '', 'Your cart has expired. Please try again.'],
  ['http_error', 'Bad gateway', 'Unable to complete checkout. Please try again.'],
  ['unknown', 'The card was declined.', 'The card was declined.'],
  ['unknown', '', 'Unable to complete checkout. Please try again.'],
])('a checkout that fails with "%s" and "%s" shows "%s"', async (code, message, text) => {
  await openScreen('/cart');
  await presentCheckout('https://shop.test/checkout');
  emitCheckoutEvent('error', { code, message, recoverable: false });
  await screen.findByText(text);
});

test('a checkout from a link, or for an older bag, does not affect the current bag', async () => {
  const { store } = await openScreen('/cart');
  const current = await fillBag(1);
  for (const paidFor of [undefined, bag]) {
    await presentCheckout('https://shop.test/checkout', undefined, paidFor);
    emitCheckoutEvent('error', { code: 'cart_expired', message: '', recoverable: false });
    emitCheckoutEvent('completed', order);
    await waitFor(() => expect(store.getState().cart.data.loading).toBe(false));
  }
  await screen.findByText('Your cart has expired. Please try again.');
  expect(await readCartId()).toBe(current?.id);
  await presentCheckout('https://shop.test/checkout', undefined, current);
  emitCheckoutEvent('completed', order);
  await waitFor(async () => expect(await readCartId()).toBeUndefined());
});

test('a payment that is reported late removes the notice about a lost bag', async () => {
  const { services, store } = await openScreen('/cart');
  const paid = await fillBag(1);
  const url = paid?.webviewCheckoutUrl ?? '';
  await presentCheckout(url, undefined, paid);
  await payForCart(services, url);
  // The app resumes after a visit to the bank's app.
  await act(() => fetchCart());
  expect(store.getState().cart.notices).toMatchObject([{ reason: 'gone' }]);
  emitCheckoutEvent('completed', order);
  await waitFor(() => expect(store.getState().cart.notices).toEqual([]));
});

test('a bag that was paid for through a link is reported as one purchase, without a notice', async () => {
  const { services, store } = await openScreen('/cart');
  for (const isFetchedBefore of [true, false]) {
    recordedCalls.splice(0);
    const url = (await fillBag(1))?.webviewCheckoutUrl ?? '';
    await presentCheckout(url);
    await payForCart(services, url);
    // The app may also have resumed after a visit to the bank's app.
    if (isFetchedBefore) await act(() => fetchCart());
    emitCheckoutEvent('completed', { orderDetails: { ...order.orderDetails, id: String(isFetchedBefore) } });
    emitCheckoutEvent('close', undefined);
    await waitFor(() =>
      expect(getCalls('analytics').filter(([name]) => name === 'purchase')).toHaveLength(1),
    );
    await waitFor(() => {
      const { data, notices } = store.getState().cart;
      expect([...(data.value?.items ?? []), ...notices]).toEqual([]);
    });
  }
});

test('an expired bag does not count as paid for through a link', async () => {
  const { services, settle, store } = await openScreen('/cart');
  const expired = await fillBag(1);
  await services.setValue('expiredCarts', [expired?.id]);
  await presentCheckout('https://shop.test/cart/c/other');
  emitCheckoutEvent('completed', order);
  emitCheckoutEvent('close', undefined);
  await screen.findByText('See which');
  await settle(500);
  expect(store.getState().cart.notices).toMatchObject([{ reason: 'gone', bag: { id: expired?.id } }]);
  expect(getCalls('analytics').filter(([name]) => name === 'purchase')).toEqual([]);
});

test('the checkout of a previous bag that was paid for is not reported again', async () => {
  const { services, store } = await openScreen('/cart');
  const url = (await fillBag(1))?.webviewCheckoutUrl ?? '';
  await payForCart(services, url);
  await act(() => fetchCart());
  await press('See which');
  await waitFor(() => expect(getCalls('checkoutSheet')).toEqual([['presentCheckout', url]]));
  emitCheckoutEvent('error', { code: 'cart_completed', message: '', recoverable: false });
  await screen.findByText('Order Paid');
  expect(JSON.stringify(getCalls('marketing'))).not.toContain('Started Checkout');
  await waitFor(() => expect(store.getState().cart.notices).toEqual([]));
});

test('closing an unpaid payment link without a bag requests no review', async () => {
  const { settle, store } = await openScreen('/cart');
  await presentCheckout('https://shop.test/checkout');
  emitCheckoutEvent('close', undefined);
  await waitFor(() => expect(store.getState().cart.data.value).toEqual({ items: [] }));
  await settle();
  expect(getCalls('storeReview')).toEqual([]);
});

test.each([
  ['checkout', AsyncStorageKeys.HideRateAppDrawing, 0],
  ['drawing', AsyncStorageKeys.HideRateAppCheckout, 1],
] as const)('after a %s, with "%s" stored, %d reviews are requested', async (kind, key, times) => {
  await setStorageValue(key, 'true');
  // The second call may come while the first prompt is open.
  await Promise.all([showRateApp(kind), showRateApp(kind)]);
  expect(getCalls('storeReview')).toHaveLength(times);
});
