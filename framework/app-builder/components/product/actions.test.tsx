import { pressButton, renderPage } from '@framework/app-builder/integrations/testing/renderPage';
import { useInstance } from '@framework/app-builder/store/pageStore';
import { findRecord } from '@framework/app-builder/store/records';
import { screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { AddToBagTrigger, SelectProductOptionTrigger } from '../product/productTriggers';

function createBag() {
  const added: object[] = [];
  const addCartItem = async (item: object) => {
    added.push(item);
    return { items: [] };
  };
  return { added, bag: { addCartItem } };
}

test('adds a product to the bag by product id, variant id, or both', async () => {
  const { added, bag } = createBag();
  await renderPage(
    'cart',
    { shop: bag },
    <>
      <AddToBagTrigger accessibilityLabel="shirt" productId="shirt" />
      <AddToBagTrigger accessibilityLabel="red" variantId="red" />
      <AddToBagTrigger accessibilityLabel="red shirt" productId="shirt" variantId="red" />
      <AddToBagTrigger accessibilityLabel="no product" />
      <AddToBagTrigger accessibilityLabel="unknown cart" instanceId="unknown" productId="shirt" />
    </>,
  );
  for (const label of ['shirt', 'red', 'red shirt', 'no product', 'unknown cart']) await pressButton(label);
  expect(added).toEqual([
    { productId: 'shirt' },
    { variantId: 'red' },
    { productId: 'shirt', variantId: 'red' },
  ]);
});

function Shirt() {
  const shop = useInstance('product');
  const product = findRecord(shop?.products, 'shirt');
  const load = () => (product ? product.fetchProduct() : shop?.addProductData('shirt'));
  return (
    <Text accessibilityRole="button" onPress={load}>
      {`Size ${product?.selectedVariant?.id}`}
    </Text>
  );
}

test('selects an option of the loaded product, and logs a warning for a trigger without an option', async () => {
  const toVariant = (id: string) => ({ id, optionValues: { size: { value: id } } });
  const shirt = {
    id: 'shirt',
    options: [{ id: 'size', title: 'Size', values: [{ value: 'S' }, { value: 'M' }] }],
    variants: [toVariant('S'), toVariant('M')],
  };
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  await renderPage(
    'product',
    { shop: { fetchProduct: async () => shirt } },
    <>
      <Shirt />
      <SelectProductOptionTrigger accessibilityLabel="M" optionId="size" value="M" />
      <SelectProductOptionTrigger accessibilityLabel="No option" value="S" />
    </>,
  );
  await pressButton('M');
  for (let press = 0; press < 2; press += 1) await pressButton('Size undefined');
  await pressButton('M');
  await pressButton('No option');
  expect(screen.getByText('Size M')).toBeOnTheScreen();
  expect(warn.mock.calls).toEqual([
    ["BaseSelectProductOptionTrigger: Attempted to change option without 'name' prop set."],
  ]);
});
