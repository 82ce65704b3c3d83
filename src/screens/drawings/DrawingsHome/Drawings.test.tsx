import { payForCart } from '@services/testing/payForCart';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen, press } from '@tests/harness/openScreen';
import { addEnteredDrawing } from '@/backend/drawings/enteredDrawings';
import { fetchVoskCustomer } from '@/backend/loyalty/customer/customer';
import { openDeepLink } from '@/navigation/testing/browserWindow';

test('shows the guide first, and then a live drawing can be opened and entered', async () => {
  const { getRoute } = await openScreen('/drawings', 'june');
  await press('View Drawings');
  await waitFor(() => expect(screen.queryByText('View Drawings')).toBeNull());
  expect(await screen.findAllByText('Entered')).toHaveLength(1);
  const [enter] = await screen.findAllByRole('button', { disabled: false, name: 'Enter' });
  fireEvent.press(enter ?? screen.root);
  await waitFor(() => expect(getRoute()).toMatchObject({ name: 'DrawingsDrawingLaunched' }));
});

test('allows entries to an extended drawing from a list that was already open', async () => {
  const { services } = await openScreen('/drawings', 'june');
  const { drawingsQuery } = await import('@/backend/drawings/queries');
  const findOpen = () => screen.queryAllByRole('button', { disabled: false, name: 'Enter' });
  await press('View Drawings');
  await waitFor(() => expect(findOpen()).not.toEqual([]));
  await services.setValue('drawingsEnd', new Date(Date.now() + 2000).toISOString());
  await drawingsQuery({ drawingType: 'live' }).invalidate();
  await services.setValue('drawingsEnd', null);
  // The list is refetched within a second instead of half a minute.
  const { random } = Math;
  const randomMock = jest.spyOn(Math, 'random').mockImplementation(() => random() / 30);
  await waitFor(() => expect(findOpen()).toHaveLength(0), { timeout: 5000 });
  await waitFor(() => expect(findOpen().length).toBeGreaterThan(0), { timeout: 5000 });
  randomMock.mockRestore();
});

test('notifies a winner once of each win, and lists it among the entries', async () => {
  const { getRoute, services } = await openScreen('/drawings?initialStep=my-drawings', 'june');
  await press('View Drawings');
  await press('My Drawings');
  await screen.findByText('You Won!');
  await press('Shop Corla');
  await waitFor(() => expect(getRoute()?.name).toBe('ShopHome'));
  fireEvent.press(screen.getByText('DRAWINGS'));
  await screen.findByText('Drawings Won');
  expect(screen.queryByText('You Won!')).toBeNull();
  // June entered this drawing before the one whose win she has already seen.
  await services.setValue('drawingOutcomes', { 410: 'WON' });
  await press('Live');
  await press('My Drawings');
  await screen.findByText('You Won!');
});

test('of two wins, the second is announced when the member returns to the list', async () => {
  const { getRoute, services } = await openScreen('/shop', 'june');
  await services.setValue('drawingOutcomes', { 410: 'WON' });
  openDeepLink('corla://app/drawings?initialStep=my-drawings');
  await press('View Drawings');
  await press('My Drawings');
  const names = new Set<unknown>();
  for (const _ of ['one', 'other']) {
    await screen.findByText('You Won!');
    names.add(screen.getByText(/^Congratulations/).props.children[1].props.children);
    await press('Shop Corla');
    await waitFor(() => expect(getRoute()?.name).toBe('ShopHome'));
    fireEvent.press(screen.getByText('DRAWINGS'));
  }
  expect(names.size).toBe(2);
});

test('a win that cannot be loaded does not block the next one', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services } = await openScreen('/shop', 'june');
  await services.setValue('drawingOutcomes', { 410: 'WON' });
  await services.intercept({ service: 'vosk', match: '"id":"409"', status: 500 });
  openDeepLink('corla://app/drawings?initialStep=my-drawings');
  await press('View Drawings');
  await press('My Drawings');
  await screen.findByText('You Won!');
});

test('the win of an online entry is shipped and charged, and not picked up', async () => {
  const { services } = await openScreen('/shop', 'theo');
  const { drawingQuery } = await import('@/backend/drawings/queries');
  const { createDrawingCart } = await import('@/commerce/storefront/drawingsStore');
  const drawing = await drawingQuery('413').fetch();
  const size = drawing?.product.variants.nodes[0]?.id ?? '';
  const response = await createDrawingCart('theo@corla.test', size, 'Caravel Tote Nº 1');
  await payForCart(services, response?.cartCreate?.cart?.checkoutUrl ?? '');
  await services.setValue('drawingOutcomes', { 413: 'WON' });
  openDeepLink('corla://app/drawings?initialStep=my-drawings');
  await press('View Drawings');
  await press('My Drawings');
  await screen.findByText(/We will ship it/);
  screen.getByText(/^Your win is saved under My Drawings. Your payment method will be charged \$[1-9]/);
  expect(screen.queryByText('Get Directions')).toBeNull();

  const won = drawingQuery('413').read();
  const { drawingEntry: entry } = won ?? {};
  const variant = entry?.variant && { ...entry.variant, price: null };
  if (won && entry) drawingQuery('413').write({ ...won, drawingEntry: { ...entry, variant } });
  await screen.findByText('Your win is saved under My Drawings.');
});

test.each([
  ['a notification opens the list', () => openDeepLink('corla://app/drawings?initialStep=my-drawings')],
  ['the list is opened again', () => press('Live').then(() => press('My Drawings'))],
])('a new win is announced when %s', async (_when, returnToList) => {
  const { services } = await openScreen('/drawings?initialStep=my-drawings', 'theo');
  await press('View Drawings');
  await press('My Drawings');
  await screen.findByText('Drawings Lost');
  await services.setValue('drawingOutcomes', { 409: 'WON' });
  await returnToList();
  await screen.findByText('You Won!');
});

const manyEntries = (drawing: number, status: string) => Array(26).fill([drawing, status]);

test.each([
  ['a win that can still be claimed is announced', 'You Won!', manyEntries(10, 'LOST')],
  ['a win is announced even if their drawings ended first', 'You Won!', Array(110).fill([11, 'LOST'])],
  ['a collected win is listed', 'Drawings Collected', manyEntries(12, 'LOST')],
  [
    'a collected win is listed below a current entry',
    'Drawings Collected',
    [...manyEntries(12, 'LOST'), [1, 'REGISTERED']],
  ],
])('with many later entries, %s', async (_what, text, laterEntries) => {
  await openScreen('/shop', 'june', { laterEntries });
  openDeepLink('corla://app/drawings?initialStep=my-drawings');
  await press('View Drawings');
  await press('My Drawings');
  await screen.findByText(text);
});

test('shows an entry as soon as the back-end lists it', async () => {
  const { services } = await openScreen('/drawings?initialStep=my-drawings', 'theo');
  await press('View Drawings');
  await press('My Drawings');
  await screen.findByText('Drawings Lost');
  const { drawingQuery } = await import('@/backend/drawings/queries');
  const { createDrawingCart } = await import('@/commerce/storefront/drawingsStore');
  const size = (await drawingQuery('413').fetch())?.product.variants.nodes[0]?.id ?? '';
  const response = await createDrawingCart('theo@corla.test', size, 'Caravel Tote Nº 1');
  await addEnteredDrawing((await fetchVoskCustomer())?.id ?? '', '413');
  await payForCart(services, response?.cartCreate?.cart?.checkoutUrl ?? '');
  await press('Live');
  await press('My Drawings');
  await screen.findByText('Drawings Entered');
});

test.each(['/drawings', '/drawingsLaunched/402'])(
  'at %s, a member whose record is missing is not treated as a guest',
  async (path) => {
    jest.spyOn(console, 'error').mockImplementation();
    const { services } = await openScreen('/shop');
    screen.unmount();
    await services.intercept({ service: 'customerAccount', status: 500 });
    await openScreen(path, 'theo');
    await screen.findByText('Retry');
    expect(screen.queryByText('Sign In to Enter Drawings')).toBeNull();
  },
);

test('a guest is asked to sign in', async () => {
  await openScreen('/drawings');
  await screen.findByText('Sign In to Enter Drawings');
});

test('a link to "My Drawings" opens that list, even the second time', async () => {
  await openScreen('/drawings?initialStep=live', 'june');
  await press('View Drawings');
  for (const _ of ['once', 'again']) {
    openDeepLink('corla://app/drawings?initialStep=my-drawings');
    await screen.findByRole('tab', { name: 'My Drawings', selected: true });
    await press('Live');
    await screen.findByRole('tab', { name: 'Live', selected: true });
  }
});
