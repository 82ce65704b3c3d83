import { recorded } from '@platform/vendors/recorded';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';
import { clearSearchHistory } from '@/core/storage/searchHistory';

beforeEach(clearSearchHistory);

async function openSearch() {
  const app = await openScreen('/shop');
  const bar = await screen.findByLabelText('Search Bar');
  const search = (text: string) => {
    fireEvent(bar, 'focus');
    fireEvent.changeText(bar, text);
    fireEvent(bar, 'submitEditing');
  };
  const getProducts = () => screen.findAllByText(/\$\d/);
  return { ...app, bar, getProducts, search };
}

test('a search works although suggestions fail, stays in the history, and is reported once', async () => {
  const { bar, getProducts, getRoute, services, settle } = await openSearch();
  jest.spyOn(console, 'error').mockImplementation();
  await services.order({ service: 'search', match: 'getresults', status: 500 });
  fireEvent(bar, 'focus');
  fireEvent.changeText(bar, ' runner ');
  await settle(600);
  fireEvent(bar, 'submitEditing');
  await getProducts();
  expect(getRoute()).toMatchObject({ name: 'PIPSearch', params: { keyword: 'runner' } });
  const told = recorded.flatMap(({ args, call }) => (call === 'createEvent' ? args : []));
  expect(told).toEqual([{ name: 'Search', properties: { searchQuery: 'runner' } }]);
  fireEvent(bar, 'focus');
  await screen.findByRole('button', { name: 'runner', hidden: true });
});

test('suggestions keep the menu below them out of reach until the search is left', async () => {
  const { bar } = await openSearch();
  await screen.findByRole('button', { name: 'New for Men' });
  fireEvent(bar, 'focus');
  fireEvent.changeText(bar, 'dre');
  await screen.findByRole('button', { name: 'dresses' });
  expect(screen.queryByRole('button', { name: 'New for Men' })).toBeNull();
  fireEvent.press(screen.getByLabelText('Cancel Search Button'));
  await screen.findByRole('button', { name: 'New for Men' });
});

test('a product from the results of a search is opened without a collection', async () => {
  const { getProducts, getRoute, search } = await openSearch();
  search('denim');
  const [price] = await getProducts();
  if (price) fireEvent.press(price);
  await waitFor(() => expect(getRoute()?.name).toBe('ShopPDP'));
  expect(getRoute()?.params).not.toHaveProperty('categoryId', expect.anything());
});

test('a text of blanks starts no search', async () => {
  const { bar, getRoute, search, settle } = await openSearch();
  search('  ');
  await settle(200);
  expect(getRoute()?.name).toBe('ShopHome');
  expect(bar).toHaveProp('value', '');
  expect(screen.queryByLabelText('Cancel Search Button')).toBeNull();
});

test('pages of results without any product that the shop still shows are skipped', async () => {
  const { getProducts, search, services } = await openSearch();
  const order = { service: 'storefront', match: 'productsByIds', status: 200, body: { data: { nodes: [] } } };
  await services.order({ ...order, times: 2 });
  search('corla');
  await getProducts();
  const pages = (await services.received()).filter(({ url }) => url.includes('/search?'));
  expect(pages.map(({ url }) => /startIndex=(\d+)/.exec(url)?.[1])).toEqual(['0', '40', '80']);
});

test('a search that fails is not shown as one without results, and can be tried again', async () => {
  const { getProducts, search, services } = await openSearch();
  jest.spyOn(console, 'error').mockImplementation();
  await services.order({ service: 'search', status: 500 });
  search('boot');
  const retry = await screen.findByLabelText('Retry');
  await services.reset();
  fireEvent.press(retry);
  await getProducts();
});

test('filters that leave no result still stand in the sheet, and stay when the choice is applied again', async () => {
  const { getProducts, search, services } = await openSearch();
  const press = async (name: string, role = 'button') =>
    fireEvent.press(await screen.findByRole(role, { name }));
  search('corla');
  await getProducts();
  await press('Filter & Sort');
  for (const [filter, value] of [
    ['Product type', 'Trousers'],
    ['Size', '300 g'],
  ] as const) {
    await press(filter);
    await press(value, 'checkbox');
    await press(filter);
  }
  await press('Apply');
  await screen.findByText(/No Results/);
  fireEvent.press(await screen.findByText('Filter & Sort (3)'));
  fireEvent.press(await screen.findByHintText('Trousers'));
  await press('Apply');
  await getProducts();
  const asked = (await services.received()).filter(({ url }) => url.includes('/search?'));
  expect(asked.at(-1)?.url).toMatch(/stock_status.*size.*300/);
});
