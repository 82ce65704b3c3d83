import { catalogue } from '@services/seed/catalogue';
import type { Running } from '@services/testing/connectServices';
import { signInToApp } from '@services/testing/signInToApp';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen, pressButton } from '@tests/harness/openScreen';
import { productQuery } from '@/commerce/products/queries/fetchShopifyProduct';
import { deleteStorageValue, setStorageValue } from '@/core/storage/storage';
import { syncCustomerAccountAuthState } from '@/customer/account/syncCustomerAccountAuthState';
import { sendLink } from '@/navigation/testing/page';

test('the title opens a menu of related collections, and a product is opened with its collection', async () => {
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

test('a product is prefetched as the finger touches its tile, with the same retries as on its page', async () => {
  const { services } = await openScreen('/shop/pindex/mens-footwear');
  const [tile] = await screen.findAllByRole('link', { name: /^Field High/ });
  if (!tile) throw new Error('The product is missing.');
  await services.order({ service: 'storefront', match: 'query product(', status: 500, times: 1 });
  const getResponses = async () =>
    (await services.received()).filter(({ body }) => body.includes('query product(')).length;
  fireEvent(tile, 'pressIn');
  await waitFor(async () => expect(await getResponses()).toBe(2));
  fireEvent.press(tile);
  await screen.findByRole('button', { name: 'Select a Size' });
  expect(await getResponses()).toBe(2);
});

test('a link can limit a collection to types of products', async () => {
  const { services } = await openScreen('/shop/pindex/mens?product_type=Denim, Boots');
  await screen.findAllByText(/Jean/);
  const asked = (await services.received()).flatMap(
    ({ body }) => /"filters":(\[.*?\])/.exec(body)?.[1] ?? [],
  );
  expect(asked).toEqual(['[{"productType":"Denim"},{"productType":"Boots"}]']);
});

test('subcollections stand one after the other, and their pages need no further request', async () => {
  const { getRoute, services, settle } = await openScreen('/shop/pindex/kids');
  await waitFor(() => expect(screen.queryAllByText('Kids Clothing').length).toBe(2));
  fireEvent.press(screen.getByLabelText('Collections Menu'));
  fireEvent.press(await screen.findByRole('menuitem', { name: 'Kids Clothing' }));
  await waitFor(() => expect(getRoute()?.params).toMatchObject({ categoryId: 'kids-clothing' }));
  await settle(300);
  const asked = (await services.received())
    .map(({ body }) => body)
    .filter((body) => body.includes('"operationName":"productIndex"'));
  expect(new Set(asked).size).toBe(asked.length);
  // A request by handle would come from the subcollection's own page.
  expect(asked.filter((body) => body.includes('"handle":"kids-clothing"'))).toEqual([]);
});

test('a collection without products of its own shows those of its subcollections', async () => {
  await openScreen('/shop/pindex/gift-guide');
  await screen.findAllByText(/Candle|Vase/);
  expect(screen.queryByText('No Products Found')).toBeNull();
});

test('a price filter applies to a page with subcollections, and still stands in the sheet', async () => {
  const { services } = await openScreen('/shop/pindex/kids');
  await waitFor(() => expect(screen.queryAllByText('Kids Clothing').length).toBe(2));
  fireEvent.press(screen.getByRole('button', { name: 'Filter & Sort' }));
  await pressButton('Price');
  fireEvent.changeText(await screen.findByLabelText('From'), '200');
  fireEvent.press(screen.getByRole('button', { name: 'Apply' }));
  fireEvent.press(await screen.findByText('Filter & Sort (1)'));
  await screen.findByText(/^Price: \$200 - /);
  const asked = (await services.received()).filter(({ body }) => body.includes('"min":200'));
  expect(asked).toHaveLength(1);
  // The title no longer stands above a section.
  expect(screen.queryByText('Kids Clothing', { includeHiddenElements: true })).toBeNull();
});

test('a price filter that leaves no product keeps the currency of the list', async () => {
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

test('a tile shows the color that was pressed last, also when the response for another comes later', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services, settle } = await openScreen('/shop/pindex/new-arrivals');
  const slow = await screen.findByLabelText('nettle-cardigan-camel');
  const response = await services.hold({ service: 'storefront', match: 'nettle-cardigan-camel', times: 1 });
  await services.order({ service: 'storefront', match: 'nettle-cardigan-navy', status: 503, times: 1 });
  fireEvent.press(slow);
  fireEvent.press(screen.getByLabelText('nettle-cardigan-navy'));
  await waitFor(() => expect(screen.getByLabelText('nettle-cardigan-navy')).toBeSelected());
  await response();
  await settle(300);
  expect(screen.getByLabelText('nettle-cardigan-navy')).toBeSelected();
  // The tile follows each response that has its product.
  await services.setValue('prices', { 'nettle-cardigan-navy': 4000 });
  await productQuery('nettle-cardigan-navy').fetch({ refetch: 'force' });
  await screen.findByText('$4,000.00');
});

test('a collection that could not be read is not shown as empty, and can be read again during the next attempt', async () => {
  const { services } = await openScreen('/shop/pindex/new-arrivals');
  const menu = await screen.findByLabelText('Collections Menu');
  await services.order({ service: 'storefront', match: 'kids-latest', status: 500, times: 1 });
  await services.order({ service: 'storefront', match: 'kids-latest', hang: true });
  fireEvent.press(menu);
  fireEvent.press(await screen.findByRole('menuitem', { name: 'Kids' }));
  const retry = await screen.findByLabelText('Retry');
  expect(screen.queryByText('No Products Found')).toBeNull();
  await services.reset();
  fireEvent.press(retry);
  await screen.findAllByText(/Kids .*Tee/);
});

/** The requests for pages of collections that the shop has received. */
const getAsked = async (services: Running) =>
  (await services.received()).filter(({ body }) => body.includes('"operationName":"productIndex"'));

test('"Retry" reads a list once, also while the member’s token could not be renewed', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services, settle } = await openScreen('/account/details', 'june');
  await services.order({ service: 'storefront', match: 'query productIndex', status: 503, body: {} });
  await sendLink('corla://shop/pindex/new-arrivals');
  const retry = await screen.findByLabelText('Retry');
  // By then the list's own attempts are over.
  await settle(1500);
  await services.reset();
  await services.order({ service: 'vosk', match: 'accessTokenRefresh', status: 503 });
  fireEvent.press(retry);
  await screen.findByText('Filter & Sort');
  expect(await getAsked(services)).toHaveLength(1);
});

test.each(['/shop/pindex/archive-access', '/id/pindex/archive-access'])(
  'a member who follows a link to %s signed out is asked to sign in, and then sees the products',
  async (path) => {
    const { services, store } = await openScreen(path);
    await screen.findByText(/Sign in to see whether/);
    screen.getByRole('button', { name: 'Sign In to Corla' });
    expect(screen.queryByText('No Products Found')).toBeNull();
    expect(await getAsked(services)).toHaveLength(1);
    await signInToApp(services, 'june@corla.test');
    await act(() => syncCustomerAccountAuthState(store.dispatch));
    await screen.findByText('Filter & Sort');
    await waitFor(() => expect(screen.queryByText(/Sign in to see whether/)).toBeNull());
    expect((await screen.findAllByRole('link')).length).toBeGreaterThan(0);
  },
);

test('a member who waits for access is told so at once, and sees the products when it comes, however slowly', async () => {
  const { services } = await openScreen('/shop/pindex/archive-access', 'theo');
  await screen.findByText(/is on its way/);
  // Once with the member's tags as they were, and once as they are.
  expect(await getAsked(services)).toHaveLength(2);
  expect(screen.queryByText('No Products Found')).toBeNull();
  const body = { data: { customer: { tags: ['ll-archive-access'] } } };
  await services.order({
    service: 'customerAccount',
    match: 'CustomerTags',
    status: 200,
    body,
    // Longer than the time between two attempts.
    delayMs: 6000,
  });
  await screen.findByText('Filter & Sort');
  await waitFor(() => expect(screen.queryByText(/is on its way/)).toBeNull());
});

const forMembers = catalogue.find(({ tags }) => tags.includes('ll-archive-access'));

test.each(['/shop/pindex/archive-access', `/shop/PDP/${forMembers?.handle}`])(
  'a member who has bought with their access is told so on %s, and no access is waited for',
  async (path) => {
    const { services } = await openScreen('/cart');
    screen.unmount();
    const tags = ['ll-archive-access', 'll-archive-access__purchased'];
    const body = { data: { customer: { tags } } };
    await services.order({ service: 'customerAccount', match: 'CustomerTags', status: 200, body });
    await openScreen(path, 'theo');
    await screen.findByText(/already bought with your access/);
    expect((await getAsked(services)).length).toBeLessThan(2);
  },
);

test("a member's favourite brand is marked on its own page, and the mark can be removed there", async () => {
  const { services } = await openScreen('/shop/pindex/moss-ember', 'june');
  const heart = await screen.findByRole('button', { name: 'Favorite Button', selected: true });
  fireEvent.press(heart);
  await waitFor(() => expect(heart).not.toBeSelected());
  const saved = (await services.received()).filter(({ body }) => body.includes('customerUpdate'));
  expect(saved).toHaveLength(1);
});
