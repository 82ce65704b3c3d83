import { createObservableValue } from '@framework/state/createExternalState';
import { fireEvent, screen } from '@testing-library/react-native';
import { SerializableText } from '../components/primitives/SerializableText';
import { AddToBagTrigger } from '../components/product/productTriggers';
import { pressButton, renderPage } from '../integrations/testing/renderPage';
import { SerializableRepeater } from '../repeaters/SerializableRepeater';
import { bind } from '../testing/bind';
import {
  CartZone,
  DecrementCartItemQuantityTrigger,
  IncrementCartItemQuantityTrigger,
  RemoveCartItemTrigger,
} from './cartZone';

type Lines = Record<string, number>;

/** A source with one cart, and a list of the changes it has received. */
function createSource(lines: Lines) {
  const requests: unknown[] = [];
  const getCart = () => ({
    status: 'success',
    payload: { items: Object.entries(lines).map(([id, quantity]) => ({ id, quantity })) },
  });
  const cart = createObservableValue(getCart());
  const respond = async (...request: unknown[]) => {
    requests.push(request);
    await Promise.resolve();
    cart.setState(getCart());
  };
  return {
    requests,
    source: {
      cart,
      updateCartItem({ id, quantity }: { id: string; quantity: number }) {
        lines[id] = quantity;
        return respond('update', id, quantity);
      },
      removeCartItem({ id }: { id: string }) {
        delete lines[id];
        return respond('remove', id);
      },
    },
  };
}

const page = (
  <CartZone nativeID="bag">
    <SerializableText slot="failure" text="No bag" />
    <SerializableText slot="success" text={bind('{{ $(CartZone).totalItemQuantity }} in the bag')} />
    <SerializableRepeater slot="success" type="list">
      <DecrementCartItemQuantityTrigger
        accessibilityLabel="Less"
        productId={bind('{{ $this.id }}')}
        quantity={bind('{{ $this.quantity }}')}
      />
      <IncrementCartItemQuantityTrigger
        accessibilityLabel="More"
        productId={bind('{{ $this.id }}')}
        quantity={bind('{{ $this.quantity }}')}
      />
      <RemoveCartItemTrigger accessibilityLabel="Remove" productId={bind('{{ $this.id }}')} />
    </SerializableRepeater>
    <IncrementCartItemQuantityTrigger accessibilityLabel="Anything" slot="success" />
  </CartZone>
);

test('triggers change the lines of the cart', async () => {
  const { requests, source } = createSource({ shoe: 2, sock: 3 });
  await renderPage('cart', { shop: source }, page);
  expect(screen.getByText('5 in the bag')).toBeOnTheScreen();
  await pressButton('More', 1);
  expect(screen.getByText('6 in the bag')).toBeOnTheScreen();
  await pressButton('Less');
  await pressButton('Remove', 1);
  expect(screen.getByText('1 in the bag')).toBeOnTheScreen();
  await pressButton('Anything');
  expect(requests).toEqual([
    ['update', 'sock', 4],
    ['update', 'shoe', 1],
    ['remove', 'sock'],
    ['update', '', 1],
  ]);
});

test('quick taps on the triggers of a line add up until the shop has responded', async () => {
  const { requests, source } = createSource({ shoe: 3, sock: 1 });
  await renderPage('cart', { shop: source }, page);
  const press = (name: string, line: number) =>
    fireEvent.press(screen.getAllByRole('button', { name })[line] ?? screen.root);
  press('More', 0);
  press('More', 0);
  press('Less', 0);
  press('More', 1);
  await pressButton('Less');
  await pressButton('Less');
  expect(requests).toEqual([
    ['update', 'shoe', 4],
    ['update', 'shoe', 5],
    ['update', 'shoe', 4],
    ['update', 'sock', 2],
    ['update', 'shoe', 3],
    ['update', 'shoe', 2],
  ]);
});

test.each([
  ['Less', ['update', 'shoe', 0]],
  ['Remove', ['remove', 'shoe']],
])('after "%s", further presses on a line that is being removed do nothing', async (name, request) => {
  const { requests, source } = createSource({ shoe: 1 });
  await renderPage('cart', { shop: source }, page);
  for (const next of [name, 'Less', 'More']) fireEvent.press(screen.getByRole('button', { name: next }));
  await pressButton('Remove');
  expect(requests).toEqual([request]);
});

test('a refused change leaves the lines visible with the reason, and the next change starts from them', async () => {
  const { requests, source } = createSource({ shoe: 2 });
  const updateCartItem = jest.fn(source.updateCartItem);
  await renderPage(
    'cart',
    { shop: { ...source, updateCartItem } },
    <CartZone>
      <SerializableText slot="failure" text={bind('{{ $(CartZone).cart.failure }}')} />
      {page.props.children.slice(1)}
    </CartZone>,
  );
  updateCartItem.mockRejectedValueOnce({ errors: [{ message: 'Two is all there is' }] });
  await pressButton('More');
  const texts = screen.getAllByText(/./).map(({ props }) => props.children);
  expect(texts).toEqual(['Two is all there is', '2 in the bag']);
  await pressButton('Less');
  expect(requests.at(-1)).toEqual(['update', 'shoe', 1]);
  expect(screen.getByText('1 in the bag')).toBeOnTheScreen();
  expect(screen.queryByText('Two is all there is')).toBeNull();
});

test('a refused addition to a bag that was never filled leaves the page visible', async () => {
  const addCartItem = () => Promise.reject('Select a Size');
  const cart = createObservableValue({ status: 'success', payload: undefined });
  await renderPage(
    'cart',
    { shop: { addCartItem, cart } },
    <CartZone>
      <AddToBagTrigger accessibilityLabel="Add" productId="shoe" slot="success" />
    </CartZone>,
  );
  await pressButton('Add');
  expect(screen.getByRole('button', { name: 'Add' })).toBeOnTheScreen();
});

test('without a shop the page shows a failure, and its triggers do nothing', async () => {
  await renderPage(
    'cart',
    {},
    <>
      {page}
      <RemoveCartItemTrigger accessibilityLabel="Remove" productId="shoe" />
    </>,
  );
  await pressButton('Remove');
  expect(screen.getByText('No bag')).toBeOnTheScreen();
  expect(screen.queryByText(/in the bag/)).toBeNull();
});
