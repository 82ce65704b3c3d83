import { catalog } from '@services/seed/catalog';
import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import type { TestServices } from '@services/testing/connectServices';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen, pressButton } from '@tests/harness/openScreen';
import { productQuery } from '@/commerce/products/queries/productQuery';
import { deleteStorageValue, setStorageValue } from '@/core/storage/storage';
import { syncCustomerAccountAuthState } from '@/customer/account/syncCustomerAccountAuthState';
import { openDeepLink } from '@/navigation/testing/browserWindow';

test('the title opens a menu of related collections, and a product opens with its collection', async () => {
  const { getRoute } = await openScreen('/shop/pindex/new-arrivals');
  fireEvent.press(await screen.findByLabelText('Collections Menu'));
  fireEvent.press(await screen.findByRole('menuitem', { name: 'Kids' }));
  const [tile] = await screen.findAllByText(/Kids .*Tee/);
  expect(getRoute()?.params).toMatchObject({ categoryId: 'kids-latest' });
  if (tile) fireEvent.press(tile);
  await waitFor(() => expect(getRoute()?.name).toBe('ShopPDP'));
  expect(getRoute()?.params).toMatchObject({ categoryId: 'kids-latest' });
  await screen.findByRole('link', { name: 'Kids Latest' });
});

test('touching a tile prefetches its product, with the same retries as on the product page', async () => {
  const { services } = await openScreen('/shop/pindex/mens-footwear');
  const [tile] = await screen.findAllByRole('link', { name: /^Field High/ });
  if (!tile) throw new Error('The product is missing.');
  await services.intercept({ service: 'storefront', match: 'query product(', status: 500, times: 1 });
  const countRequests = async () =>
    (await services.getReceivedRequests()).filter(({ body }) => body.includes('query product(')).length;
  fireEvent(tile, 'pressIn');
  await waitFor(async () => expect(await countRequests()).toBe(2));
  fireEvent.press(tile);
  await screen.findByRole('button', { name: 'Select a Size' });
  expect(await countRequests()).toBe(2);
});

test('a link can filter a collection by product type', async () => {
  const { services } = await openScreen('/shop/pindex/mens?product_type=Denim, Boots');
  await screen.findAllByText(/Jean/);
  const requests = (await services.getReceivedRequests()).flatMap(
    ({ body }) => /"filters":(\[.*?\])/.exec(body)?.[1] ?? [],
  );
  expect(requests).toEqual(['[{"productType":"Denim"},{"productType":"Boots"}]']);
});

test('subcollections are shown one after the other, and their pages reuse the loaded products', async () => {
  const { getRoute, services, settle } = await openScreen('/shop/pindex/kids');
  await waitFor(() => expect(screen.queryAllByText('Kids Clothing').length).toBe(2));
  fireEvent.press(screen.getByLabelText('Collections Menu'));
  fireEvent.press(await screen.findByRole('menuitem', { name: 'Kids Clothing' }));
  await waitFor(() => expect(getRoute()?.params).toMatchObject({ categoryId: 'kids-clothing' }));
  await settle(300);
  const requests = (await services.getReceivedRequests())
    .map(({ body }) => body)
    .filter((body) => body.includes('"operationName":"productIndex"'));
  expect(new Set(requests).size).toBe(requests.length);
  // A request by handle would come from the subcollection's own page.
  expect(requests.filter((body) => body.includes('"handle":"kids-clothing"'))).toEqual([]);
});

test('a collection without its own products shows those of its subcollections', async () => {
  await openScreen('/shop/pindex/gift-guide');
  await screen.findAllByText(/Candle|Vase/);
  expect(screen.queryByText('No Products Found')).toBeNull();
});

test('a price filter applies to a page with subcollections, and stays selected in the sheet', async () => {
  const { services } = await openScreen('/shop/pindex/kids');
  await waitFor(() => expect(screen.queryAllByText('Kids Clothing').length).toBe(2));
  fireEvent.press(screen.getByRole('button', { name: 'Filter & Sort' }));
  await pressButton('Price');
  fireEvent.changeText(await screen.findByLabelText('From'), '200');
  fireEvent.press(screen.getByRole('button', { name: 'Apply' }));
  fireEvent.press(await screen.findByText('Filter & Sort (1)'));
  await screen.findByText(/^Price: \$200 - /);
  const requests = (await services.getReceivedRequests()).filter(({ body }) => body.includes('"min":200'));
  expect(requests).toHaveLength(1);
  // The title is no longer above a section.
  expect(screen.queryByText('Kids Clothing', { includeHiddenElements: true })).toBeNull();
});

test('a price filter that matches no product keeps the list’s currency', async () => {
  // The shop doesn't deliver to Kuwait, and shows its own prices.
  await setStorageValue('currencyCountry', 'KW');
  const { settle } = await openScreen('/shop/pindex/new-arrivals');
  await pressButton('Filter & Sort');
  await pressButton('Price');
  fireEvent.changeText(await screen.findByLabelText('From'), '90000');
  fireEvent.changeText(screen.getByLabelText('To'), '');
  fireEvent.press(screen.getByRole('button', { name: 'Apply' }));
  await screen.findByText('No Products Found');
  await settle();
  fireEvent.press(screen.getByRole('button', { name: 'Filter & Sort' }));
  await screen.findByText('From $90,000');
  await deleteStorageValue('currencyCountry');
});

test('a tile shows the color that was pressed last, even if the response for another one arrives later', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services, settle } = await openScreen('/shop/pindex/new-arrivals');
  const slowSwatch = await screen.findByLabelText('nettle-cardigan-camel');
  const releaseResponse = await services.hold({
    service: 'storefront',
    match: 'nettle-cardigan-camel',
    times: 1,
  });
  await services.intercept({ service: 'storefront', match: 'nettle-cardigan-navy', status: 503, times: 1 });
  fireEvent.press(slowSwatch);
  fireEvent.press(screen.getByLabelText('nettle-cardigan-navy'));
  await waitFor(() => expect(screen.getByLabelText('nettle-cardigan-navy')).toBeSelected());
  await releaseResponse();
  await settle(300);
  expect(screen.getByLabelText('nettle-cardigan-navy')).toBeSelected();
  // The tile updates with each response that contains its product.
  await services.setValue('prices', { 'nettle-cardigan-navy': 4000 });
  await productQuery('nettle-cardigan-navy').fetch({ refetch: 'force' });
  await screen.findByText('$4,000.00');
});

test('a collection that failed to load is not shown as empty, and can be retried during the next attempt', async () => {
  const { services } = await openScreen('/shop/pindex/new-arrivals');
  const menu = await screen.findByLabelText('Collections Menu');
  await services.intercept({ service: 'storefront', match: 'kids-latest', status: 500, times: 1 });
  await services.intercept({ service: 'storefront', match: 'kids-latest', hang: true });
  fireEvent.press(menu);
  fireEvent.press(await screen.findByRole('menuitem', { name: 'Kids' }));
  const retry = await screen.findByLabelText('Retry');
  expect(screen.queryByText('No Products Found')).toBeNull();
  await services.reset();
  fireEvent.press(retry);
  await screen.findAllByText(/Kids .*Tee/);
});

/** Returns the requests for collection pages that the shop has received. */
const getRequests = async (services: TestServices) =>
  (await services.getReceivedRequests()).filter(({ body }) =>
    body.includes('"operationName":"productIndex"'),
  );

test('"Retry" loads a list once, even while the member’s token could not be refreshed', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services, settle } = await openScreen('/account/details', 'june');
  await services.intercept({ service: 'storefront', match: 'query productIndex', status: 503, body: {} });
  await openDeepLink('corla://shop/pindex/new-arrivals');
  const retry = await screen.findByLabelText('Retry');
  // By then the list's own retries are over.
  await settle(1500);
  await services.reset();
  await services.intercept({ service: 'vosk', match: 'accessTokenRefresh', status: 503 });
  fireEvent.press(retry);
  await screen.findByText('Filter & Sort');
  expect(await getRequests(services)).toHaveLength(1);
});

test.each(['/shop/pindex/archive-access', '/id/pindex/archive-access'])(
  'a signed-out member who follows a link to %s sees a sign-in prompt, and then the products',
  async (path) => {
    const { services } = await openScreen(path);
    await screen.findByText(/Sign in to see whether/);
    screen.getByRole('button', { name: 'Sign In to Corla' });
    expect(screen.queryByText('No Products Found')).toBeNull();
    expect(await getRequests(services)).toHaveLength(1);
    await authorizeCustomer(services, 'june@corla.test');
    await act(() => syncCustomerAccountAuthState());
    await screen.findByText('Filter & Sort');
    await waitFor(() => expect(screen.queryByText(/Sign in to see whether/)).toBeNull());
    expect((await screen.findAllByRole('link')).length).toBeGreaterThan(0);
  },
);

test('a member who waits for access sees a message, and then the products as soon as access is granted', async () => {
  const { services } = await openScreen('/shop/pindex/archive-access', 'theo');
  await screen.findByText(/is on its way/);
  // Once with the previous tags of the member, and once with the current ones.
  expect(await getRequests(services)).toHaveLength(2);
  expect(screen.queryByText('No Products Found')).toBeNull();
  const body = { data: { customer: { tags: ['ll-archive-access'] } } };
  await services.intercept({
    service: 'customerAccount',
    match: 'CustomerTags',
    status: 200,
    body,
    // Longer than the delay between two retries.
    delayMs: 6000,
  });
  await screen.findByText('Filter & Sort');
  await waitFor(() => expect(screen.queryByText(/is on its way/)).toBeNull());
});

const membersOnlyProduct = catalog.find(({ tags }) => tags.includes('ll-archive-access'));

test.each(['/shop/pindex/archive-access', `/shop/PDP/${membersOnlyProduct?.handle}`])(
  'a member who has used their access sees a message on %s, and the app does not poll for access',
  async (path) => {
    const { services } = await openScreen('/cart');
    screen.unmount();
    const tags = ['ll-archive-access', 'll-archive-access__purchased'];
    const body = { data: { customer: { tags } } };
    await services.intercept({ service: 'customerAccount', match: 'CustomerTags', status: 200, body });
    await openScreen(path, 'theo');
    await screen.findByText(/already bought with your access/);
    expect((await getRequests(services)).length).toBeLessThan(2);
  },
);

test("a member's favorite brand is marked on its own page, where the mark can be removed", async () => {
  const { services } = await openScreen('/shop/pindex/moss-ember', 'june');
  const heart = await screen.findByRole('button', { name: 'Favorite Button', selected: true });
  fireEvent.press(heart);
  await waitFor(() => expect(heart).not.toBeSelected());
  const updates = (await services.getReceivedRequests()).filter(({ body }) =>
    body.includes('customerUpdate'),
  );
  expect(updates).toHaveLength(1);
});
