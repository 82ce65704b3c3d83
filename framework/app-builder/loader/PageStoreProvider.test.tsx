import { createObservableValue } from '@framework/state/createExternalState';
import { renderAsync } from '@testing-library/react-native';
import { Fragment } from 'react';
import { AddToBagTrigger } from '../components/product/productTriggers';
import { provideShop } from '../integrations/testing/provideShop';
import { pressButton } from '../integrations/testing/renderPage';
import { CartZone } from '../zones/cartZone';
import { PageStoreProvider } from './PageStoreProvider';

test.each([
  ['nothing', Fragment],
  ['only the count', CartZone],
])('a page that shows %s of the bag displays a message if a product can’t be added', async (_what, Bag) => {
  const messages: string[] = [];
  const refuse = async () => {
    throw 'Sold Out';
  };
  provideShop({
    createPageSources: () => ({
      cart: {
        shop: {
          addCartItem: refuse,
          cart: createObservableValue({ status: 'success', payload: { items: [] } }),
        },
      },
    }),
    showMessage: (message) => messages.push(message),
  });
  await renderAsync(
    <PageStoreProvider>
      <Bag />
      {['6', '7'].map((variantId) => (
        <AddToBagTrigger accessibilityLabel={variantId} key={variantId} variantId={variantId} />
      ))}
    </PageStoreProvider>,
  );
  for (const size of ['6', '7']) await pressButton(size);
  expect(messages).toEqual(['Sold Out', 'Sold Out']);
});
