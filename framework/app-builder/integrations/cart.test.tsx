import { createObservableValue } from '@framework/state/createExternalState';
import type { AsyncState } from '../store/asyncState';
import { useInstance } from '../store/pageStore';
import { useCartState } from './createCartInstance';
import { renderDomainHook } from './testing/renderDomainHook';

const soldOut = () => Promise.reject(new RangeError('Sold out'));

async function start(cart: AsyncState<object | undefined>, changes: object) {
  const store = createObservableValue(cart);
  const page = await renderDomainHook('cart', { shop: { cart: store, ...changes } }, () => {
    const instance = useInstance('cart');
    return { ...instance, state: useCartState(instance) };
  });
  return { ...page, setCart: (payload?: object) => store.setState({ status: 'success', payload }) };
}

test('all changes are sent at once, and the cart stays visible until the last response', async () => {
  const responses: (() => void)[] = [];
  const updateCartItem = jest.fn(() => new Promise<void>((resolve) => responses.push(resolve)));
  const { runAndWait: run, setCart } = await start(
    { status: 'loading', payload: undefined },
    { updateCartItem },
  );
  const { state } = await run((cart) => cart.updateCartItem?.({ id: 'shoe', quantity: 1 }));
  expect(state.status).toBe('loading');
  await run((cart) => cart.updateCartItem?.({ id: 'shoe', quantity: 2 }));
  expect(updateCartItem).toHaveBeenCalledTimes(2);
  const payload = { itemCount: 2 };
  await run(() => {
    setCart(payload);
    responses[0]?.();
  });
  expect((await run(() => {})).state).toEqual({ status: 'loading-more', payload });
  expect((await run(() => responses[1]?.())).state).toEqual({ status: 'success', payload });
});

test('the reason of a refused change stays visible until a later change, or until there is another cart', async () => {
  const page = await start(
    { status: 'success', payload: { id: 'first' } },
    { addCartItem: soldOut, removeCartItem: () => new Promise((resolve) => setTimeout(resolve)) },
  );
  const { runAndWait: run, setCart } = page;
  const refusal = { status: 'failure', failure: 'RangeError: Sold out' };
  const add = () => run((cart) => cart.addCartItem?.({ productId: 'shoe' }));
  expect((await add()).state).toEqual({ ...refusal, payload: { id: 'first' } });
  const changed = { id: 'first', itemCount: 1 };
  expect((await run(() => setCart(changed))).state).toEqual({ ...refusal, payload: changed });
  expect((await run(() => setCart())).state).toEqual({ status: 'success' });
  const both = await run((cart) => {
    cart.removeCartItem?.({ id: 'sock' });
    cart.addCartItem?.({ productId: 'shoe' });
  });
  expect(both.state).toEqual(refusal);
  expect((await run((cart) => cart.removeCartItem?.({ id: 'sock' }))).state).toEqual({ status: 'success' });
});
