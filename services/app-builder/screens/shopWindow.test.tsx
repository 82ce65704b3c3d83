import { provideShop } from '@framework/app-builder/integrations/testing/provideShop';
import { pressButton, renderPage } from '@framework/app-builder/integrations/testing/renderPage';
import { formatApiComponentsAsLayoutBuilderObject } from '@framework/app-builder/loader/formatComponents';
import { makeRegisterUnknownComponent } from '@framework/app-builder/loader/makeRegisterUnknownComponent';
import { readComponents } from '@framework/app-builder/loader/PublishedScreenComponent';
import { StowlineWrapper } from '@framework/app-builder/loader/StowlineWrapper';
import { act, screen, within } from '@testing-library/react-native';
import { page, publish } from '../part';
import { shopWindow } from './shopWindow';

const boot = {
  available: true,
  id: 'boot',
  images: [{ uri: 'https://cdn.test/boot.jpg' }],
  newTitle: 'Boot',
  options: [{ id: 'Size', title: 'Size', values: [{ label: '9', value: '9' }] }],
  slug: 'boot',
  variants: ['9', '10'].map((value) => ({ id: value, optionValues: { Size: { value } } })),
};

test('a shopper hears which size is chosen, and that the pair is on its way into the bag', async () => {
  let arrive = (_bag: object) => {};
  const shop = {
    addCartItem: () =>
      new Promise((resolve) => {
        arrive = resolve;
      }),
    fetchCart: () => ({ items: [] }),
    fetchProduct: () => boot,
    fetchProductIndex: () => ({ id: 'featured-footwear', products: [boot] }),
  };
  provideShop({
    open: () => ({ create: () => shop, domains: ['cart', 'product', 'search'], implementationName: 'app' }),
  });
  const parts = readComponents(publish(shopWindow['shop-window'] ?? page()));
  const layout = formatApiComponentsAsLayoutBuilderObject(parts, { linkingMethods: {} });
  const LayoutBuilder = makeRegisterUnknownComponent(layout);
  await renderPage(
    'cart',
    {},
    <StowlineWrapper>
      <LayoutBuilder {...layout} />
    </StowlineWrapper>,
  );
  await screen.findByText('Choose a size');
  expect(screen.queryByText('Adding…')).toBeNull();
  await pressButton('9');
  expect(within(screen.getByRole('button', { name: '9' })).getByLabelText('chosen')).toBeOnTheScreen();
  await pressButton('Add to bag');
  expect(screen.getByText('Adding…')).toBeOnTheScreen();
  await act(async () => arrive({ items: [{ quantity: 1 }] }));
  expect(screen.getByText('1 in your bag. Have a look')).toBeOnTheScreen();
  expect(screen.queryByText('Adding…')).toBeNull();
});
