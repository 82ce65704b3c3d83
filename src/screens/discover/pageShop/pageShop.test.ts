import { goods } from '@services/seed/goods';
import { signInToApp } from '@services/testing/signInToApp';
import type { Running } from '@services/testing/startServices';
import { startServicesForApp } from '@services/testing/startServicesForApp';
import { handOverStore } from '@/app/launch/handOverStore';
import { ENTRY_CHECKOUT_TOKEN_KEY } from '@/core/constants';
import { startAttestation } from '@/core/network/attestation';
import { syncCustomerAccountAuthState } from '@/customer/account/syncCustomerAccountAuthState';
import { destroyCart, fetchCart } from '@/customer/cart/cart';
import { watchRemoval } from '@/state/query/removeQueries';
import { store } from '@/state/store';
import type { loadPageShop } from './pageShop';

const { dispatch } = store;

let running: Running;
let shop: ReturnType<Awaited<ReturnType<typeof loadPageShop>>['create']>;

beforeAll(async () => {
  running = await startServicesForApp();
  await startAttestation();
  handOverStore(store);
  await syncCustomerAccountAuthState(dispatch);
  shop = (await (await import('./pageShop')).loadPageShop()).create();
});
beforeEach(() => destroyCart(dispatch));
afterAll(() => running.close());

const getBag = () => store.getState().cart.data.value;

/** A product with such a tag, and a size of it that is there. */
async function openProduct(tag: string) {
  for (const { handle } of goods.filter(({ tags }) => tags.includes(tag))) {
    const { id: productId, variants } = await shop.fetchProduct({ id: handle });
    const variant = variants?.find(({ available }) => available);
    if (variant) return { productId, variantId: variant.id };
  }
  throw new Error(`Nothing is ${tag}.`);
}

test('what a page puts into the bag lies in the app’s own, with what the app says of it, and the other way round', async () => {
  expect(await shop.fetchCart()).toBeUndefined();
  const added = await shop.addCartItem(await openProduct('drawing'));
  const line = getBag()?.items[0];
  expect(added).toMatchObject({ id: getBag()?.id, itemCount: 1, items: [{ id: line?.id }] });
  // The public doesn't see it: the app has to prove itself.
  expect(line?.data.attributes?.map(({ key }) => key)).toEqual(['inApp', ENTRY_CHECKOUT_TOKEN_KEY]);

  const id = line?.id ?? '';
  expect(await shop.updateCartItem({ id, quantity: 2 })).toMatchObject({ itemCount: 2 });
  expect(getBag()?.itemCount).toBe(2);
  expect(await shop.removeCartItem({ id })).toMatchObject({ items: [] });
  await fetchCart(dispatch);
  expect(await shop.fetchCart()).toMatchObject({ itemCount: 0 });
});

test('a page finds for a guest what the app would show them, and nothing that is kept for members', async () => {
  const { productId } = await openProduct('ll-archive-access');
  const { title } = await shop.fetchProduct({ id: productId });
  const find = async (searchTerm: string) => (await shop.fetchProductResults({ searchTerm })).products;
  expect(await find('wadden')).not.toEqual([]);
  expect((await find(title)).map(({ id }) => id)).not.toContain(productId);
});

test('a page tells in the shopper’s words why something is not in the bag', async () => {
  const limited = await openProduct('limit-quantity');
  const because = (message: string) => ({ errors: [{ message }] });
  await shop.addCartItem(limited);
  await expect(shop.addCartItem(limited)).rejects.toEqual(because(expect.stringMatching(/maximum|limit/i)));
  await expect(shop.addCartItem({ productId: limited.productId })).rejects.toEqual(because('Select a Size'));
  expect(getBag()?.itemCount).toBe(1);
});

test('a page knows who is signed in to the app, and hears when they come and go', async () => {
  let changes = 0;
  const stop = watchRemoval('shopify', () => {
    changes += 1;
  });
  expect(await shop.account.fetch()).toBeUndefined();
  expect(await shop.addresses.fetchMany()).toEqual([]);

  await signInToApp(running, 'june@corla.test');
  await syncCustomerAccountAuthState(dispatch);
  expect(changes).toBeGreaterThan(0);
  expect(await shop.account.fetch()).toMatchObject({ email: 'june@corla.test', firstName: 'June' });
  expect(await shop.addresses.fetchMany()).toContainEqual(expect.objectContaining({ lastName: 'Okafor' }));
  expect(await shop.orders.fetchMany()).toContainEqual(
    expect.objectContaining({ items: expect.arrayContaining([expect.anything()]) }),
  );

  changes = 0;
  const leaving = shop.account.logout();
  const seenMeanwhile = shop.account.fetch();
  expect(await leaving).toEqual({ wasSuccess: true });
  expect(await seenMeanwhile).toBeUndefined();
  expect(changes).toBe(1);
  expect(await shop.orders.fetchMany()).toEqual([]);
  stop();
});
