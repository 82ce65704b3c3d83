import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen, pressButton } from '@tests/harness/openScreen';
import { requestCustomerUpdate } from '@/backend/loyalty/customer/customer';
import { invalidateQueries } from '@/state/query/invalidateQueries';

/** In page order: the hearts of the favorites section come first. */
const getHearts = () => screen.getAllByLabelText('Favorite Button');

test('a guest sees each brand once, and opens one', async () => {
  const app = await openScreen('/shop/brands');
  expect(await screen.findAllByRole('button', { name: 'Corla' })).toHaveLength(1);
  expect(screen.queryByLabelText('Favorite Button')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Moss & Ember' }));
  await waitFor(() => expect(app.getRoute()?.name).toBe('ShopPIP'));
});

test('a list of brands that failed to load can be retried', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const app = await openScreen('/discover');
  await app.services.intercept({ service: 'storefront', match: 'brands-men', status: 500, times: 1 });
  fireEvent.press(await screen.findByText('SHOP'));
  await pressButton('Brands');
  fireEvent.press(await screen.findByText('Retry'));
  await screen.findByRole('button', { name: 'Corla' });
});

test('two brands can be marked as favorites at once, and one that the back-end refuses is reverted', async () => {
  const app = await openScreen('/shop/brands', 'june');
  await screen.findByText('Favorite Brands (3)');
  const [, , , first, second] = getHearts();
  const toggle = (heart: typeof first) => heart && fireEvent.press(heart);

  jest.spyOn(console, 'error').mockImplementation();
  const releaseResponse = await app.services.hold({
    service: 'vosk',
    match: 'customerUpdate',
    status: 400,
    times: 1,
  });
  toggle(first);
  await waitFor(() => expect(first).toBeDisabled());
  toggle(second);
  await releaseResponse();
  await screen.findByText('Favorite Brands (4)');
  await screen.findByText(/An error has occurred/);
  expect(second).toBeSelected();
  expect(first).not.toBeSelected();

  await waitFor(() => expect(first).toBeEnabled());
  toggle(first);
  await screen.findByText('Favorite Brands (5)');
  await waitFor(() => expect(second).toBeEnabled());
  toggle(second);
  await screen.findByText('Favorite Brands (4)');
  expect(first).toBeSelected();
});

test('six of many favorites are shown until the shopper expands the list', async () => {
  await openScreen('/shop/brands', 'june');
  await screen.findByText('Favorite Brands (3)');
  await requestCustomerUpdate({
    preferredBrands: ['aldra', 'alvane', 'amberlo', 'ardent', 'arvo', 'astrel', 'corla'],
  });
  await invalidateQueries(['vosk', 'customer']);
  await screen.findByText('Favorite Brands (7)');
  const countCorla = () => screen.getAllByRole('button', { name: 'Corla' }).length;
  expect(countCorla()).toBe(1);
  fireEvent.press(screen.getByText('Show More'));
  await screen.findByText('Show Less');
  expect(countCorla()).toBe(2);
});
