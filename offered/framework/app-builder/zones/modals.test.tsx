import { AddToBagTrigger } from '@framework/app-builder/components/product/productTriggers';
import { provideShop } from '@framework/app-builder/integrations/testing/provideShop';
import { pressButton, renderPage } from '@framework/app-builder/integrations/testing/renderPage';
import { bind } from '@framework/app-builder/testing/bind';
import { render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Text } from 'react-native';
import { ModalRejectTrigger, ModalResolveTrigger } from './closeModalTriggers';
import { MessagingPermissionsTrigger } from './MessagingPermissionsTrigger';
import { ModalTrigger } from './ModalTrigger';
import { useRouteData } from './route';

// The app's routes offer no modals to pages, so the tests provide some.
jest.mock('./route');

function createBag() {
  const added: object[] = [];
  const addCartItem = async (item: object) => {
    added.push(item);
    return { items: [] };
  };
  return { added, bag: { addCartItem } };
}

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
  provideShop({
    showModal: async (Modal, props) => {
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
