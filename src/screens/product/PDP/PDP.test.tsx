import { recordedCalls } from '@platform/vendors/recordedCalls';
import { catalog, type Product } from '@services/seed/catalog';
import { findCollection } from '@services/seed/collections';
import { getTitle } from '@services/seed/descriptions';
import { getVariants } from '@services/seed/variants';
import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';
import Big from 'big.js';
import { fetchVoskCustomer, voskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { customerTagsQuery } from '@/commerce/customer-account/fetchCustomerTags';
import { productQuery } from '@/commerce/products/queries/productQuery';
import { g } from '@/core/guards/g';
import { queryClient } from '@/core/query/queryClient';
import { syncCustomerAccountAuthState } from '@/customer/account/syncCustomerAccountAuthState';
import { fetchCart, removeItemsFromCart } from '@/customer/cart/cart';
import { logout } from '@/customer/signOut/logout';
import { i18n } from '@/i18n/i18n';
import { getRootState, navigationRef } from '@/navigation/navigationRef';
import { openDeepLink, pressBack } from '@/navigation/testing/browserWindow';

// Compiling the page's modules can take long, and they send requests while they load.
beforeAll(async () => void (await import('./PDP')), 60_000);

const COMMON_TAGS = ['bottoms', 'mens', 'tees', 'tops', 'wmns'];

function findProduct(matches: (product: Product) => boolean): Product {
  const matchingProduct = catalog.find((product) => !product.isSoldOut && matches(product));
  if (!matchingProduct) throw new Error('The shop has no such product.');
  return matchingProduct;
}

const findOtherColor = ({ color, style }: Product) =>
  catalog.find((product) => !product.isSoldOut && product.style === style && product.color !== color);

const shirt = findProduct(
  (product) =>
    product.tags.every((tag) => COMMON_TAGS.includes(tag)) &&
    findOtherColor(product) !== undefined &&
    (getVariants(product, 'US')[0]?.stock ?? 0) > 5,
);
const [size = '', otherSize = ''] = getVariants(shirt, 'US').flatMap((variant) =>
  variant.stock > 0 ? variant.size : [],
);

const open = ({ handle }: Product, member?: string) => openScreen(`/shop/PDP/${handle}`, member);

/** Opens a product as a member. Their usual size is only selected if it is known when the product opens. */
async function openForKnownMember({ handle }: Product) {
  const app = await openScreen('/shop', 'june');
  await fetchVoskCustomer();
  openDeepLink(`corla://shop/PDP/${handle}`);
  return app;
}

const findTitle = (name: string) => screen.findByRole('header', { name });

/** Presses the last button with this name: the page's own button is below all others. */
async function press(name: string): Promise<void> {
  const button = (await screen.findAllByRole('button', { name })).at(-1);
  if (button) fireEvent.press(button);
}

/** Matches the request for the product itself. */
const productRequest = { service: 'storefront', match: '"operationName":"product"' };

test('a double press on "Add to Bag" adds one item in the selected size, even if it is not the member’s usual one', async () => {
  const app = await open(shirt, 'june');
  await findTitle(shirt.style);
  await press(size);
  await Promise.all([press('Add to Bag'), press('Add to Bag')]);
  await screen.findByText('Item Added To Your Bag');
  expect(screen.getByText(`Size: ${size}`)).toBeOnTheScreen();
  expect(app.store.getState().cart.data.value?.itemCount).toBe(1);
  fireEvent.press(screen.getByText('View My Bag (1)'));
  await waitFor(() => expect(app.getRoute()?.name).toBe('ShopCart'));
});

test('a withdrawn product is not added to the bag, which stays the same', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services, store } = await open(shirt);
  await press(size);
  await press('Add to Bag');
  await screen.findByText('View My Bag (1)');
  const { id } = store.getState().cart.data.value ?? {};
  await services.setValue('withdrawn', [shirt.handle]);
  await press('Add to Bag');
  await screen.findByText('Coming Soon');
  await waitFor(() => expect(screen.queryAllByText(/This product is not available/).length).toBe(2));
  expect(store.getState().cart.data.value?.id).toBe(id);
});

test('an item that is being added during a sign-out does not end up in the next shopper’s bag', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services, settle, store } = await open(shirt, 'june');
  await press(size);
  const releaseResponse = await services.hold({ service: 'storefront', match: 'cartCreate', times: 1 });
  await press('Add to Bag');
  await waitFor(async () =>
    expect(JSON.stringify(await services.getReceivedRequests())).toContain('cartApiObjectCreate'),
  );
  await logout();
  await releaseResponse();
  await settle(1000);
  expect(store.getState().cart.data.value?.items ?? []).toEqual([]);
  const cartRequests = (await services.getReceivedRequests()).filter(({ body }) =>
    body.includes('cartApiObjectCreate'),
  );
  expect(cartRequests).toHaveLength(1);
});

test('the size sheet prompts again when a size sells out, and the confirmation shows the newly selected one', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services } = await open(shirt);
  await press('Select a Size');
  await press(size);
  await services.setValue('stock', { [`${shirt.handle}/${size}`]: 0 });
  await press('Add to Bag');
  await screen.findByRole('button', { disabled: true, name: 'Select a Size' });
  await press(otherSize);
  await press('Add to Bag');
  await screen.findByText('Item Added To Your Bag');
  expect(screen.getByText(`Size: ${otherSize}`)).toBeOnTheScreen();
});

test('the size sheet closes when the product sells out', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services } = await open(shirt);
  await press('Select a Size');
  await press(size);
  await services.setValue('stock', { [shirt.handle]: 0 });
  await press('Add to Bag');
  await waitFor(() => expect(screen.getAllByRole('button', { name: /sold out/i })).toHaveLength(1));
});

test('a member whose selected size sells out has to select another one, and does not get their usual size by default', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services } = await openForKnownMember(shirt);
  await screen.findByRole('button', { name: 'M', selected: true });
  await press(size);
  await services.setValue('stock', { [`${shirt.handle}/${size}`]: 0 });
  await press('Add to Bag');
  await screen.findByRole('button', { name: 'Select a Size' });
});

test('the selected size stays when the member’s record changes', async () => {
  await openForKnownMember(shirt);
  await screen.findByRole('button', { name: 'M', selected: true });
  const { read, write } = voskCustomerQuery();
  const customer = read();
  if (customer) await act(async () => write({ ...customer, preferredApparelSize: 'L' }));
  expect(screen.getByRole('button', { name: 'M', selected: true })).toBeOnTheScreen();
});

test('the products that complete a look are in the member’s usual size, even if that loads late', async () => {
  const { services } = await openScreen('/shop', 'june');
  for (const service of ['customerAccount', 'vosk']) await services.intercept({ service, delayMs: 1000 });
  queryClient.clear();
  openDeepLink('corla://shop/PDP/wadden-runner-pine');
  expect(await screen.findAllByRole('menu', { name: 'M' })).toHaveLength(2);
});

test('another size can be added from the sheet while the first one is still being added', async () => {
  const { services } = await openScreen('/shop');
  openDeepLink('corla://shop/PDP/wadden-runner-pine');
  const [sizeMenu] = await screen.findAllByRole('menu', { name: 'XS' });
  const release = await services.hold({ service: 'storefront', match: 'cartCreate' });
  const pressAdd = async (index: number) => {
    const button = (await screen.findAllByRole('button', { name: 'Add to Bag' }))[index];
    if (button) fireEvent.press(button);
  };
  await pressAdd(0);
  if (sizeMenu) fireEvent.press(sizeMenu);
  await press('L');
  await pressAdd(1);
  await release();
  await waitFor(async () => expect((await fetchCart())?.items).toHaveLength(2));
});

test('the last remaining size has to be selected, on the page and in the sheet', async () => {
  const { services } = await openScreen('/shop');
  await services.setValue('stock', { [shirt.handle]: 0, [`${shirt.handle}/${size}`]: 5 });
  openDeepLink(`corla://shop/PDP/${shirt.handle}`);
  await press('Select a Size');
  await screen.findByRole('button', { disabled: true, name: 'Select a Size' });
  await press(size);
  await press('Add to Bag');
  await screen.findByText('Item Added To Your Bag');
});

test('a link with a product’s previous handle still opens its page', async () => {
  const { services } = await openScreen('/shop');
  await services.setValue('renamed', { [shirt.handle]: 'another-name' });
  openDeepLink(`corla://shop/PDP/${shirt.handle}`);
  await findTitle(shirt.style);
  await screen.findByRole('button', { name: 'Select a Size' });
});

test('the confirmation shows the item’s price in this bag', async () => {
  const { store } = await open(shirt);
  await press(size);
  await press('Add to Bag');
  await screen.findByText('Item Added To Your Bag');
  const { enterPromo } = await import('@/commerce/testing/enterPromo');
  await enterPromo('FRIENDS20');
  await act(() => fetchCart());
  const { subtotal } = store.getState().cart.data.value ?? {};
  // Once as the item's price and once as the subtotal.
  await waitFor(() => expect(screen.queryAllByText(i18n.currency(subtotal ?? 0))).toHaveLength(2));
});

test('the confirmation appears even if the size sheet was closed before the item was added', async () => {
  const { services } = await open(shirt);
  await press('Select a Size');
  await press(size);
  const releaseResponse = await services.hold({ service: 'storefront', match: 'cartCreate', times: 1 });
  await press('Add to Bag');
  await press('Close the modal!');
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Close the modal!' })).toBeNull());
  await releaseResponse();
  await screen.findByText('Item Added To Your Bag');
});

test('the confirmation does not open on top of another screen', async () => {
  const { getRoute, services, settle, store } = await open(shirt);
  await press(size);
  const releaseResponse = await services.hold({ service: 'storefront', match: 'cartCreate', times: 1 });
  await press('Add to Bag');
  openDeepLink('corla://shop/pindex/mens');
  await waitFor(() => expect(getRoute()?.params).toEqual({ categoryId: 'mens' }));
  await releaseResponse();
  await waitFor(() => expect(store.getState().cart.data.value?.itemCount).toBe(1));
  await settle();
  // A sheet fills the window, even above a covered screen.
  expect(screen.queryByText('Item Added To Your Bag', { includeHiddenElements: true })).toBeNull();
});

test('the collection’s name takes one request, even if the shopper may not see its first products', async () => {
  const { services, settle } = await openScreen(`/shop/PDP/${shirt.handle}?categoryId=archive-access`);
  await screen.findByRole('link', { name: 'Archive Access' });
  await settle();
  const requests = (await services.getReceivedRequests()).filter(({ body }) =>
    body.includes('"handle":"archive-access"'),
  );
  expect(requests).toHaveLength(1);
});

test('the shop’s default recommendations replace related products that failed to load, without the product itself', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services } = await openScreen('/shop');
  await services.intercept({ service: 'storefront', match: '"operationName":"productsByIds"', status: 500 });
  const [selected = shirt, next = shirt] = findCollection('cart')?.products ?? [];
  openDeepLink(`corla://shop/PDP/${selected.handle}`);
  await findTitle(selected.style);
  await screen.findByRole('image', { name: getTitle(next, 'en') });
  expect(screen.queryByRole('image', { name: getTitle(selected, 'en') })).toBeNull();
});

test('the heart shows whether a product is a favorite', async () => {
  await open(shirt);
  await findTitle(shirt.style);
  const heart = await screen.findByRole('button', { name: 'Favorite Button', selected: false });
  fireEvent.press(heart);
  await waitFor(() => expect(heart).toBeSelected());
});

test('a product opened from a list shows its known details, and the rest can be retried', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services } = await open(shirt);
  const [tile] = await screen.findAllByRole('image', { name: / - / });
  await services.intercept({ ...productRequest, delayMs: 500, status: 500, times: 3 });
  if (tile) fireEvent.press(tile);
  await findTitle(tile?.props.accessibilityLabel.split(' - ')[0]);
  expect(screen.queryByRole('button', { name: 'Select a Size' })).toBeNull();
  await press('Retry');
  await screen.findByRole('button', { name: 'Select a Size' });
});

test('a product in a carousel prompts for the size, and sizes that failed to load can be retried', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services } = await open(shirt);
  await screen.findByText('Recommended For You');
  await services.intercept({ ...productRequest, status: 500, times: 4 });
  await press('Add to Bag');
  await press('Retry');
  await waitFor(() => expect(screen.queryAllByText('Size Guide').length).toBe(2));
});

test('a color stays visible until the next one has loaded, even if that takes a retry', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services } = await open(shirt);
  const otherProduct = findOtherColor(shirt);
  const swatch = await screen.findByLabelText(otherProduct?.handle ?? '');
  await services.intercept({ ...productRequest, delayMs: 500, status: 503, body: {}, times: 1 });
  fireEvent.press(swatch);
  expect(screen.getByLabelText(`${shirt.style} - ${shirt.color}`)).toBeOnTheScreen();
  // The button is busy, so that a quick press doesn't buy the previous color.
  expect(screen.getAllByRole('button', { name: 'Select a Size' }).at(-1)).toBeBusy();
  await screen.findByLabelText(`${shirt.style} - ${otherProduct?.color}`);
});

test('a color that fails to load leaves the previous one visible, not the first one', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services } = await open(findProduct(({ handle }) => handle === 'wadden-runner-pine'));
  fireEvent.press(await screen.findByLabelText('wadden-runner-lilac'));
  await screen.findByLabelText('Wadden Runner - Lilac');
  await services.intercept({ ...productRequest, status: 500, body: {} });
  fireEvent.press(screen.getByLabelText('wadden-runner-grey-marl'));
  const getButton = () => screen.getAllByRole('button', { name: 'Select a Size' }).at(-1);
  expect(getButton()).toBeBusy();
  await waitFor(() => expect(getButton()).not.toBeBusy());
  expect(screen.getByLabelText('Wadden Runner - Lilac')).toBeOnTheScreen();
});

test('a color that is known from a list but failed to load can be retried', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services } = await open(shirt);
  const otherProduct = findOtherColor(shirt);
  const { productsQuery } = await import('@/commerce/products/queries/productQuery');
  const { fetchProduct } = await import('@/commerce/storefront/shop');
  const { id } = await fetchProduct(otherProduct?.handle ?? '');
  await productsQuery([id]).fetch();
  const swatch = await screen.findByLabelText(otherProduct?.handle ?? '');
  await services.intercept({ ...productRequest, status: 503, body: {}, headers: { 'retry-after': '60' } });
  fireEvent.press(swatch);
  await screen.findByRole('button', { name: 'Retry' });
  await services.reset();
  await press('Retry');
  await screen.findByRole('button', { name: /Coming Soon|Select a Size/ });
  expect(screen.getByLabelText(`${shirt.style} - ${otherProduct?.color}`)).toBeOnTheScreen();
});

test('the confirmation shows the added color, even if another one is visible by then', async () => {
  const { services } = await open(shirt);
  const otherProduct = findOtherColor(shirt);
  await press(size);
  const releaseResponse = await services.hold({ service: 'storefront', match: 'cartCreate', times: 1 });
  await press('Add to Bag');
  fireEvent.press(await screen.findByLabelText(otherProduct?.handle ?? ''));
  await screen.findByLabelText(`${shirt.style} - ${otherProduct?.color}`);
  await releaseResponse();
  await screen.findByText('Item Added To Your Bag');
  expect(screen.getByText(`${shirt.style} - ${shirt.color}`)).toBeOnTheScreen();
  expect(screen.getByText(`Size: ${size}`)).toBeOnTheScreen();
});

test('a failure to add one color is not shown for another color', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const tote = findProduct((product) => product.shape === 'tote' && findOtherColor(product) !== undefined);
  const { services } = await open(tote);
  await services.intercept({ service: 'storefront', match: 'cartCreate', status: 400, body: {} });
  await press('Add to Bag');
  await screen.findByText('Unable to Add to Bag');
  fireEvent.press(await screen.findByLabelText(findOtherColor(tote)?.handle ?? ''));
  await waitFor(() => expect(screen.queryByText('Unable to Add to Bag')).toBeNull());
});

test('after a failure, the button shows it for all sizes of the product', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services } = await open(shirt);
  await services.intercept({ service: 'storefront', match: 'cartCreate', status: 400, body: {} });
  await press(size);
  await press('Add to Bag');
  await screen.findByText('Unable to Add to Bag');
  await press(otherSize);
  expect(screen.getByText('Unable to Add to Bag')).toBeOnTheScreen();
});

test('another size can be added after the last item of one size', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const scarce = findProduct(
    (product) =>
      product.tags.every((tag) => COMMON_TAGS.includes(tag)) &&
      getVariants(product, 'US').some(({ stock }) => stock === 1) &&
      getVariants(product, 'US').some(({ stock }) => stock > 1),
  );
  const sizes = getVariants(scarce, 'US');
  const { store } = await open(scarce);
  const pressSize = (matchesStock: (stock: number) => boolean) =>
    press(sizes.find(({ stock }) => matchesStock(stock))?.size ?? '');
  await pressSize((stock) => stock === 1);
  await press('Add to Bag');
  await screen.findByText('Item Added To Your Bag');
  await press('Add to Bag');
  await screen.findByText('Max Quantity Reached');
  await pressSize((stock) => stock > 1);
  expect(screen.queryByText('Max Quantity Reached')).toBeNull();
  await press('Add to Bag');
  await waitFor(() => expect(store.getState().cart.data.value?.itemCount).toBe(2));
});

test('a product with a quantity limit can be added again after it was removed from the bag', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const limited = findProduct(({ tags }) => tags.includes('limit-quantity'));
  const { store } = await open(limited);
  await press(getVariants(limited, 'US').find(({ stock }) => stock > 1)?.size ?? '');
  await press('Add to Bag');
  await screen.findByText('Item Added To Your Bag');
  await press('Add to Bag');
  await screen.findByText("You've reached the quantity limit for this product");
  const [line] = store.getState().cart.data.value?.items ?? [];
  await act(() => removeItemsFromCart(line?.id ?? ''));
  await press('Max Quantity Reached');
  await waitFor(() => expect(store.getState().cart.data.value?.itemCount).toBe(1));
});

test('a violated sale rule is shown with the shop’s own message', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const message = 'Only 1 per customer during the sale.';
  const { services } = await open(shirt);
  await services.setValue('limits', { [shirt.handle]: { code: 'VALIDATION_CUSTOM', message, most: 1 } });
  await press(size);
  await press('Add to Bag');
  await screen.findByText('Item Added To Your Bag');
  await press('Add to Bag');
  await screen.findByText(message);
});

const isView = g.object({ name: g.literal('Viewed Product') });

const getProductViews = () => recordedCalls.flatMap(({ args }) => args).filter((arg) => isView(arg));

test('a product view is reported once per visit, even if the gates render the page again', async () => {
  recordedCalls.length = 0;
  await open(shirt);
  await findTitle(shirt.style);
  const home = getRootState()?.routes;
  await act(async () => navigationRef.resetRoot({ routes: [{ name: 'CreateAccountGate' }] }));
  await act(async () => navigationRef.resetRoot({ routes: home ?? [] }));
  await findTitle(shirt.style);
  expect(getProductViews()).toHaveLength(1);
  openDeepLink(`corla://products/${findOtherColor(shirt)?.handle}`);
  await waitFor(() => expect(getProductViews()).toHaveLength(2));
});

test('the view of a product that is opened from a list is reported once, with its price', async () => {
  await open(shirt);
  const [tile] = await screen.findAllByRole('image', { name: / - / });
  recordedCalls.length = 0;
  if (tile) fireEvent.press(tile);
  await screen.findByRole('button', { name: 'Select a Size' });
  expect(getProductViews()).toMatchObject([{ properties: { Price: expect.stringMatching(/\d/) } }]);
});

test('the price is that of the selected size, on the page and in the confirmation', async () => {
  const candle = findProduct(
    ({ shape, tags, wasPrice }) => shape === 'candle' && !wasPrice && !tags.includes('hide-price'),
  );
  const [small, large] = getVariants(candle, 'US');
  await open(candle);
  const countPrices = (price = `$${large?.price}.00`) => screen.queryAllByText(price).length;
  const range = `$${small?.price}.00–$${large?.price}.00`;
  await screen.findByText('Recommended For You');
  const [rangeBefore, largeBefore] = [countPrices(range), countPrices()];
  await press(large?.size ?? '');
  expect([countPrices(range), countPrices()]).toEqual([rangeBefore - 1, largeBefore + 1]);
  await press('Add to Bag');
  await screen.findByText('Item Added To Your Bag');
  // The confirmation shows the item's price, and the same amount as the subtotal.
  expect(countPrices()).toBe(largeBefore + 3);
  const event = recordedCalls.findLast(({ call }) => call === 'add_to_bag');
  expect(event?.args).toMatchObject([{ value: large?.price }]);
});

test('the price range excludes sold-out sizes, on the page and in the size sheet', async () => {
  const candle = findProduct((product) => {
    const [small, large] = getVariants(product, 'US');
    return product.shape === 'candle' && small?.stock === 0 && Boolean(large?.stock);
  });
  const price = `$${getVariants(candle, 'US')[1]?.price}.00`;
  await open(candle);
  await findTitle(candle.style);
  await screen.findByText('Recommended For You');
  const before = screen.getAllByText(price).length;
  await press('Select a Size');
  await waitFor(() => expect(screen.queryAllByText(price)).toHaveLength(before + 1));
});

test('a member’s price range starts at the lowest member price, and a size on sale gets no further discount', async () => {
  // Every 13th product has member discounts (`memberDiscounts.ts`).
  const candle = findProduct(
    ({ number, shape, wasPrice }) => shape === 'candle' && number % 13 === 0 && !wasPrice,
  );
  const { settle } = await open(candle, 'noor');
  await findTitle(candle.style);
  await settle();
  const { read, write } = productQuery(candle.handle);
  const product = read();
  if (!product) throw new Error('The product is missing.');
  const usd = (amount: number) => ({ currencyCode: 'USD', value: new Big(amount) });
  const variants = product.variants?.map((variant, index) => ({
    ...variant,
    available: true,
    ...(index === 0 ? { originalPrice: usd(90), price: usd(80) } : { price: usd(100) }),
  }));
  write({ ...product, minPrice: usd(80), maxPrice: usd(100), variants });
  await screen.findByText('$70.00–$80.00');
  expect(screen.getByText('$80.00–$100.00')).toBeOnTheScreen();
});

test('jeans are selected by size and length, and only in combinations that are for sale', async () => {
  const jeans = findProduct(
    (product) =>
      product.shape === 'jeans' &&
      ['31 / 30', '31 / 32'].every(
        (size) => getVariants(product, 'US').find((variant) => variant.size === size)?.stock === 0,
      ),
  );
  await open(jeans);
  await press('31');
  // Only one length is left in this size.
  expect(screen.getByRole('button', { name: '34', selected: true })).toBeOnTheScreen();
  await press('30');
  expect(screen.getByRole('button', { name: '31' })).not.toBeSelected();
  expect(screen.getByText('Select Size / Length')).toBeOnTheScreen();
  await press('Select Size / Length');
  // The sheet starts with the page's selection.
  await waitFor(() =>
    expect(screen.queryAllByRole('button', { name: '30', selected: true })).toHaveLength(2),
  );
  await press('Close the modal!');
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Close the modal!' })).toBeNull());
  await press('33');
  await press('Add to Bag');
  await screen.findByText('Item Added To Your Bag');
  expect(screen.getByText('Size: 33')).toBeOnTheScreen();
  expect(screen.getByText('Length: 30')).toBeOnTheScreen();
});

test('a full or partial selection on a page is still there when the shopper comes back from other products', async () => {
  const jeans = findProduct(({ shape }) => shape === 'jeans');
  const inStock = getVariants(jeans, 'US').find(({ stock }) => stock > 0);
  const [name] = inStock?.size.split(' / ') ?? [];
  const { getRoute } = await open(jeans);
  const waitForPage = ({ handle }: Product) =>
    waitFor(() => expect(getRoute()?.params).toEqual({ id: handle }));
  fireEvent.press(await screen.findByRole('button', { name, selected: false }));
  const findCardSizeButton = (size: string) => screen.findByRole('menu', { name: size });
  fireEvent.press(await findCardSizeButton('S'));
  await press('L');
  await findCardSizeButton('L');
  await press('Close the modal!');

  const otherProducts = catalog.filter(({ shape }) => shape === 'tote').slice(0, 3);
  for (const otherProduct of otherProducts) {
    openDeepLink(`corla://shop/PDP/${otherProduct.handle}`);
    await waitForPage(otherProduct);
  }
  // The jeans' page unmounts its content.
  await waitFor(() => expect(screen.queryByText('Length:', { includeHiddenElements: true })).toBeNull());
  for (const page of [...otherProducts.slice(0, -1).reverse(), jeans]) {
    await pressBack();
    await waitForPage(page);
  }
  await screen.findByRole('button', { name, selected: true });
  await findCardSizeButton('L');
});

const membersOnlyProduct = findProduct(({ tags }) => tags.includes('ll-archive-access'));
const notice = /This product is not available/;

test('a product for members is shown to members only, and guests see a sign-in prompt', async () => {
  const { services } = await open(membersOnlyProduct);
  await screen.findByText(/Sign in to see whether/);
  expect(screen.queryByText(notice)).toBeNull();
  await authorizeCustomer(services, 'june@corla.test');
  await act(() => syncCustomerAccountAuthState());
  await findTitle(membersOnlyProduct.style);
});

test('a member who has just been given access does not see that a product is unavailable', async () => {
  const { services, settle } = await open(membersOnlyProduct, 'theo');
  await screen.findByText(notice);
  const body = { data: { customer: { tags: ['ll-archive-access'] } } };
  await services.intercept({
    service: 'customerAccount',
    match: 'CustomerTags',
    status: 200,
    body,
    delayMs: 500,
  });
  void customerTagsQuery().invalidate();
  await settle(200);
  expect(screen.queryByText(notice)).toBeNull();
  await findTitle(membersOnlyProduct.style);
});

test.each(['FetchCustomer {', 'FetchCustomerTags'])(
  'a product for members is not shown as unavailable to a member if "%s" fails',
  async (match) => {
    jest.spyOn(console, 'error').mockImplementation();
    const { services } = await openScreen('/shop');
    screen.unmount();
    await services.intercept({ service: 'customerAccount', match, status: 500 });
    await open(membersOnlyProduct, 'june');
    await screen.findByRole('button', { name: 'Retry' });
    expect(screen.queryByText(notice)).toBeNull();
  },
);
