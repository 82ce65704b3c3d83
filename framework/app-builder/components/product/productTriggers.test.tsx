import { pressButton, renderPage } from '@framework/app-builder/integrations/testing/renderPage';
import { ProductProvider } from '@framework/app-builder/repeaters/ProductProvider';
import { AddToCartTrigger, IncrementQuantityTrigger, SelectOptionTrigger } from './productTriggers';

const toVariant = (id: string) => ({ id, optionValues: [{ name: 'サイズ', alias: 'Size', value: id }] });

test.each([
  { chosen: 'M', expected: { productId: 'shirt', quantity: 2, variantId: 'M' } },
  { chosen: undefined, expected: { productId: 'shirt', quantity: 2 } },
])('the bag gets two shirts of the size $chosen', async ({ chosen, expected }) => {
  const addCartItem = jest.fn(async () => ({ items: [] }));
  await renderPage(
    'cart',
    { shop: { addCartItem } },
    <ProductProvider product={{ id: 'shirt', variants: ['S', 'M'].map(toVariant) }}>
      <SelectOptionTrigger accessibilityLabel="Size" name="Size" value={chosen} />
      <IncrementQuantityTrigger accessibilityLabel="More" />
      <AddToCartTrigger accessibilityLabel="Add" />
    </ProductProvider>,
  );
  for (const label of ['Size', 'More', 'Add', 'Add']) await pressButton(label);
  expect(addCartItem.mock.calls).toEqual([[expected]]);
});
