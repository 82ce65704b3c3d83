import { recordedCalls } from '@platform/vendors/recordedCalls';
import type { InfiniteData } from '@tanstack/react-query';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen, pressButton } from '@tests/harness/openScreen';
import { search as findProducts } from '@/commerce/search/search';
import { fetchProductIndex } from '@/commerce/storefront/shop';
import { queryClient } from '@/core/query/queryClient';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { addToSearchHistory, clearSearchHistory } from '@/core/storage/searchHistory';
import { setStorageValue } from '@/core/storage/storage';
import { getRootState } from '@/navigation/navigationRef';
import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';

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

test('a search works even if suggestions fail, is stored in the history, and is reported once', async () => {
  const { bar, getProducts, getRoute, services, settle } = await openSearch();
  jest.spyOn(console, 'error').mockImplementation();
  await services.intercept({ service: 'search', match: 'getresults', status: 500 });
  fireEvent(bar, 'focus');
  fireEvent.changeText(bar, ' runner ');
  await settle(600);
  fireEvent(bar, 'submitEditing');
  await getProducts();
  expect(getRoute()).toMatchObject({ name: 'ShopPIPSearch', params: { keyword: 'runner' } });
  const events = recordedCalls.flatMap(({ args, call }) => (call === 'createEvent' ? args : []));
  expect(events).toEqual([{ name: 'Search', properties: { searchQuery: 'runner' } }]);
  fireEvent(bar, 'focus');
  await screen.findByRole('button', { name: 'runner', hidden: true });
});

test('suggestions keep the menu below them inaccessible until the search is closed', async () => {
  const { bar } = await openSearch();
  await screen.findByRole('button', { name: 'New for Men' });
  fireEvent(bar, 'focus');
  fireEvent.changeText(bar, 'dre');
  await screen.findByRole('button', { name: 'dresses' });
  expect(screen.queryByRole('button', { name: 'New for Men' })).toBeNull();
  fireEvent.press(screen.getByLabelText('Cancel Search Button'));
  await screen.findByRole('button', { name: 'New for Men' });
});

test('only products that a guest would find are suggested: no colors that are sold out or for members', async () => {
  const { bar } = await openSearch();
  fireEvent(bar, 'focus');
  fireEvent.changeText(bar, 'hollis slip');
  const suggested = await screen.findAllByRole('button', { name: /^Hollis Slip/ });
  const titles = suggested.map(({ props }) => props.accessibilityLabel);
  expect(titles).toHaveLength(2);
  for (const title of titles) {
    const { products } = await findProducts({ keyword: title, refinements: { stock_status: ['In Stock'] } });
    expect(products.map((product) => product.title)).toContain(title);
  }
});

test('words are suggested without waiting for the shop', async () => {
  const { bar, services } = await openSearch();
  await services.intercept({ service: 'storefront', match: 'productsByIds', hang: true });
  fireEvent(bar, 'focus');
  fireEvent.changeText(bar, 'dre');
  await screen.findByRole('button', { name: 'dresses' });
  expect(screen.getAllByText('dre')[0]).toHaveStyle({ fontWeight: '700' });
  // Until the next response, the previous suggestions stay. This text isn't a valid pattern.
  fireEvent.changeText(bar, 'dre(');
  expect(screen.getByRole('button', { name: 'dresses' })).toBeOnTheScreen();
});

test('a product from the search results opens without a collection', async () => {
  const { getProducts, getRoute, search } = await openSearch();
  search('denim');
  const [price] = await getProducts();
  if (price) fireEvent.press(price);
  await waitFor(() => expect(getRoute()?.name).toBe('ShopPDP'));
  expect(getRoute()?.params).not.toHaveProperty('categoryId', expect.anything());
});

test('blank text does not start a search', async () => {
  const { bar, getRoute, search, settle } = await openSearch();
  search('  ');
  await settle(200);
  expect(getRoute()?.name).toBe('ShopHome');
  expect(bar).toHaveProp('value', '');
  expect(screen.queryByLabelText('Cancel Search Button')).toBeNull();
});

test('result pages on which the shop no longer shows any product are skipped', async () => {
  const { getProducts, search, services } = await openSearch();
  const emptyResponse = {
    service: 'storefront',
    match: 'productsByIds',
    status: 200,
    body: { data: { nodes: [] } },
  };
  await services.intercept({ ...emptyResponse, times: 2 });
  search('corla');
  await getProducts();
  const pages = (await services.getReceivedRequests()).filter(({ url }) => url.includes('/search?'));
  expect(pages.map(({ url }) => /startIndex=(\d+)/.exec(url)?.[1])).toEqual(['0', '40', '80']);
});

test('a long keyword is limited to two lines everywhere', async () => {
  const { bar, search } = await openSearch();
  search('submarine '.repeat(40));
  await screen.findByText(/^No Results/);
  fireEvent(bar, 'focus');
  await screen.findByText('Recently Searched', { includeHiddenElements: true });
  const keywords = screen.getAllByText(/(submarine ){9}/, { includeHiddenElements: true });
  expect(keywords.map(({ props }) => props.numberOfLines)).toEqual([2, 2, 2]);
});

test('the other colors of a page of results load in one request', async () => {
  const { getProducts, search, services } = await openSearch();
  search('runner');
  await getProducts();
  const [[, list] = []] = queryClient.getQueriesData<InfiniteData<CorlaProductIndex>>({
    queryKey: ['shopify', 'product-index-search'],
  });
  const { products = [] } = list?.pages[0] ?? {};
  const visibleSlugs = new Set(products.map(({ slug }) => slug));
  const swatchHandles = products.flatMap(({ swatches = [] }) => swatches.map(({ product }) => product));
  const otherHandles = [...new Set(swatchHandles)].filter((name) => !visibleSlugs.has(name));
  expect(otherHandles).not.toEqual([]);
  const getRequests = async () =>
    (await services.getReceivedRequests()).flatMap(({ body }) =>
      body.includes('query availability') ? [otherHandles.filter((name) => body.includes(`"${name}"`))] : [],
    );
  await waitFor(async () => expect(await getRequests()).toEqual([otherHandles]));
});

test('a failed search shows "Retry" instead of "No Results"', async () => {
  const { getProducts, search, services } = await openSearch();
  jest.spyOn(console, 'error').mockImplementation();
  await services.intercept({ service: 'search', status: 500 });
  search('boot');
  const retry = await screen.findByLabelText('Retry');
  await services.reset();
  fireEvent.press(retry);
  await getProducts();
});

test('filters that match nothing stay selected in the sheet, also when they are applied again', async () => {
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
  const requests = (await services.getReceivedRequests()).filter(({ url }) => url.includes('/search?'));
  expect(requests.at(-1)?.url).toMatch(/stock_status.*size.*300/);
});

/** Opens the search from a list in the first tab, for a shopper with recent searches. */
async function openSearchFromList() {
  await addToSearchHistory({ title: 'runner' });
  const app = await openScreen('/discover/pindex/new-arrivals');
  await screen.findAllByText(/\$\d/);
  fireEvent.press(await screen.findByLabelText('Search Button'));
  await screen.findByText('Recently Searched');
  return app;
}

test('a search that started on a list stays in its tab, and its back button returns to the list', async () => {
  const { getRoute } = await openSearchFromList();
  await pressButton('runner');
  await waitFor(() => expect(getRoute()?.name).toBe('DiscoverPIPSearch'));
  await screen.findAllByText(/Runner/);
  await pressButton('Go Back Button');
  await waitFor(() => expect(getRoute()?.name).toBe('DiscoverPIP'));
});

test('the search closes when the bag is opened from it', async () => {
  const { products } = await fetchProductIndex({ id: 'mens-sneakers', pageData: { limit: 1 } });
  const [{ availableSizes, id } = {}] = products;
  await setStorageValue(AsyncStorageKeys.RecentlyViewedItems, [id]);
  const { getRoute } = await openSearchFromList();
  await pressButton('Add to Bag');
  await pressButton(availableSizes?.[0]?.label ?? '');
  const [, sheetButton] = await screen.findAllByRole('button', { name: 'Add to Bag' });
  if (sheetButton) fireEvent.press(sheetButton);
  await pressButton(/^View My Bag/);
  await waitFor(() => expect(getRoute()?.name).toBe('DiscoverCart'));
  expect(getRootState()?.routes.map(({ name }) => name)).toEqual(['Home']);
});
