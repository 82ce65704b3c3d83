import { act, render, renderHook } from '@testing-library/react-native';
import { Fragment } from 'react';
import { AddToBagTrigger } from '../components/actions/AddToBagTrigger';
import { useProduct } from '../integrations/product/productHooks';
import { provideShop } from '../integrations/testing/provideShop';
import { pressButton } from '../integrations/testing/renderPage';
import { CartZone } from '../zones/cart/CartZone';
import type { ApplyUpdates } from './pageShop';
import { StowlineWrapper } from './StowlineWrapper';

const sizes = ['S', 'M'].map((value) => ({ label: value, value }));
const variants = sizes.map((size) => ({
  id: size.value,
  title: size.value,
  available: true,
  optionValues: { Size: size },
}));
const shirt = {
  id: '7',
  title: 'Shirt',
  slug: 'shirt',
  images: [],
  options: [{ id: 'Size', label: 'Size', values: sizes }],
  variants,
};

test.each([
  ['keeps the chosen size', 'M', 'M'],
  ['gives up a chosen size that has sold out', 'S', undefined],
])('an open page shows what the shop says later of its products, and %s', async (_what, left, chosen) => {
  let sendUpdates = (_applyUpdates: ApplyUpdates) => {};
  provideShop({
    open: () => ({
      create: () => ({ fetchProduct: async () => shirt }),
      domains: ['product'],
      implementationName: 'app',
    }),
    onProductUpdates(listener) {
      sendUpdates = listener;
      return () => {};
    },
  });
  const { result } = await renderHook(() => useProduct().getProductInstance(), { wrapper: StowlineWrapper });
  const getShirt = () => result.current?.getProductData('7');
  await act(async () => result.current?.addProductData('7'));
  await act(async () => getShirt()?.fetchProduct());
  await act(async () => getShirt()?.selectOption('Size', 'M'));
  const soldOut = { ...shirt, variants: variants.map((each) => ({ ...each, available: each.id === left })) };
  const applyUpdates: ApplyUpdates = (part) =>
    JSON.parse(JSON.stringify(part, (_name, value) => (value?.id === '7' && value.slug ? soldOut : value)));
  await act(async () => sendUpdates(applyUpdates));
  const selectable = getShirt()?.options[0]?.values.filter(({ isSelectable }) => isSelectable);
  expect(selectable?.map(({ value }) => value)).toEqual([left]);
  expect(getShirt()?.selectedVariant?.id).toBe(chosen);
});

test.each([
  ['nothing', Fragment],
  ['only the count', CartZone],
])('a page that shows %s of the bag tells of each press that adds nothing why', async (_what, Bag) => {
  const told: string[] = [];
  const refuse = async () => {
    throw { errors: [{ message: 'Sold Out' }] };
  };
  provideShop({
    open: () => ({
      create: () => ({ addCartItem: refuse, fetchCart: async () => ({ items: [] }) }),
      domains: ['cart'],
      implementationName: 'app',
    }),
    showMessage: (message) => told.push(message),
  });
  await render(
    <StowlineWrapper>
      <Bag />
      {['6', '7'].map((variantId) => (
        <AddToBagTrigger accessibilityLabel={variantId} key={variantId} variantId={variantId} />
      ))}
    </StowlineWrapper>,
  );
  for (const size of ['6', '7']) await pressButton(size);
  expect(told).toEqual(['Sold Out', 'Sold Out']);
});
