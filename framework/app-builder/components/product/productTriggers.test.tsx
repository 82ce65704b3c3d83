import { FormZone } from '@framework/app-builder/forms/FormZone';
import { SerializableTextInput } from '@framework/app-builder/forms/inputs/SerializableTextInput';
import { pressButton, renderPage } from '@framework/app-builder/integrations/testing/renderPage';
import { ProductProvider } from '@framework/app-builder/repeaters/ProductProvider';
import { SerializableRepeater } from '@framework/app-builder/repeaters/SerializableRepeater';
import { bind } from '@framework/app-builder/testing/bind';
import { CartZone } from '@framework/app-builder/zones/cartZone';
import { createObservableValue } from '@framework/state/createExternalState';
import { screen } from '@testing-library/react-native';
import { type ComponentProps, Fragment, type ReactNode } from 'react';
import { LocalDynamicDataZone } from '../feed';
import { SerializableText } from '../primitives/SerializableText';
import { SerializableView } from '../primitives/SerializableView';
import { TabZone } from '../tabs';
import { ProductZoneV2 } from './ProductZoneV2';
import { AddToCartTrigger, IncrementQuantityTrigger, SelectOptionTrigger } from './productTriggers';

const toVariant = (id: string) => ({ id, optionValues: [{ name: 'サイズ', alias: 'Size', value: id }] });
const shirt = { id: 'shirt', variants: ['S', 'M'].map(toVariant) };

const wrapInProduct = (product: object, triggers: ReactNode) => (
  <ProductProvider product={{ ...product }}>{triggers}</ProductProvider>
);

const cart = createObservableValue({ status: 'success', payload: { items: [] } });

test.each([
  { between: Fragment, selected: 'M', expected: { productId: 'shirt', quantity: 2, variantId: 'M' } },
  {
    between: Fragment,
    selected: undefined,
    expected: { productId: 'shirt', quantity: 2, selectedOptions: {} },
  },
  ...[CartZone, FormZone, LocalDynamicDataZone, TabZone].map((between) => ({
    between,
    selected: 'M',
    expected: { productId: 'shirt', quantity: 2, variantId: 'M' },
  })),
])(
  'two shirts of the size $selected are added to the bag, regardless of zones in between',
  async ({ between: Between, selected, expected }) => {
    const addCartItem = jest.fn(async () => {});
    await renderPage(
      'cart',
      { shop: { addCartItem, cart } },
      wrapInProduct(
        shirt,
        <Between>
          <SerializableView slot="success">
            <SelectOptionTrigger accessibilityLabel="Size" name="Size" value={selected} />
            <IncrementQuantityTrigger accessibilityLabel="More" />
            <AddToCartTrigger accessibilityLabel="Add" />
          </SerializableView>
        </Between>,
      ),
    );
    for (const label of ['Size', 'More']) await pressButton(label);
    // The clock is stopped, so that two taps are always a double tap.
    const clock = jest.spyOn(performance, 'now').mockReturnValue(performance.now());
    for (const label of ['Add', 'Add']) await pressButton(label);
    clock.mockImplementation(Date.now);
    expect(addCartItem.mock.calls).toEqual([[expected]]);
  },
);

const renderRepeater = (item: object, data: ComponentProps<typeof SerializableRepeater>['data'] = [item]) => (
  <SerializableRepeater data={data} type="list">
    <SerializableText text={bind('In {{ $(ProductZone).title | onError :"nothing" }}')} />
    <SelectOptionTrigger accessibilityLabel="Size" name="Size" value="M" />
    <AddToCartTrigger accessibilityLabel="Add" />
  </SerializableRepeater>
);

const OWN_ID = 'gid://shopify/Product/5';
const parentProduct = { handle: 'shirt', id: OWN_ID, title: 'Shirt' };
const image = 'https://cdn.test/products/photo';

test.each([
  ['a listed product', { id: 'tote', images: [], options: [], slug: 'tote' }, 'tote'],
  ['a product with its stock', { handle: 'tote', quantity: 12 }, 'tote'],
  ['a suggested product', { id: 'gid://shopify/Product/7', value: 'Tote' }, 'gid://shopify/Product/7'],
  ['a product of another service', { id: 7, price: 400, rating: 5 }, '7'],
  ['a product with a label', { id: 7, image, label: 'Tote', price: 400 }, '7'],
  ['a product with a label and a handle', { handle: 'tote', id: 7, label: 'Tote' }, 'tote'],
  ['a product with a description', { body: 'Canvas', handle: 'tote', id: 7 }, 'tote'],
  ['a search result', { price: 400, product_id: 5000055, title: 'Tote' }, '5000055'],
  ['a size of another product', { id: 'M', price: 400, product_id: 6, title: 'M' }, '6'],
  ['a link to a product', { link: 'https://corla.test/en/collections/bags/products/t%C3%B4te?v=1' }, 'tôte'],
  ['a product without any name', { image, price: 400, title: 'Tote' }, ''],
  ['another color', { image, product: 'tote-olive ', swatch: 'Tote - Olive' }, 'tote-olive'],
  ['another color, by its id', { product: 'gid://shopify/Product/6' }, 'gid://shopify/Product/6'],
  ['another color in a row of this product', { product: 'tote-olive', product_id: 5 }, 'tote-olive'],
  ['a link with a title', { link: '/products/tote', product: 'Canvas Tote' }, 'tote'],
  ['a number with a title', { id: 7, image, price: 400, product: 'トート' }, '7'],
  ['a variant', { id: 'M', optionValues: [], price: 400 }, OWN_ID],
  ['a size', { id: 'M', title: 'M' }, OWN_ID],
  ['a size with a label', { id: 'M', label: 'M', price: 400 }, OWN_ID],
  ['a size with a product id', { id: 'M', price: 400, product_id: 5, title: 'M' }, OWN_ID],
  ['a color', { image, title: 'Black' }, OWN_ID],
  ['an image', { id: 'front', uri: 'https://cdn.test/shirt.jpg' }, OWN_ID],
  ['a review', { body: 'Fits', id: 'review', images: [], rating: 5 }, OWN_ID],
  ['a review that links to its product', { body: 'Fits', id: 'review', url: '/products/shirt' }, OWN_ID],
])(
  'in a list within another product, a button on %s adds one piece of the expected product',
  async (_, item, productId) => {
    const addCartItem = jest.fn(async () => {});
    await renderPage('cart', { shop: { addCartItem } }, wrapInProduct(parentProduct, renderRepeater(item)));
    expect(screen.getByText('In Shirt')).toBeOnTheScreen();
    for (const label of ['Size', 'Add']) await pressButton(label);
    expect(addCartItem.mock.calls).toEqual([[{ productId, quantity: 1, selectedOptions: { Size: 'M' } }]]);
  },
);

test.each([
  ['the tile of this product', { handle: 'shirt', price: 400 }, 1],
  ['a search result for this product', { link: '/products/shirt', price: 400, product_id: 5 }, 1],
  ['a size', { id: 'M', title: 'M' }, 2],
  ['the visible color', { image, price: 400, product: 'shirt' }, 2],
  ['the visible color, by its id', { image, price: 400, product: OWN_ID }, 2],
])(
  'if the quantity on the page is two, a button on %s adds the expected quantity',
  async (_, item, quantity) => {
    const addCartItem = jest.fn(async () => {});
    const page = (
      <>
        <IncrementQuantityTrigger accessibilityLabel="More" />
        {renderRepeater(item)}
      </>
    );
    await renderPage('cart', { shop: { addCartItem } }, wrapInProduct(parentProduct, page));
    for (const label of ['More', 'Add']) await pressButton(label);
    expect(addCartItem.mock.calls).toMatchObject([[{ quantity }]]);
  },
);

const sizeOption = { name: 'Size', values: [{ value: 'S' }, { value: 'M' }] };
const OTHER_VARIANT_ID = 'gid://shopify/ProductVariant/8';

test.each([
  ['a variant', bind('{{ $(ProductZone).variants }}'), { productId: 'shirt', quantity: 1, variantId: 'S' }],
  [
    'a size',
    bind('{{ $(ProductZone).options[0].values }}'),
    { productId: 'shirt', quantity: 1, variantId: 'S' },
  ],
  [
    'a size of another product',
    [{ id: OTHER_VARIANT_ID, optionValues: [] }],
    { productId: '', variantId: OTHER_VARIANT_ID },
  ],
  [
    'a priced size of another product',
    [{ id: OTHER_VARIANT_ID, price: 400 }],
    { productId: '', variantId: OTHER_VARIANT_ID },
  ],
])(
  'a button in the row of %s adds that size, even if another one is selected on the page',
  async (_, data, item) => {
    const addCartItem = jest.fn(async () => {});
    const page = (
      <>
        <SelectOptionTrigger accessibilityLabel="M" name="Size" value="M" />
        <SerializableRepeater data={data} type="list">
          <CartZone>
            <AddToCartTrigger accessibilityLabel="Add" slot="success" />
          </CartZone>
        </SerializableRepeater>
      </>
    );
    await renderPage(
      'cart',
      { shop: { addCartItem, cart } },
      wrapInProduct({ ...shirt, options: [sizeOption] }, page),
    );
    for (const label of ['M', 'Add']) await pressButton(label);
    expect(addCartItem.mock.calls).toEqual([[item]]);
  },
);

test('a button in a `ProductZoneV2` never adds the outer product', async () => {
  const addCartItem = jest.fn(async () => {});
  const inner = (
    <ProductZoneV2 productId="tote">
      <AddToCartTrigger accessibilityLabel="Add" slot="loading" />
    </ProductZoneV2>
  );
  await renderPage('cart', { shop: { addCartItem } }, wrapInProduct(shirt, inner));
  await pressButton('Add');
  expect(addCartItem.mock.calls).toMatchObject([[{ productId: 'tote' }]]);
});

test('a button on a color of a product adds that product, even if the color has an image', async () => {
  const addCartItem = jest.fn(async () => {});
  const red = { id: 'red', image: 'https://cdn.test/red.jpg' };
  const colors = renderRepeater(red, bind('{{ $(ProductZone).swatches }}'));
  await renderPage(
    'cart',
    { shop: { addCartItem } },
    wrapInProduct({ id: 'shirt', swatches: [red] }, colors),
  );
  await pressButton('Add');
  expect(addCartItem.mock.calls).toMatchObject([[{ productId: 'shirt' }]]);
});

test('outside of any product, a button adds the listed item, or passes an empty id to the bag', async () => {
  const addCartItem = jest.fn(async () => {});
  await renderPage(
    'cart',
    { shop: { addCartItem } },
    <>
      {renderRepeater({ id: 'tote', title: 'Tote' })}
      <AddToCartTrigger accessibilityLabel="Nothing" />
    </>,
  );
  for (const label of ['Add', 'Nothing']) await pressButton(label);
  expect(addCartItem.mock.calls).toMatchObject([[{ productId: 'tote' }], [{ productId: '' }]]);
});

test('on a slow network, each size is added to the bag, and only repeated taps for the same size are ignored', async () => {
  const responses: (() => void)[] = [];
  const addCartItem = jest.fn((_item: object) => new Promise<void>((resolve) => responses.push(resolve)));
  await renderPage(
    'cart',
    { shop: { addCartItem } },
    wrapInProduct(
      shirt,
      <>
        <SelectOptionTrigger accessibilityLabel="S" name="Size" value="S" />
        <SelectOptionTrigger accessibilityLabel="M" name="Size" value="M" />
        <AddToCartTrigger accessibilityLabel="Add" />
      </>,
    ),
  );
  for (const label of ['S', 'Add', 'Add', 'M', 'Add', 'S', 'Add']) await pressButton(label);
  for (const position of [0, 1]) {
    responses[position]?.();
    await pressButton('S');
  }
  expect(addCartItem.mock.calls).toMatchObject([[{ variantId: 'S' }], [{ variantId: 'M' }]]);
  await pressButton('Add');
  expect(addCartItem).toHaveBeenCalledTimes(3);
});

test('a field within a product belongs to the surrounding form', async () => {
  await renderPage(
    'cart',
    {},
    <FormZone>
      {wrapInProduct(shirt, <SerializableTextInput defaultValue="Linen" name="cloth" />)}
      <SerializableText text={bind('{{ $(Form).values.cloth }} it is')} />
    </FormZone>,
  );
  expect(screen.getByText('Linen it is')).toBeOnTheScreen();
});
