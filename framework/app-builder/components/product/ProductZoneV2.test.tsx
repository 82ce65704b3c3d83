import { useDQLData } from '@framework/app-builder/dql/binding/useDQL';
import { useProduct } from '@framework/app-builder/integrations/product/productHooks';
import { startIntegrations } from '@framework/app-builder/integrations/testing/startIntegrations';
import { StoreProvider } from '@framework/app-builder/store/hooks';
import { shopifyContainer } from '@framework/commerce-integration/shopifyContainer';
import { env } from '@framework/env/env';
import { bind } from '@services/app-builder/part';
import type { Running } from '@services/testing/startServices';
import { startServicesForApp } from '@services/testing/startServicesForApp';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { SerializableText } from '../primitives/SerializableText';
import { SerializableView } from '../primitives/SerializableView';
import { ProductZoneV2 } from './ProductZoneV2';

let services: Running;
beforeAll(async () => {
  services = await startServicesForApp();
});
afterAll(() => services.close());

/** What a page's own parts do with the functions that the zone offers. */
function Large() {
  const select = useDQLData('{{ $(ProductZoneV2).selectOption }}');
  return <Text onPress={() => typeof select === 'function' && select('Size', '300 g')}>Large</Text>;
}

function Other() {
  const shop = useProduct().getProductInstance();
  return <Text onPress={() => shop?.addProductData('another')}>Look at another</Text>;
}

test('a product has its price by the choice, which lasts until the shopper leaves it', async () => {
  const store = startIntegrations('product', {
    shop: shopifyContainer.create(env.dataSource.shopify.shop.US),
  });
  const draw = (productId?: string) => (
    <StoreProvider store={store}>
      <Other />
      <ProductZoneV2 productId={productId}>
        <SerializableText slot="loading" text="loading" />
        <SerializableText slot="failure" text="no product" />
        <SerializableView slot="success">
          <SerializableText text={bind('{{ $(ProductZoneV2).price.value }} dollars')} />
          <SerializableText text={bind('{{ $(ProductZoneV2).options.Size.values.length }} sizes')} />
          <Large />
        </SerializableView>
      </ProductZoneV2>
    </StoreProvider>
  );
  const { rerender } = await render(draw('kiln-scented-candle-ink'));
  expect(screen.getByText('loading')).toBeOnTheScreen();
  await screen.findByText('45 dollars');
  expect(screen.getByText('2 sizes')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('Large'));
  await screen.findByText('68 dollars');
  fireEvent.press(screen.getByText('Look at another'));
  expect(screen.getByText('68 dollars')).toBeOnTheScreen();

  await rerender(draw('kiln-scented-candle-sage'));
  await screen.findByText('27 dollars');
  await rerender(draw());
  expect(screen.getByText('no product')).toBeOnTheScreen();
  await rerender(draw('kiln-scented-candle-ink'));
  await screen.findByText('45 dollars');
});
