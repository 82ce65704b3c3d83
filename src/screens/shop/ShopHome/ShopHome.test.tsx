import { cleanup, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen, pressButton } from '@tests/harness/openScreen';
import { fetchVoskCustomer } from '@/backend/loyalty/customer/customer';
import { shopCategoriesQuery } from '@/commerce/menus/shopCategories';
import { queryClient } from '@/core/query/queryClient';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { deleteStorageValues } from '@/core/storage/storage';

type App = Awaited<ReturnType<typeof openScreen>>;

/** Returns the names of the queries that the shop has received. */
const getQueryNames = async ({ services }: App) =>
  (await services.getReceivedRequests()).flatMap(({ body, service }) =>
    service === 'storefront' ? (/query (\w+)/.exec(body)?.[1] ?? []) : [],
  );

test('the menus of all tabs load in one response, as do their collections’ images', async () => {
  const app = await openScreen('/shop');
  await screen.findByText(/Just Landed/);
  await app.settle(500);
  const names = await getQueryNames(app);
  const count = (name: string) => names.filter((queryName) => queryName === name).length;
  // The menu below all tabs has its own request, which doesn't wait for the list of tabs.
  expect([count('metaobjects'), count('menus'), count('collections')]).toEqual([1, 2, 1]);
});

test('a guest navigates from a department to a list of products', async () => {
  const app = await openScreen('/shop');
  fireEvent.press(await screen.findByRole('tab', { name: 'Men' }));
  await pressButton('Footwear');
  await pressButton('Sneakers');
  await waitFor(() => expect(app.getRoute()?.name).toBe('ShopPIP'));
});

test('the shop opens with the department that the member prefers', async () => {
  await openScreen('/shop', 'theo');
  await fetchVoskCustomer();
  await waitFor(() => expect(screen.getByRole('tab', { name: 'Men' })).toBeSelected());
});

test('the selected tab stays when the menus change, unless it was removed', async () => {
  const app = await openScreen('/shop');
  fireEvent.press(await screen.findByRole('tab', { name: 'Women' }));
  await waitFor(() => expect(screen.getByRole('tab', { name: 'Women' })).toBeSelected());
  const { read, write } = shopCategoriesQuery();
  const menus = read() ?? [];
  const [first] = menus;
  if (first) write([{ ...first, id: 'more', title: 'More' }, ...menus]);
  await screen.findByRole('tab', { name: 'More' });
  expect(screen.getByRole('tab', { name: 'Women' })).toBeSelected();
  write(menus.filter(({ title }) => title !== 'Women'));
  await waitFor(() => expect(screen.queryByRole('tab', { name: 'Women' })).toBeNull());
  expect(screen.getAllByRole('tab', { selected: true })[0]).toHaveTextContent(first?.title ?? '');
  await app.settle();
});

test('two tabs with the same menu both open', async () => {
  await openScreen('/shop');
  await screen.findByRole('tab', { name: 'Women' });
  const { read, write } = shopCategoriesQuery();
  const menus = read() ?? [];
  write([
    ...menus,
    ...menus.filter(({ title }) => title === 'Women').map((tab) => ({ ...tab, title: 'Gifts' })),
  ]);
  fireEvent.press(await screen.findByRole('tab', { name: 'Gifts' }));
  await waitFor(() => expect(screen.getByRole('tab', { name: 'Gifts' })).toBeSelected());
  expect(screen.getByRole('tab', { name: 'Women' })).not.toBeSelected();
});

test('a shop that fails to load shows "Retry" before the last automatic attempt', async () => {
  const { services } = await openScreen('/discover');
  jest.spyOn(console, 'error').mockImplementation();
  await services.intercept({ service: 'storefront', status: 500 });
  fireEvent.press(await screen.findByText('SHOP'));
  const retry = await screen.findByLabelText('Retry');
  const requests = (await services.getReceivedRequests()).filter(({ body }) =>
    body.includes('shop_categories_data'),
  );
  // The third attempt only follows after a delay.
  expect(requests).toHaveLength(2);
  await services.reset();
  fireEvent.press(retry);
  await screen.findByText('New for Women');
});

test('on the next visit, the menus and their collections are visible before the shop has responded', async () => {
  const app = await openScreen('/shop');
  await screen.findByText(/Just Landed/);
  await app.settle();
  await cleanup();
  queryClient.clear();
  const { services } = await openScreen('/discover');
  await services.intercept({ service: 'storefront', hang: true });
  fireEvent.press(await screen.findByText('SHOP'));
  await screen.findByText('New for Women');
  await screen.findByText(/Just Landed/);
});

test('the menus and their collections are prefetched for a new shopper before the shop is opened', async () => {
  await deleteStorageValues(AsyncStorageKeys.ShopMenu, AsyncStorageKeys.ShopCollections);
  const app = await openScreen('/discover');
  await waitFor(() => expect(shopCategoriesQuery().read()).toBeTruthy());
  await app.services.intercept({ service: 'storefront', hang: true });
  fireEvent.press(await screen.findByText('SHOP'));
  await screen.findByText('New for Women');
  await screen.findByText(/Just Landed/);
});

test('touching an entry prefetches its collection’s products, once', async () => {
  const app = await openScreen('/shop');
  const entry = await screen.findByRole('button', { name: 'New for Women' });
  const countLists = async () => (await getQueryNames(app)).filter((name) => name === 'productIndex').length;
  fireEvent(entry, 'pressIn');
  await waitFor(async () => expect(await countLists()).toBe(1));
  fireEvent.press(entry);
  await waitFor(() => expect(app.getRoute()?.name).toBe('ShopPIP'));
  await app.settle(500);
  expect(await countLists()).toBe(1);
});

test('a collection also opens if its prefetch fails', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services } = await openScreen('/shop');
  const entry = await screen.findByRole('button', { name: 'New for Women' });
  const match = '"operationName":"productIndex"';
  await services.intercept({ service: 'storefront', match, delayMs: 1000, status: 503, times: 1 });
  fireEvent(entry, 'pressIn');
  await waitFor(async () =>
    expect((await services.getReceivedRequests()).some(({ body }) => body.includes(match))).toBe(true),
  );
  fireEvent.press(entry);
  await screen.findAllByText(/^\$\d/);
});

test('the rules of early-access collections load before one is opened, so that its products do not move', async () => {
  const { services } = await openScreen('/shop', 'june');
  await waitFor(async () =>
    expect(JSON.stringify(await services.getReceivedRequests())).toContain('offersOfEarlyAccess'),
  );
});
