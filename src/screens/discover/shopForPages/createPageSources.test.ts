import type { CartAddition } from '@framework/app-builder/integrations/createCartInstance';
import { content, env } from '@framework/env/env';
import { encodeId, extractNumericId } from '@framework/storefront-api/ids';
import { toLocalServiceUrl } from '@platform/network/localServiceUrl';
import { allProducts } from '@services/seed/products';
import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { waitFor } from '@tests/harness/waitFor';
import { APP_CHECK_TOKEN_KEY } from '@/core/constants';
import { startAttestation } from '@/core/network/appCheck';
import { queryClient } from '@/core/query/queryClient';
import { syncCustomerAccountAuthState } from '@/customer/account/syncCustomerAccountAuthState';
import { destroyCart, fetchCart } from '@/customer/cart/cart';
import { injectStore } from '@/shell/launch/injectStore';
import { watchRemoval } from '@/state/query/removeQueries';
import { isAuthenticatedSelector } from '@/state/selectors/auth';
import { store } from '@/state/store';
import { createPageSources } from './createPageSources';
import { getHostsWithoutPageScripts } from './hostsWithoutPageScripts';

const { dispatch } = store;

const services = connectApp();
const sources = createPageSources();
const { shop: bag } = sources.cart;
const { shop: account } = sources.account;
const { fetchProduct } = sources.product.shop;
const { shop: legacy } = sources.legacy;
/** Returns the bag as pages show it. */
const getPageCart = () => bag.cart.getState().payload;

const add = async (item: CartAddition) => {
  await bag.addCartItem(item);
  return getPageCart();
};

beforeAll(async () => {
  await startAttestation();
  injectStore();
  await syncCustomerAccountAuthState();
});
beforeEach(() => destroyCart());

const getBag = () => store.getState().cart.data.value;

/** Finds a product with the given tag and an available size, even if this customer may not buy it. */
async function findProduct(tag: string) {
  const { productQuery } = await import('@/commerce/products/queries/productQuery');
  for (const { handle } of allProducts.filter(({ tags }) => tags.includes(tag))) {
    const product = await productQuery(handle).fetch();
    const variant = product?.variants?.find(({ available }) => available);
    if (variant) return { productId: product?.id, title: product?.title, variantId: variant.id };
  }
  throw new Error(`No product is tagged "${tag}".`);
}

const getAttributeKeys = () => getBag()?.items[0]?.data.attributes?.map(({ key }) => key);

const NOT_AVAILABLE = 'This product is not available at this time. Please check back soon.';

test('the scripts of pages are blocked on all hosts where customers sign in, pay or return products', async () => {
  const { returnsPages, webDomain } = content;
  const pages = [
    'https://orders.corla.test',
    returnsPages.US,
    returnsPages.JP,
    env.corla.baseUrl.GB,
    env.dataSource.shopify.drawing.EU.baseUrl,
  ];
  const hosts = pages.map((page) => new URL(toLocalServiceUrl(page)).hostname);
  expect(await getHostsWithoutPageScripts()).toEqual(expect.arrayContaining([...hosts, webDomain]));
});

test('a published page and the app share one bag, and its lines have the app’s attributes', async () => {
  expect(getPageCart()).toBeUndefined();
  const added = await add(await findProduct('footwear'));
  const line = getBag()?.items[0];
  expect(added).toMatchObject({ id: getBag()?.id, itemCount: 1, items: [{ id: line?.id }] });
  expect(getAttributeKeys()).toEqual(['inApp']);

  const id = line?.id ?? '';
  await bag.updateCartItem({ id, quantity: 2 });
  expect([getPageCart()?.itemCount, getBag()?.itemCount]).toEqual([2, 2]);
  await bag.removeCartItem({ id });
  expect(getPageCart()).toMatchObject({ itemCount: 0, items: [] });
});

test('a product that was just removed from the bag is not paid for on a page', async () => {
  await bag.addCartItem(await findProduct('footwear'));
  const { items = [] } = (await add(await findProduct('web-exclusive'))) ?? {};
  await services.intercept({ service: 'storefront', match: 'cartLinesRemove', delayMs: 300, times: 1 });
  const removed = bag.removeCartItem({ id: items[0]?.id ?? '' });
  expect(await bag.prepareCheckout()).toMatchObject({
    itemCount: 1,
    webviewCheckoutUrl: expect.stringMatching(/^http/),
  });
  await removed;
});

test('guests can’t see or buy products for members or from drawings on a page', async () => {
  const restricted = await findProduct('ll-archive-access');
  const { productId = '', title = '' } = restricted;
  const find = async (searchTerm: string) =>
    (await sources.search.shop.fetchProductResults({ searchTerm })).products;
  expect(await find('wadden')).not.toEqual([]);
  expect((await find(title)).map(({ id }) => id)).not.toContain(productId);
  await expect(fetchProduct({ id: productId })).rejects.toThrow(NOT_AVAILABLE);
  await expect(legacy.fetchProduct(productId)).rejects.toThrow(NOT_AVAILABLE);
  await expect(bag.addCartItem(restricted)).rejects.toEqual(NOT_AVAILABLE);
  const drawingProduct = await findProduct('drawing');
  await expect(bag.addCartItem(drawingProduct)).rejects.toEqual(NOT_AVAILABLE);
  await expect(bag.addCartItem({ variantId: drawingProduct.variantId })).rejects.toEqual(NOT_AVAILABLE);
  const availableProduct = await findProduct('limit-quantity');
  await expect(bag.addCartItem({ ...availableProduct, variantId: drawingProduct.variantId })).rejects.toEqual(
    'Select a Size',
  );
});

test('shows on a page why a product was not added to the bag', async () => {
  const limited = await findProduct('limit-quantity');
  await bag.addCartItem(limited);
  await expect(bag.addCartItem(limited)).rejects.toEqual(expect.stringMatching(/maximum|limit/i));
  await expect(bag.addCartItem({ productId: limited.productId })).rejects.toEqual('Select a Size');
  await expect(bag.addCartItem({ productId: '' })).rejects.toEqual(NOT_AVAILABLE);
  await services.intercept({ service: 'storefront', dropsRequest: true, times: 1 });
  await expect(bag.addCartItem({ productId: 'never-seen' })).rejects.toEqual(
    "This change didn't get through. Please try again.",
  );
  expect(getBag()?.itemCount).toBe(1);
});

test.each([
  ['coming-soon', 'Coming Soon'],
  ['In Store Only', 'In Store Only'],
  ['hide-price', NOT_AVAILABLE],
])('a product tagged "%s" can’t be added to the bag from a page', async (tag, reason) => {
  await expect(bag.addCartItem(await findProduct(tag))).rejects.toEqual(reason);
});

test('hides the same prices from a page as the app, for every selected size', async () => {
  const { productId = '' } = await findProduct('hide-price');
  const products = [await fetchProduct({ id: productId }), await legacy.fetchProduct(productId)];
  const productsAndVariants = products.flatMap(({ variants = [], ...product }) => [product, ...variants]);
  expect(productsAndVariants.length).toBeGreaterThan(products.length);
  expect(productsAndVariants.filter(({ price }) => price)).toEqual([]);
  expect(products[1]).not.toHaveProperty('rawResponse');
});

test('a page finds the size by the same name in every region', async () => {
  const { productId = '' } = await findProduct('footwear');
  const { options } = await fetchProduct({ id: productId });
  expect(options).toMatchObject([{ alias: 'Size' }]);
});

test('a page can add a size to the bag by its ID alone, in either form, and several at once', async () => {
  const { variantId } = await findProduct('footwear');
  await bag.addCartItem({ productId: '', variantId });
  expect(await add({ variantId: encodeId(variantId), quantity: 3 })).toMatchObject({
    items: [{ quantity: 4, variant: { id: variantId } }],
  });
});

test('only the size that was selected in a list is added to the bag', async () => {
  const { productId = '', variantId } = await findProduct('footwear');
  const { variants } = await fetchProduct({ id: productId });
  const size = variants.find(({ id }) => id === variantId)?.title;
  const addSize = (Size?: string) => add({ productId, selectedOptions: { Size } });
  expect(await addSize(size)).toMatchObject({ items: [{ quantity: 1, variant: { id: variantId } }] });
  for (const missing of ['XXS', undefined]) await expect(addSize(missing)).rejects.toEqual('Select a Size');
  // The only size that is left doesn't replace one that the shop has deleted.
  const deleted = { productId: 'cove-tote-olive', variantId: 'gid://shopify/ProductVariant/1' };
  await expect(bag.addCartItem(deleted)).rejects.toEqual('Select a Size');
});

/** A hoodie in six sizes, with the handle that records on pages contain. */
const HOODIE = 'foley-zip-hoodie-black';

test.each([
  ['its number on the web site', (id: string) => extractNumericId(id)],
  ['its previous handle', () => HOODIE],
])('both versions of the page components find and sell a product by %s', async (_what, getName) => {
  const { id, variants } = await fetchProduct({ id: HOODIE });
  const name = getName(id);
  const variantId = variants[0]?.id ?? '';
  queryClient.clear();
  await services.setValue('renamed', { [HOODIE]: 'new-name' });
  expect([(await legacy.fetchProduct(name)).id, (await fetchProduct({ id: name })).id]).toEqual([id, id]);
  for (const ids of [{ variantId }, { variantId: extractNumericId(variantId) }])
    expect(await add({ productId: name, ...ids })).toMatchObject({
      items: [{ variant: { id: variantId } }],
    });
  await services.setValue('renamed', {});
});

test.each([
  ['sold out', { stock: { [HOODIE]: 0 } }],
  ['"Coming Soon"', { tags: { [HOODIE]: ['mens', 'coming-soon'] } }],
  ['for members only', { tags: { [HOODIE]: ['mens', 'll-archive-access'] } }],
])('the first press adds a product to the bag that was %s when the page loaded it', async (_what, before) => {
  queryClient.clear();
  for (const [table, value] of Object.entries(before)) await services.setValue(table, value);
  const { productQuery } = await import('@/commerce/products/queries/productQuery');
  const { id: productId, variants } = (await productQuery(HOODIE).fetch()) ?? {};
  const item = { productId, variantId: variants?.[0]?.id };
  await expect(bag.addCartItem(item)).rejects.toBeDefined();
  for (const table of Object.keys(before)) await services.setValue(table, {});
  expect(await add(item)).toMatchObject({ itemCount: 1 });
});

test('a guest who presses “Sign out” on a page keeps the bag', async () => {
  await bag.addCartItem(await findProduct('footwear'));
  expect(await account.logout()).toEqual({ wasSuccess: false });
  expect(getBag()?.itemCount).toBe(1);
});

test('does not return an empty bag to a page if the bag fails to load', async () => {
  await bag.addCartItem(await findProduct('footwear'));
  dispatch({ type: 'cart/cleared' });
  await services.intercept({ service: 'storefront', dropsRequest: true, times: 1 });
  await fetchCart();
  const failure = expect.stringMatching(/check your connection/);
  expect(bag.cart.getState()).toEqual({ status: 'failure', failure });
});

test('a page gets only the first name of a customer, and is notified when they sign in or out', async () => {
  let changes = 0;
  const stop = watchRemoval('shopify', () => {
    changes += 1;
  });
  expect(await account.fetch()).toBeUndefined();

  await authorizeCustomer(services, 'june@corla.test');
  await syncCustomerAccountAuthState();
  expect(changes).toBeGreaterThan(0);
  expect(await account.fetch()).toEqual({ firstName: 'June' });
  expect(sources.account.shop).not.toHaveProperty('addresses');
  expect(sources.account.shop).not.toHaveProperty('orders');

  await bag.addCartItem(await findProduct('ll-archive-access'));
  // The product is not public, so its line needs a proof that it is bought in the app.
  expect(getAttributeKeys()).toEqual(['inApp', APP_CHECK_TOKEN_KEY]);

  changes = 0;
  await services.intercept({ service: 'identity', match: 'logout', delayMs: 1000 });
  const signOut = account.logout();
  const customerDuringSignOut = account.fetch();
  await waitFor(() => expect(isAuthenticatedSelector(store.getState())).toBe(false));
  // The guest's session has already started, and doesn't wait for the rest of the sign-out.
  expect(await Promise.race([signOut, account.fetch()])).toBeUndefined();
  expect(await signOut).toEqual({ wasSuccess: true });
  expect(await customerDuringSignOut).toBeUndefined();
  expect(changes).toBe(1);
  stop();
});

test('both versions of the page components show the price of the bag, in the currency that the shopper selected', async () => {
  const { changeCurrencyCountry } = await import('@/customer/cart/changeCurrencyCountry');
  await changeCurrencyCountry('AU');
  const { products } = await legacy.fetchProductIndex({ handle: 'mens-footwear', limit: 20 });
  const listed = products.find(
    ({ available, price, tags }) => available && price && !tags?.includes('drawing'),
  );
  const id = listed?.id ?? '';
  const productV2 = await fetchProduct({ id });
  const variantId = productV2.variants.find(({ available }) => available)?.id;
  const { items } = (await add({ variantId })) ?? {};
  const price = items?.[0]?.variant?.price;
  expect(price?.currencyCode).toBe('AUD');
  expect([listed?.price, (await legacy.fetchProduct(id)).price, productV2.price]).toEqual([
    price,
    price,
    price,
  ]);
});
