import { createPageStore, PageStoreContext } from '@framework/app-builder/store/pageStore';
import { bind } from '@framework/app-builder/testing/bind';
import { CartZone } from '@framework/app-builder/zones/cartZone';
import { createObservableValue } from '@framework/state/createExternalState';
import { connectApp } from '@services/testing/connectApp';
import { fireEvent, renderAsync, screen } from '@testing-library/react-native';
import { createPageSources } from '@/screens/discover/shopForPages/createPageSources';
import { SerializableText } from '../primitives/SerializableText';
import { SerializableView } from '../primitives/SerializableView';
import { ProductZoneV2 } from './ProductZoneV2';
import { AddToBagTrigger, SelectProductOptionTrigger } from './productTriggers';

connectApp();

const { shop } = createPageSources().product;

const INK = 'kiln-scented-candle-ink';
const SAGE = 'kiln-scented-candle-sage';

test('the selected size sets the price and is added to the bag, and is reset once no zone shows the product', async () => {
  const cart = createObservableValue({ status: 'success', payload: { items: [{}] } });
  const addCartItem = async ({ variantId }: { variantId: string }) =>
    cart.setState({ status: 'success', payload: { items: [{ variantId }] } });
  const bag = { addCartItem, cart };
  const store = createPageStore({ cart: { shop: bag }, product: { shop } });
  const createUi = (productId?: string, isShownTwice = false, key = 'first') => (
    <PageStoreContext value={store}>
      <CartZone>
        <SerializableText
          slot="success"
          text={bind('In the bag: {{ $(CartZone).cart.payload.items[0].variantId }}')}
        />
      </CartZone>
      <ProductZoneV2 key={key} productId={productId}>
        <SerializableText slot="loading" text="loading" />
        <SerializableText slot="failure" text="no product" />
        <SerializableView slot="success">
          <SerializableText text={bind('{{ $(ProductZoneV2).price.value }} dollars')} />
          <SelectProductOptionTrigger
            optionId={bind('{{ $(ProductZoneV2).options.Size.id }}')}
            productId={productId}
            value="300 g"
          >
            <SerializableText text="Large" />
          </SelectProductOptionTrigger>
          <AddToBagTrigger variantId={bind('{{ $(ProductZoneV2).selectedVariant.id }}')}>
            <SerializableText text="Add to bag" />
          </AddToBagTrigger>
        </SerializableView>
      </ProductZoneV2>
      {isShownTwice && <ProductZoneV2 productId={productId} />}
    </PageStoreContext>
  );
  const { rerenderAsync: rerender } = await renderAsync(createUi(INK));
  expect(screen.getByText('loading')).toBeOnTheScreen();
  await screen.findByText('45 dollars');
  const { variants } = await shop.fetchProduct({ id: INK });
  const large = variants.find(({ title }) => title === '300 g');
  fireEvent.press(screen.getByText('Large'));
  await screen.findByText('68 dollars');
  fireEvent.press(screen.getByText('Add to bag'));
  await screen.findByText(`In the bag: ${large?.id}`);
  await rerender(createUi(INK, true));
  await rerender(createUi(INK));
  await rerender(createUi(INK, false, 'in its place'));
  expect(screen.getByText('68 dollars')).toBeOnTheScreen();

  await rerender(createUi(SAGE));
  await screen.findByText('27 dollars');
  await rerender(createUi());
  expect(screen.getByText('no product')).toBeOnTheScreen();
  await rerender(createUi(INK));
  await screen.findByText('45 dollars');
});
