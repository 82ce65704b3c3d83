import { env } from '@framework/env/env';
import { connectApp } from '@services/testing/connectApp';
import { createFullIntegration, type FullIntegration } from '.';

const services = connectApp();
let shop: FullIntegration;
let variantId: string;

beforeAll(async () => {
  shop = createFullIntegration(env.dataSource.shopify.shop.US);
  const { variants } = await shop.fetchProduct({ id: 'field-high-ecru' });
  variantId = variants.find(({ available }) => available)?.id ?? '';
});

const getOperations = async (from: number) =>
  (await services.getReceivedRequests()).slice(from).map(({ body }) => JSON.parse(body).operationName);

test('the first product creates the cart, and later changes go to the same cart', async () => {
  const before = (await services.getReceivedRequests()).length;
  const cart = await shop.addCartItem({ variantId, quantity: 2 });
  expect(cart).toMatchObject({
    itemCount: 2,
    items: [{ slug: 'field-high-ecru', quantity: 2, variant: { id: variantId } }],
    webviewCheckoutUrl: expect.stringContaining('http'),
  });
  expect(cart.total.value.eq(cart.items[0]?.totalPrice.value ?? 0)).toBe(true);
  expect(await getOperations(before)).toEqual(['cartApiObjectCreate', 'cartApiLinesAdd']);

  const id = cart.items[0]?.id ?? '';
  expect(await shop.updateCartItem({ id, quantity: 1 })).toMatchObject({ id: cart.id, itemCount: 1 });
  expect(await shop.fetchCart()).toMatchObject({ id: cart.id, itemCount: 1 });
  expect(await shop.removeCartItem({ id })).toMatchObject({ id: cart.id, itemCount: 0, items: [] });
});

test('adding a product without a size sends no request', async () => {
  const before = (await services.getReceivedRequests()).length;
  await expect(shop.addCartItem({ quantity: 1 })).rejects.toMatchObject({
    errors: [{ message: expect.stringContaining('variantId is required') }],
  });
  expect(await getOperations(before)).toEqual([]);
});

test('a refused change fails, even if the response contains the cart', async () => {
  const { id } = await shop.fetchCart();
  const refused = shop.addCartItem({ variantId: 'gid://shopify/ProductVariant/1', quantity: 1 });
  await expect(refused).rejects.toEqual({
    errors: [{ code: expect.any(String), message: expect.any(String) }],
  });
  expect((await shop.fetchCart()).id).toBe(id);
});

test('a cart that could not be created is created by the next request', async () => {
  await services.intercept({ service: 'storefront', match: 'cartApiObjectCreate', times: 1, status: 500 });
  await expect(shop.fetchCart()).rejects.toEqual({
    errors: [{ message: 'Could not resolve a valid cartId.' }],
  });
  expect(await shop.fetchCart()).toMatchObject({ itemCount: 0 });
});
