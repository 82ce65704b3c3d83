import { renderDomainHook } from '../testing/renderDomainHook';
import { useCart } from './cartHooks';

const start = (implementation: object) =>
  renderDomainHook('cart', { shop: implementation }, () => useCart().getCartInstance());

test('sends changes to a cart one after another, and keeps the cart visible', async () => {
  const calls: { quantity: number; settle: () => void }[] = [];
  const { runAndWait: run } = await start({
    updateCartItem: ({ quantity }: { quantity: number }) =>
      new Promise((resolve, reject) =>
        calls.push({
          quantity,
          settle: () =>
            quantity > 2 ? reject(new RangeError('Sold out')) : resolve({ itemCount: quantity }),
        }),
      ),
    fetchCart: () => ({ itemCount: 0 }),
  });
  expect((await run((cart) => cart?.updateCartItem({ id: 'shoe', quantity: 1 })))?.cart.status).toBe(
    'loading',
  );
  await run((cart) => {
    cart?.updateCartItem({ id: 'shoe', quantity: 2 });
    cart?.updateCartItem({ id: 'shoe', quantity: 3 });
  });
  expect(calls).toHaveLength(1);
  const second = await run(() => calls[0]?.settle());
  expect(second?.cart).toEqual({ status: 'loading-more', payload: { itemCount: 1 } });
  await run(() => calls[1]?.settle());
  const refused = await run(() => calls[2]?.settle());
  expect(refused?.cart).toEqual({
    status: 'failure',
    payload: { itemCount: 2 },
    failure: 'RangeError: Sold out',
  });
  // The refusal stays visible when the cart changes elsewhere, until the shopper makes another change.
  const synced = await run((cart) => cart?.syncCart());
  expect(synced?.cart).toEqual({ ...refused?.cart, payload: { itemCount: 0 } });
  const refetched = await run((cart) => cart?.fetchCart());
  expect(refetched?.cart).toEqual({ status: 'success', payload: { itemCount: 0 } });
});

test('keeps an error visible until there is a cart, and removes it together with the cart', async () => {
  let cart: object | undefined;
  const { runAndWait: run } = await start({
    addCartItem: () => Promise.reject(new RangeError('Sold out')),
    fetchCart: () => cart,
  });
  const sync = async () => (await run((instance) => instance?.syncCart()))?.cart;
  await run((instance) => instance?.addCartItem({ productId: 'shoe' }));
  expect(await sync()).toEqual({ status: 'failure', failure: 'RangeError: Sold out' });
  cart = { itemCount: 1 };
  expect(await sync()).toMatchObject({ status: 'failure', payload: cart });
  cart = undefined;
  expect(await sync()).toEqual({ status: 'success' });
});
