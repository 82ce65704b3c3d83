import { render, screen, userEvent } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { AddToCart } from './AddToCart';
import { sampleProduct } from './sampleProduct';

type Props = Partial<ComponentProps<typeof AddToCart>>;

const ERROR = 'Quantity and VariantID must be defined to add to cart';

/** Renders the component, and returns the result of each press on "Add to Cart". */
function setUp() {
  const addToCart = jest.fn(async (variantId: string, quantity: number) => `${quantity} ${variantId}`);
  const results: Promise<unknown>[] = [];
  const createUi = (props: Props) => (
    <AddToCart
      commerceDataSource={{ addToCart }}
      onAddToCart={(result) => void results.push(result.catch(({ message }) => message))}
      product={sampleProduct}
      {...props}
    />
  );
  const add = async () => {
    await press('Add to Cart');
    return results.at(-1);
  };
  return { add, addToCart, createUi };
}

const press = (name: string) => userEvent.press(screen.getByRole('button', { name }));

test('the selected variant is added to the bag in the displayed quantity', async () => {
  const onChangeOption = jest.fn();
  const { add, createUi } = setUp();
  await render(createUi({ onChangeOption, stepperProps: { countUpperLimit: 3 } }));
  expect(await add()).toBe('1 moss-s');
  await press('M');
  await press('Increase');
  await press('Increase');
  expect(screen.getByText('3')).toBeOnTheScreen();
  expect(await add()).toBe('3 moss-m');
  await press('Rust');
  expect(await add()).toBe('3 rust-m');
  await press('S');
  expect(await add()).toBe(ERROR);
  expect(onChangeOption.mock.calls).toEqual([
    ['Size', 'M', sampleProduct.variants[1]],
    ['Color', 'Rust', sampleProduct.variants[2]],
    ['Size', 'S', undefined],
  ]);
});

test('another product starts with its own first variant', async () => {
  const { add, createUi } = setUp();
  await render(createUi({}));
  await press('M');
  await screen.rerender(
    createUi({
      product: { ...sampleProduct, id: 'coat', variants: [{ id: 'coat-s', optionValues: [], title: 'S' }] },
    }),
  );
  expect(screen.queryAllByRole('button', { selected: true })).toEqual([]);
  expect(await add()).toBe('1 coat-s');
});

test('options selected before the variants have loaded apply afterwards', async () => {
  const { add, createUi } = setUp();
  await render(createUi({ product: { ...sampleProduct, variants: [] } }));
  await press('M');
  expect(await add()).toBe(ERROR);
  await screen.rerender(createUi({}));
  expect(await add()).toBe('1 moss-m');
});

test.each<[string, Props, string]>([
  ['a product without variants by its own id', { product: { id: 'card' } }, '1 card'],
  ['no product with an empty list of variants', { product: { id: 'card', variants: [] } }, ERROR],
  ['the variant set by the caller', { defaultVariantId: 'rust-m' }, '1 rust-m'],
  ['no variant with an unknown id', { defaultVariantId: 'unknown' }, ERROR],
  ['the quantity set by the caller', { stepperProps: { count: 5 } }, '5 moss-s'],
])('adds %s', async (_name, props, outcome) => {
  const { add, createUi } = setUp();
  await render(createUi(props));
  expect(await add()).toBe(outcome);
});

test('adds the variant set by the caller, regardless of the selection', async () => {
  const { add, createUi } = setUp();
  await render(createUi({ defaultVariantId: 'moss-s' }));
  await press('M');
  expect(await add()).toBe('1 moss-s');
  await screen.rerender(createUi({ defaultVariantId: 'moss-m' }));
  expect(await add()).toBe('1 moss-m');
});

test('a quantity of 0 adds nothing, and an unhandled failure is logged', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const { addToCart, createUi } = setUp();
  await render(createUi({ onAddToCart: undefined }));
  await press('Decrease');
  await press('Add to Cart');
  expect(addToCart).not.toHaveBeenCalled();
  expect(warn).toHaveBeenCalledWith(new Error(ERROR));
  warn.mockRestore();
});
