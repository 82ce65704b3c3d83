import { emitCheckoutEvent } from '@platform/vendors/checkoutEvents';
import type { CheckoutEvents } from '@platform/vendors/checkoutSheet.types';
import { recordedCalls } from '@platform/vendors/recordedCalls';
import type { ServiceControls } from '@services/testing/connectServices';
import { payForCart } from '@services/testing/payForCart';
import { storeRows } from '@services/vosk/data/stores.data';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { decryptCode } from '@tests/harness/decryptCode';
import { openScreen, pressButton } from '@tests/harness/openScreen';
import { requestVosk } from '@/backend/client/requestVosk';
import * as documents from '@/backend/drawings/drawings.documents';
import { fetchVoskCustomer } from '@/backend/loyalty/customer/customer';
import { ONE_DAY_IN_MS, ONE_MINUTE_IN_MS } from '@/core/constants';
import { queryClient } from '@/core/query/queryClient';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { setStorageValue } from '@/core/storage/storage';
import { logout } from '@/customer/signOut/logout';
import { presentCheckout } from '@/navigation/checkout/presentCheckout';
import { openDeepLink } from '@/navigation/testing/browserWindow';
import type { Drawing } from '@/records/loyalty/records.generated';
import { QRCode } from '@/screens/id/code/QRCode';

const IN_STORE = '/drawingsLaunched/403';

const order = {} as CheckoutEvents['completed'];

const getCheckouts = () => recordedCalls.filter(({ call }) => call === 'presentCheckout');

// Only the latest calls are recorded, so calls of earlier tests would be dropped while a test counts.
beforeEach(() => {
  recordedCalls.length = 0;
});

/** Presses the button, and waits for the checkout that it opens. */
async function goToCheckout() {
  const { length } = getCheckouts();
  await pressButton('Enter Drawing');
  await waitFor(() => expect(getCheckouts()).toHaveLength(length + 1));
}

/** Moves the shopper to the first store, and sets the location permission. */
function visitStore(state: PermissionState): void {
  const { latitude, longitude } = storeRows[0].address;
  Object.assign(navigator, {
    geolocation: {
      getCurrentPosition: (callback: (at: object) => void) => callback({ coords: { latitude, longitude } }),
    },
    permissions: { query: async () => ({ state }) },
  });
}

/** Selects a store as soon as possible: the device reports the location permission late. */
const selectStore = async (name: string) =>
  fireEvent.press(await screen.findByRole('radio', { disabled: false, name }));

test('offers a retry if the drawing fails to load', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services } = await openScreen('/shop', 'theo');
  await services.intercept({ service: 'vosk', match: 'query drawing(', status: 500, times: 1 });
  screen.unmount();
  await openScreen('/drawingsLaunched/402');
  await pressButton('Retry');
  await screen.findByText('Halden Runner Last Light');
});

test("the member's record loads in parallel with a drawing, which can be entered as soon as it has loaded", async () => {
  const { services } = await openScreen('/shop', 'theo');
  screen.unmount();
  queryClient.clear();
  await services.intercept({ service: 'vosk', match: 'query drawing(', hang: true });
  const { length } = await services.getReceivedRequests();
  await openScreen('/drawingsLaunched/402');
  await waitFor(async () =>
    expect(
      (await services.getReceivedRequests()).slice(length).map(({ body }) => body.match(/query (\w+)/)?.[1]),
    ).toContain('currentCustomer'),
  );
});

test('a guest is asked to sign in, and an unknown drawing offers a link to the shop', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services } = await openScreen('/drawingsLaunched/402');
  await screen.findByText('Sign In to Enter Drawings');
  screen.unmount();
  await services.intercept({
    service: 'vosk',
    match: 'query drawing(',
    status: 200,
    body: { data: { drawing: null } },
  });
  await openScreen('/drawingsLaunched/999', 'theo');
  await pressButton('Continue Shopping');
});

test('shows an error if an entry fails, and allows another attempt', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services } = await openScreen('/drawingsLaunched/401', 'theo');
  await services.intercept({ service: 'storefront', match: 'cartCreate', status: 500, times: 4 });
  await pressButton('9');
  await pressButton('Enter Drawing');
  await screen.findByText('An error has occurred. Please try again later.');
  await screen.findByRole('button', { disabled: false, name: 'Enter Drawing' });
});

test('each size has its own price', async () => {
  const { services } = await openScreen('/shop', 'theo');
  await services.setValue('prices', { 'halden-runner-first-light-apricot/13': 270 });
  openDeepLink('corla://drawingsLaunched/401');
  await screen.findByText('$180.00–$270.00');
  await pressButton('13');
  await screen.findByText('$270.00');
  await pressButton('9');
  await screen.findByText('$180.00');
});

test('requires the location permission and a shopper near the store for an in-store entry', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  visitStore('denied');
  const app = await openScreen(IN_STORE, 'theo');
  await pressButton('9');
  await screen.findByRole('button', { disabled: true, name: 'Select a Store' });
  await pressButton('View Settings');
  await waitFor(() => expect(app.getRoute()?.name).toBe('AppSettings'));
  screen.unmount();

  visitStore('granted');
  await openScreen(IN_STORE);
  await pressButton('9');
  await selectStore('Canal Yard');
  await pressButton('Enter Drawing');
  await screen.findByText(/^This entry is made in the chosen store/);
  await selectStore('Harbor Street');
  await pressButton('Enter Drawing');
  await screen.findByText('Entry Received');
});

test.each([
  ['online', '/drawingsLaunched/401', 'mutation cartCreate', undefined],
  ['in a store', IN_STORE, 'drawingEntryInStoreCreate', 'Canal Yard'],
])('locks the selections during an entry %s', async (_case, path, match, store) => {
  jest.spyOn(console, 'error').mockImplementation();
  visitStore('granted');
  const { services } = await openScreen(path, 'theo');
  await pressButton('9');
  if (store) await selectStore(store);
  const releaseResponse = await services.hold({
    service: store ? 'vosk' : 'storefront',
    match,
    status: 400,
    body: {},
  });
  await pressButton('Enter Drawing');
  fireEvent.press(await screen.findByRole('button', { disabled: true, name: '10' }));
  expect(screen.getByRole('button', { name: '9' })).toBeSelected();
  if (store) {
    fireEvent.press(screen.getByRole('radio', { name: 'Harbor Street' }));
    expect(screen.getByRole('radio', { name: store })).toBeChecked();
  }
  await releaseResponse();
  await pressButton('10');
  expect(screen.getByRole('button', { name: '10' })).toBeSelected();
});

test('opens no second checkout for a member who has entered on another device', async () => {
  const { services } = await openScreen('/drawingsLaunched/402', 'theo');
  await pressButton('9');
  const { createDrawingCart } = await import('@/commerce/storefront/drawingsStore');
  const { drawingQuery } = await import('@/backend/drawings/queries');
  const [size] = drawingQuery('402').read()?.product.variants.nodes ?? [];
  const response = await createDrawingCart('theo@corla.test', size?.id ?? '', 'Halden Runner');
  await payForCart(services, response?.cartCreate?.cart?.checkoutUrl ?? '');
  await pressButton('Enter Drawing');
  await screen.findByRole('button', { busy: false, disabled: true, name: 'Entered' });
  expect(getCheckouts()).toEqual([]);
});

test('shows an entry from another tab that the back-end does not list yet', async () => {
  await openScreen('/drawingsLaunched/402', 'theo');
  await pressButton('9');
  await screen.findByRole('button', { disabled: false, name: 'Enter Drawing' });
  const entry = {
    voskCustomerId: (await fetchVoskCustomer())?.id,
    drawingId: '402',
    sizeName: '',
    expiresAt: new Date(Date.now() + ONE_DAY_IN_MS).toISOString(),
  };
  await setStorageValue(`${AsyncStorageKeys.EnteredDrawings}-US`, JSON.stringify([entry]));
  await pressButton('Enter Drawing');
  await screen.findByRole('button', { busy: false, disabled: true, name: 'Entered' });
  expect(getCheckouts()).toEqual([]);
});

test('opens no checkout after the shopper has left the drawing', async () => {
  const { settle } = await openScreen('/drawingsLaunched/401', 'theo');
  const { length } = getCheckouts();
  await pressButton('9');
  await pressButton('Enter Drawing');
  fireEvent.press(screen.getByText('SHOP'));
  await settle(2000);
  expect(getCheckouts()).toHaveLength(length);
});

test('does not navigate if the shopper leaves during an entry, and shows the entry later', async () => {
  visitStore('granted');
  const { getRoute, services, settle } = await openScreen(IN_STORE, 'sam');
  const releaseResponse = await services.hold({
    service: 'vosk',
    match: 'drawingEntryInStoreCreate',
    times: 1,
  });
  await pressButton('9');
  await selectStore('Harbor Street');
  await pressButton('Enter Drawing');
  await waitFor(async () =>
    expect((await services.getReceivedRequests()).map(({ body }) => body)).toContainEqual(
      expect.stringContaining('drawingEntryInStoreCreate'),
    ),
  );
  fireEvent.press(screen.getByText('SHOP'));
  await waitFor(() => expect(getRoute()?.name).toBe('ShopHome'));
  await releaseResponse();
  await settle(1000);
  expect(getRoute()?.name).toBe('ShopHome');
  fireEvent.press(screen.getByText('DRAWINGS'));
  await screen.findByRole('button', { disabled: true, name: 'Entered' });
});

test('an expired cart is replaced, and a payment after an error makes an entry for that member only', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services } = await openScreen('/drawingsLaunched/402', 'theo');
  await pressButton('9');
  await goToCheckout();
  emitCheckoutEvent('error', { code: 'cart_expired', recoverable: false });
  await screen.findByText('Your cart has expired. Please try again.');
  await goToCheckout();
  const carts = (await services.getReceivedRequests()).filter(({ body }) =>
    body.includes('mutation cartCreate'),
  );
  expect(carts).toHaveLength(2);

  emitCheckoutEvent('error', { code: 'http_error', recoverable: true });
  emitCheckoutEvent('completed', order);
  emitCheckoutEvent('close', undefined);
  await screen.findByText('Entry Received');
  screen.unmount();
  // The back-end doesn't have the entry yet, which is only stored on this device.
  await openScreen('/drawingsLaunched/402');
  await screen.findByRole('button', { disabled: true, name: 'Entered' });
  screen.unmount();
  await logout();
  await openScreen('/drawingsLaunched/402', 'june');
  await pressButton('Select a Size');
});

test('the entry button stops loading when another checkout replaces that of the entry', async () => {
  await openScreen('/drawingsLaunched/401', 'theo');
  await pressButton('9');
  await goToCheckout();
  await presentCheckout('https://shop.test/checkout');
  await screen.findByRole('button', { disabled: false, name: 'Enter Drawing' });
});

test('shows a message instead of the checkout if the size is sold out', async () => {
  await openScreen('/drawingsLaunched/405', 'theo');
  const { length } = getCheckouts();
  await pressButton('7.5');
  await pressButton('Enter Drawing');
  await screen.findByText('This selection is now sold out');
  expect(getCheckouts()).toHaveLength(length);
  await pressButton('9');
  await goToCheckout();
});

test('a price increase is announced before the checkout opens, and so is a limit set by the shop', async () => {
  const handle = 'halden-runner-first-light-apricot';
  const { services } = await openScreen('/drawingsLaunched/401', 'theo');
  const { length } = getCheckouts();
  await pressButton('9');
  await services.setValue('prices', { [handle]: 270 });
  await pressButton('Enter Drawing');
  await screen.findByText(/costs more now/);
  await screen.findByText('$270.00');
  const message = 'Only one entry per household.';
  await services.setValue('limits', { [handle]: { code: 'VALIDATION_CUSTOM', message, most: 0 } });
  await screen.findByRole('button', { disabled: false, name: 'Enter Drawing' });
  await pressButton('Enter Drawing');
  await screen.findByText(message);
  expect(getCheckouts()).toHaveLength(length);
  await services.setValue('limits', {});
  await screen.findByRole('button', { disabled: false, name: 'Enter Drawing' });
  await goToCheckout();
});

test('creates no entry after the end of a drawing, and closes the page', async () => {
  const { getRoute, services } = await openScreen('/drawingsLaunched/401', 'theo');
  await pressButton('9');
  const button = await screen.findByRole('button', { disabled: false, name: 'Enter Drawing' });
  // As on a phone that was asleep, so that the page didn't update. The member's session is still valid.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 4 * ONE_DAY_IN_MS);
  fireEvent.press(button);
  await waitFor(() => expect(getRoute()?.name).toBe('DrawingsHome'));
  clock.mockRestore();
  await screen.findByText('This drawing has ended.');
  expect(
    (await services.getReceivedRequests()).filter(({ body }) => body.includes('mutation cartCreate')),
  ).toEqual([]);
});

/** Makes the back-end return a changed drawing from now on. */
async function changeDrawing(
  services: ServiceControls,
  id: string,
  getChanges: (drawing: Drawing) => Partial<Drawing>,
) {
  const { drawing: current } = await requestVosk(documents.drawingQuery, { id });
  const drawing = current && { ...current, ...getChanges(current) };
  await services.intercept({
    service: 'vosk',
    match: 'query drawing(',
    status: 200,
    body: { data: { drawing } },
  });
}

test.each<[string, (drawing: Drawing) => Partial<Drawing>, string, string]>([
  ['was closed', () => ({ endAt: '2026-01-01T00:00:00Z' }), 'This drawing has ended.', 'Enter'],
  [
    'moved into the stores',
    () => ({ availabilityType: 'IN_STORE' }),
    'This drawing has changed. Please choose again.',
    'Select a Store',
  ],
  [
    'lost the selected size',
    ({ product }) => ({
      product: product && {
        ...product,
        variants: { nodes: product.variants?.nodes?.filter(({ title }) => title !== '9') ?? [] },
      },
    }),
    'This drawing has changed. Please choose again.',
    'Select a Size',
  ],
  [
    'has only another size left',
    ({ product }) => ({
      product: product && { ...product, variants: { nodes: product.variants?.nodes?.slice(-1) ?? [] } },
    }),
    'This drawing has changed. Please choose again.',
    'Select a Size',
  ],
])('no checkout opens for a drawing that %s while its page was open', async (_, getChanges, reason, next) => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services } = await openScreen('/drawingsLaunched/402', 'june');
  await pressButton('9');
  await screen.findByRole('button', { disabled: false, name: 'Enter Drawing' });
  await changeDrawing(services, '402', getChanges);
  const { length } = getCheckouts();
  await pressButton('Enter Drawing');
  await screen.findByText(reason);
  // The guide to drawings may already cover the list of drawings.
  await screen.findAllByText(next, { includeHiddenElements: true });
  expect(getCheckouts()).toHaveLength(length);
});

test.each<[string, (drawing: Drawing) => object, string]>([
  [
    'has no sizes',
    ({ product }) => ({ product: { ...product, variants: { nodes: [] } } }),
    'No sizes are available for this drawing.',
  ],
  [
    'is entered in a new way',
    () => ({ availabilityType: 'BY_POST' }),
    "This drawing can't be entered in this version of the app.",
  ],
])('shows why a drawing that %s can’t be entered', async (_, getChanges, reason) => {
  const { services } = await openScreen('/shop', 'theo');
  await changeDrawing(services, '402', getChanges);
  openDeepLink('corla://drawingsLaunched/402');
  await screen.findByText(reason);
  expect(screen.queryByRole('button', { name: /Select a Size|Enter Drawing|^9$/ })).toBeNull();
});

test('shows the start of an upcoming drawing, and no button', async () => {
  await openScreen('/drawingsLaunched/406', 'theo');
  await screen.findByText('Drawing Begins');
  expect(screen.queryByRole('button', { name: 'Select a Size' })).toBeNull();
});

test('a member who returns to a drawing that they have won finds the code and the directions to the store', async () => {
  const { services } = await openScreen('/drawingsLaunched/409', 'theo');
  await screen.findByRole('button', { disabled: true, name: 'Entered' });
  fireEvent.press(screen.getByText('SHOP'));
  await services.setValue('drawingOutcomes', { 409: 'WON' });
  const getTime = Date.now;
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => getTime() + 2 * ONE_MINUTE_IN_MS);
  fireEvent.press(screen.getByText('DRAWINGS'));
  await screen.findByRole('button', { disabled: true, name: 'You Won' });
  clock.mockRestore();
  await screen.findByLabelText(/Present this code/);
  expect(decryptCode(screen.UNSAFE_getByType(QRCode).props.value)).toMatch(/&drawingEntryId=\d+&sku=[\w-]+$/);
  await screen.findByText(/Pick up your item at Harbor Street/);
});

test('omits the code from the instructions for a winner without one', async () => {
  const { services } = await openScreen('/shop', 'june');
  await changeDrawing(services, '409', ({ drawingEntry: entry }) => ({
    drawingEntry: entry?.variant ? { ...entry, store: null, variant: { ...entry.variant, sku: null } } : null,
  }));
  openDeepLink('corla://drawingsLaunched/409');
  await screen.findByText(/Bring a photo ID/);
  expect(screen.queryByText(/code/i)).toBeNull();
});

test('shows the pickup code offline, even long after it was last shown', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services } = await openScreen('/drawingsLaunched/409', 'june');
  await screen.findByLabelText(/Present this code/);
  await services.intercept({ service: 'vosk', dropsRequest: true });
  jest.useFakeTimers();
  screen.unmount();
  jest.advanceTimersByTime(10 * ONE_MINUTE_IN_MS);
  jest.useRealTimers();
  await openScreen('/drawingsLaunched/409');
  await screen.findByLabelText(/Present this code/);
});

test.each(['401', '409'])('shows "One Size" for the entry in drawing %s', async (id) => {
  const { services } = await openScreen('/shop', 'june');
  await changeDrawing(services, id, ({ drawingEntry: entry }) => ({
    drawingEntry: entry?.variant ? { ...entry, variant: { ...entry.variant, title: 'Default Title' } } : null,
  }));
  openDeepLink(`corla://drawingsLaunched/${id}`);
  await screen.findByText('One Size');
});

test('allows entries to an extended drawing whose page was open at the original end', async () => {
  await openScreen('/drawingsLaunched/402', 'theo');
  await screen.findByRole('button', { name: 'Select a Size' });
  const { drawingQuery } = await import('@/backend/drawings/queries');
  const drawing = drawingQuery('402').read();
  jest.spyOn(Math, 'random').mockReturnValue(0);
  if (drawing) drawingQuery('402').write({ ...drawing, endAt: new Date(Date.now() + 100).toISOString() });
  await waitFor(() => expect(drawingQuery('402').read()?.endAt).toBe(drawing?.endAt));
  await screen.findByRole('button', { disabled: false, name: 'Select a Size' });
});
