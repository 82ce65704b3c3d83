import { provideShop } from '@framework/app-builder/integrations/testing/provideShop';
import { pressButton, renderPage } from '@framework/app-builder/integrations/testing/renderPage';
import { PageStoreProvider } from '@framework/app-builder/loader/PageStoreProvider';
import { PageTree } from '@framework/app-builder/loader/PageTree';
import { readPage } from '@framework/app-builder/loader/readPage';
import { createObservableValue } from '@framework/state/createExternalState';
import { act, screen, within } from '@testing-library/react-native';
import { createPage, publish } from '../component';
import { shopWindow } from './shopWindow';

const createBoot = (size = 'Size') => ({
  available: true,
  id: 'boot',
  images: [{ uri: 'https://cdn.test/boot.jpg' }],
  newTitle: 'Boot',
  options: [{ id: size, title: size, values: [{ label: '9', value: '9' }] }],
  slug: 'boot',
  variants: ['9', '10'].map((value) => ({ id: value, optionValues: { [size]: { value } } })),
});

/** `bag` has the bag, and the shop's functions that change it, such as `addCartItem`. */
async function renderShopWindow(name: string, boot: object, bag: object = {}) {
  const shop = {
    cart: createObservableValue({ status: 'success', payload: { items: [] } }),
    fetchProduct: () => boot,
    fetchProductIndex: () => ({ id: 'featured-footwear', products: [boot] }),
    ...bag,
  };
  provideShop({ createPageSources: () => ({ cart: { shop }, product: { shop }, search: { shop } }) });
  const layout = readPage(publish(shopWindow[name] ?? createPage()));
  await renderPage(
    'cart',
    {},
    <PageStoreProvider>
      <PageTree {...layout} />
    </PageStoreProvider>,
  );
}

test('screen readers announce which size is selected, and that the product is being added to the bag', async () => {
  const cart = createObservableValue({ status: 'success', payload: { items: [{ quantity: 0 }] } });
  let respond = () => {};
  const addCartItem = () =>
    new Promise<void>((resolve) => {
      respond = resolve;
    });
  await renderShopWindow('shop-window', createBoot(), { addCartItem, cart });
  await screen.findByText('Choose a size');
  expect(screen.queryByText('Adding…')).toBeNull();
  await pressButton('9');
  expect(within(screen.getByRole('button', { name: '9' })).getByLabelText('chosen')).toBeOnTheScreen();
  await pressButton('Add to bag');
  expect(screen.getByText('Adding…')).toBeOnTheScreen();
  await act(async () => {
    cart.setState({ status: 'success', payload: { items: [{ quantity: 1 }] } });
    respond();
  });
  expect(screen.getByText('1 in your bag. Have a look')).toBeOnTheScreen();
  expect(screen.queryByText('Adding…')).toBeNull();
});

test('the sizes can be selected if the shop translates their option name', async () => {
  const [option] = createBoot('サイズ').options;
  await renderShopWindow('shop-window', { ...createBoot('サイズ'), options: [{ ...option, alias: 'Size' }] });
  await pressButton('9');
  expect(screen.getByRole('button', { name: 'Add to bag' })).toBeOnTheScreen();
});

test('the sizes can be selected on the Japanese page too', async () => {
  await renderShopWindow('shop-window-ja', createBoot('サイズ'));
  await screen.findByText('サイズをお選びください');
  await pressButton('9');
  expect(screen.getByRole('button', { name: 'バッグに入れる' })).toBeOnTheScreen();
});
