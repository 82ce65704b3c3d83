import { connectApp } from '@services/testing/connectApp';
import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { splitTitle } from '@/commerce/products/lookUps';
import { availableProductsQuery } from '@/commerce/products/queries/availability';
import { QueryProvider } from '@/core/query/QueryProvider';
import type { ListProduct } from '@/records/shop/CorlaProduct';
import { store } from '@/state/store';
import { ProductSwatches } from './ProductSwatches';

connectApp();

const swatches = ['Off-White', 'White'].map((color) => ({
  swatch: `Osier Tee - ${color}`,
  product: `osier-tee-${color.toLowerCase()}`,
  image: `${color}.jpg`,
}));

const tees = swatches.map(
  ({ product, swatch }): ListProduct => ({
    id: product,
    slug: product,
    ...splitTitle(swatch),
    type: 'reduced',
    available: true,
    images: [],
    options: [],
    swatches,
  }),
);

test.each(tees)('only the color of "$title" is selected on its page', async (tee) => {
  const slugs = tees.map(({ slug }) => slug);
  availableProductsQuery(slugs).write(slugs);
  await render(
    <Provider store={store}>
      <QueryProvider>
        <ProductSwatches onSwatchSelect={() => {}} product={tee} />
      </QueryProvider>
    </Provider>,
  );
  const selectedButtons = screen.getAllByRole('button', { selected: true });
  expect(selectedButtons.map(({ props }) => props.accessibilityLabel)).toEqual([tee.slug]);
  expect(selectedButtons[0]).toHaveAccessibilityValue({ text: tee.title.split(' - ')[1] });
});
