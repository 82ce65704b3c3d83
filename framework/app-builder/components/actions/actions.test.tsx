import { SHOW_MODAL, type ShowModal } from '@framework/app-builder/app-interface/modals';
import { useRouteData } from '@framework/app-builder/app-interface/route';
import { Injector } from '@framework/app-builder/Injector';
import { useProductInstance } from '@framework/app-builder/integrations/product/productHooks';
import { pressButton, renderPage } from '@framework/app-builder/integrations/testing/renderPage';
import { bind } from '@framework/app-builder/testing/bind';
import { render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Text } from 'react-native';
import { AddToBagTrigger } from './AddToBagTrigger';
import { ModalRejectTrigger, ModalResolveTrigger } from './closeModalTriggers';
import { MessagingPermissionsTrigger } from './MessagingPermissionsTrigger';
import { ModalTrigger } from './ModalTrigger';
import { SelectProductOptionTrigger } from './SelectProductOptionTrigger';

// The app's routes offer no modals to pages, so the tests provide some.
jest.mock('@framework/app-builder/app-interface/route');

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

const Sizes = () => (
  <>
    <AddToBagTrigger accessibilityLabel="Add" productId="shirt" />
    <ModalResolveTrigger accessibilityLabel="M" payload={{ size: 'M' }} />
    <ModalResolveTrigger accessibilityLabel="Unknown" payload={bind('{{ $(Nowhere).size }}')} />
    <ModalRejectTrigger accessibilityLabel="Close" />
  </>
);

describe('a modal over a page', () => {
  let modal: ReactElement | undefined;
  const settled = jest.fn();
  Injector.provide<ShowModal>({
    provide: SHOW_MODAL,
    useValue: async (Modal, props) => {
      const reject = () => settled('rejected');
      const resolve = (value: unknown) => settled('resolved', value);
      modal = <Modal {...props} reject={reject} resolve={resolve} />;
    },
  });
  beforeEach(() => {
    modal = undefined;
    jest.mocked(useRouteData).mockReturnValue({ modals: { '': Sizes, sizes: Sizes } });
  });

  test('shares the page’s bag and can be closed by its own triggers', async () => {
    const { added, bag } = createBag();
    await renderPage('cart', { shop: bag }, <ModalTrigger accessibilityLabel="Open" modalId="sizes" />);
    await pressButton('Open');
    await render(modal ?? <Text>Nothing</Text>);
    for (const label of ['Add', 'M', 'Unknown', 'Close']) await pressButton(label);
    expect(added).toEqual([{ productId: 'shirt' }]);
    expect(settled.mock.calls).toEqual([['resolved', { size: 'M' }], ['resolved', undefined], ['rejected']]);
  });

  test.each([
    ['without an id', '', undefined],
    ['that the route does not have', 'colors', undefined],
    ['named like an inherited property', 'constructor', undefined],
    ['of a route without modals', 'sizes', {}],
    ['of a route whose modals are not all components', 'sizes', { modals: { sizes: Sizes, colors: 'red' } }],
  ])('%s is not opened', async (_, modalId, route) => {
    if (route) jest.mocked(useRouteData).mockReturnValue(route);
    await render(<ModalTrigger accessibilityLabel="Open" modalId={modalId} />);
    await pressButton('Open');
    expect(modal).toBeUndefined();
  });
});

test.each([
  ['registers a device that is not registered yet', false, 'messages', ['asked', 'registered']],
  ['does not register a device again', true, 'messages', ['asked']],
  ['does nothing without a messaging source', false, 'shop', []],
])('the messaging trigger %s', async (_, isRegistered, permissionRequestor, expectedCalls) => {
  const calls: string[] = [];
  const implementation = {
    async isDeviceRegisteredForPushNotifications() {
      calls.push('asked');
      return isRegistered;
    },
    registerDeviceForPushNotifications: async () => void calls.push('registered'),
  };
  const dataSources = {
    a: { applicableTo: 'commerceDataSource', implementation, type: 'shop' },
    b: { applicableTo: 'messagingDataSource', implementation, type: 'messages' },
  };
  const props = { dataSources, permissionRequestor };
  await render(<MessagingPermissionsTrigger accessibilityLabel="Write to me" {...props} />);
  await pressButton('Write to me');
  expect(calls).toEqual(expectedCalls);
});

function Shirt() {
  const shop = useProductInstance();
  const product = shop?.getProductData('shirt');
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
