import { emitCheckoutEvent } from '@platform/vendors/checkoutEvents';
import type { CheckoutEvents } from '@platform/vendors/checkoutSheet.types';
import { recordedCalls } from '@platform/vendors/recordedCalls';
import type { TestServices } from '@services/testing/connectServices';
import { payForCart } from '@services/testing/payForCart';
import { act, screen, waitFor } from '@testing-library/react-native';
import { openScreen, pressButton } from '@tests/harness/openScreen';
import { queryClient } from '@/core/query/queryClient';
import { refetchStaleData } from '@/core/query/resume';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue, setStorageValue } from '@/core/storage/storage';
import { logout } from '@/customer/signOut/logout';
import { openDeepLink, pressBack } from '@/navigation/testing/browserWindow';

const DRAWING = '/drawingsLaunched/402';

const order = {} as CheckoutEvents['completed'];

/** Opens the checkout of an entry, as Theo. */
async function openCheckout() {
  recordedCalls.length = 0;
  // Otherwise the guide to drawings may cover the page when the checkout closes.
  await setStorageValue(AsyncStorageKeys.DrawingFTUE, 'accepted');
  const app = await openScreen(DRAWING, 'theo');
  await pressButton('9');
  await pressButton('Enter Drawing');
  const checkoutUrl = await waitFor(() => {
    const [checkout] = recordedCalls.filter(({ module }) => module === 'checkoutSheet');
    expect(checkout).toBeDefined();
    return String(checkout?.args[0]);
  });
  return { ...app, checkoutUrl };
}

/** Makes the back-end return that the drawing has just ended. */
const endDrawing = (services: TestServices) => services.setValue('drawingsEnd', new Date().toISOString());

/**
 * Sets the stored end of the drawing to the past, as it was when the checkout opened. The drawing has since been
 * extended.
 */
async function expireStoredEnd() {
  const key = `${AsyncStorageKeys.EnteredDrawings}-US`;
  const [record] = JSON.parse((await getStorageValue(key)) ?? '');
  await setStorageValue(key, JSON.stringify([{ ...record, expiresAt: new Date().toISOString() }]));
}

test('recognizes a payment that neither the checkout nor the back-end has reported', async () => {
  const { checkoutUrl, services } = await openCheckout();
  await services.setValue('areEntriesLate', true);
  await payForCart(services, checkoutUrl);
  emitCheckoutEvent('close', undefined);
  await screen.findByText('Entry Received');
});

test.each([
  ['the drawing', DRAWING, 'Entered', false],
  ['a drawing that was extended', DRAWING, 'Entered', true],
  ['the list of drawings', '/drawings', 'Entered', false],
  ['"My Drawings"', '/drawings?initialStep=my-drawings', 'Drawings Entered', false],
])('an unreported payment counts after a restart, in %s', async (_screen, path, text, isExtended) => {
  const { checkoutUrl, services } = await openCheckout();
  await services.setValue('areEntriesLate', true);
  if (isExtended) await expireStoredEnd();
  await payForCart(services, checkoutUrl);
  screen.unmount();
  queryClient.clear();
  await openScreen(path);
  await screen.findByText(text);
});

test('shows an error if the drawings store does not report whether the entry was paid for', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { checkoutUrl, services } = await openCheckout();
  await services.setValue('areEntriesLate', true);
  // The app may check for the payment at any time.
  await services.intercept({ service: 'storefront', match: 'query cart', status: 500 });
  await payForCart(services, checkoutUrl);
  emitCheckoutEvent('close', undefined);
  await screen.findByText('An error has occurred. Please try again later.');
});

/** Enters the drawing on another device. */
async function enterOnAnotherDevice(services: TestServices) {
  const { createDrawingCart } = await import('@/commerce/storefront/drawingsStore');
  const { drawingQuery } = await import('@/backend/drawings/queries');
  const size = drawingQuery('402').read()?.product.variants.nodes[0]?.id ?? '';
  const response = await createDrawingCart('theo@corla.test', size, 'Halden Runner Last Light');
  await payForCart(services, response?.cartCreate?.cart?.checkoutUrl ?? '');
}

test.each([
  ['is over', endDrawing, 'This drawing has ended.'],
  ['was entered on another device', enterOnAnotherDevice, 'You have already entered this drawing.'],
])('a checkout that was left open closes if its drawing %s', async (_what, change, reason) => {
  const { services } = await openCheckout();
  await change(services);
  await act(async () => refetchStaleData());
  await screen.findByText(reason);
  expect(recordedCalls.filter(({ call }) => call === 'dismissCheckout')).toHaveLength(1);
  expect(screen.queryByText('Entry Received')).toBeNull();
});

test('a checkout of the previous member is not closed when the next one returns to the app', async () => {
  const { services, settle } = await openCheckout();
  await logout();
  screen.unmount();
  await openScreen(DRAWING, 'june');
  await endDrawing(services);
  await act(async () => refetchStaleData());
  await settle(1000);
  expect(recordedCalls.filter(({ call }) => call === 'dismissCheckout')).toEqual([]);
});

test.each([
  ['a product', 'corla://shop/PDP/wadden-runner-pine', 'DrawingsPDP'],
  ['the sign-in callback', 'corla://callback?code=one-time&state=sealed', 'ModalHost'],
  ['a payment', 'corla://app/checkout?checkoutUrl=', 'ModalHost'],
])(
  'a paid entry counts if a link to %s closes the confirmation, and the linked screen stays open',
  async (...row) => {
    const [, link, name] = row;
    jest.spyOn(console, 'error').mockImplementation();
    const { checkoutUrl, getRoute, services, settle } = await openCheckout();
    await payForCart(services, checkoutUrl);
    emitCheckoutEvent('completed', order);
    const query = link.endsWith('=') ? encodeURIComponent(checkoutUrl) : '';
    await openDeepLink(link + query);
    await waitFor(() => expect(getRoute()?.name).toBe(name));
    await settle(2500);
    expect(getRoute()?.name).toBe(name);
    const calls = recordedCalls.filter(({ module }) => module === 'checkoutSheet').map(({ call }) => call);
    expect(calls).toEqual(['presentCheckout', 'dismissCheckout', ...(query ? ['presentCheckout'] : [])]);
    await act(pressBack);
    await screen.findByText(name === 'ModalHost' ? 'Drawings Entered' : 'Entered');
  },
);

type Action = (services: TestServices, url: string) => unknown;

test.each<[string, Action, Action]>([
  ['was just paid for', payForCart, () => {}],
  ['has led to a bank’s app', () => emitCheckoutEvent('link', 'bank://pay'), payForCart],
])('a checkout that %s stays open', async (_what, pay, payLater) => {
  const { checkoutUrl, services, settle } = await openCheckout();
  await pay(services, checkoutUrl);
  await endDrawing(services);
  await act(async () => refetchStaleData());
  await settle(1000);
  await payLater(services, checkoutUrl);
  emitCheckoutEvent('completed', order);
  emitCheckoutEvent('close', undefined);
  await screen.findByText('Entry Received');
});

test.each<[string, Action, string]>([
  ['is rejected if the drawing has ended', endDrawing, 'This drawing has ended.'],
  [
    'counts if the back-end lists it',
    (services, url) => payForCart(services, url).then(() => endDrawing(services)),
    'Entry Received',
  ],
  ['counts if the drawing was extended', () => {}, 'Entry Received'],
])('a payment after the stored end of the drawing %s', async (_what, change, text) => {
  const { checkoutUrl, services, settle } = await openCheckout();
  await change(services, checkoutUrl);
  // A response from before the change would restore the previous end.
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  await settle();
  await expireStoredEnd();
  emitCheckoutEvent('completed', order);
  emitCheckoutEvent('close', undefined);
  await screen.findByText(text);
});

test('keeps showing an entry that the back-end lists, even if the drawing itself fails to load', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { checkoutUrl, services, settle } = await openCheckout();
  await services.setValue('areEntriesLate', true);
  emitCheckoutEvent('completed', order);
  emitCheckoutEvent('close', undefined);
  await screen.findByText('Entry Received');
  screen.unmount();
  await openScreen(DRAWING);
  await screen.findByText('Entered');
  await services.setValue('areEntriesLate', false);
  await payForCart(services, checkoutUrl);
  await services.intercept({ service: 'vosk', match: 'query drawing(', status: 500 });
  const { drawingsQuery } = await import('@/backend/drawings/queries');
  await drawingsQuery({ drawingType: 'live' }).invalidate();
  await drawingsQuery({ drawingType: 'live' }).fetch();
  await settle(500);
  screen.getByText('Entered');
});
