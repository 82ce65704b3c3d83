import { provideShop } from '@framework/app-builder/integrations/testing/provideShop';
import { CreateContent } from '@framework/app-builder/loader/CreateContent';
import { SelectedProductContext } from '@framework/app-builder/repeaters/selectedProduct';
import { bind } from '@framework/app-builder/testing/bind';
import { registerPortalComponent } from '@framework/engagement/portals';
import { component, createPage } from '@services/app-builder/component';
import { connectApp } from '@services/testing/connectApp';
import { publishScreen } from '@services/testing/publishScreen';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useContext } from 'react';
import * as shop from '@/screens/discover/shopForPages/legacyProducts';

const services = connectApp();
beforeAll(async () => {
  provideShop({ createPageSources: () => ({ legacy: { shop } }) });
});

const text = (expression: string, props: object = {}) =>
  component('SerializableText', { ...props, text: bind(expression) });
const selected = '$(ProductZone).selectedVariants';

const candle = component(
  'ProductZone',
  { commerceDataSource: { selectedSource: 'shop', id: { value: 'kiln-scented-candle-ink' } } },
  text('Just a moment', { slot: 'loading' }),
  component(
    'SerializableView',
    { slot: 'success' },
    text('{{ $(ProductZone).title }}'),
    text(
      `{{ $(ProductZone).quantity }} at \${{ ${selected}[0].price.value }}, {{ ${selected}.length }} sizes`,
    ),
    component(
      'SerializableRepeater',
      { data: bind('{{ $(ProductZone).options[0].values }}'), type: 'list' },
      component(
        'SelectOptionTrigger',
        { name: bind('{{ $(ProductZone).options[0].name }}'), value: bind('{{ $this.value }}') },
        text('{{ $this.value }}'),
      ),
    ),
    component('SelectOptionTrigger', { name: 'Size' }, text('Any size')),
    component('DecrementQuantityTrigger', {}, text('Less')),
    component('IncrementQuantityTrigger', {}, text('More')),
    component('AddToCartTrigger', {}, text('Add to bag')),
    component('PortalOutlet', { name: 'bag' }),
  ),
);

/** Shows the page what a press on "Add to bag" would add. */
const onRender = jest.fn();
function Bag() {
  onRender(useContext(SelectedProductContext));
  return null;
}

test('on a published page, the price follows the selected size, and that size and the selected quantity are added to the bag', async () => {
  await publishScreen(services, 'candle', createPage(candle));
  registerPortalComponent('bag', Bag);
  await render(<CreateContent options={{ appId: 7, screenId: 'candle' }} />);
  await screen.findByText('Kiln Scented Candle - Ink');
  expect(screen.queryByText('Just a moment')).toBeNull();

  const press = async (name: string, expected: string) => {
    fireEvent.press(screen.getByText(name));
    await screen.findByText(expected);
  };
  await press('300 g', '1 at $68, 1 sizes');
  await press('Less', '1 at $68, 1 sizes');
  await press('More', '2 at $68, 1 sizes');
  await press('More', '3 at $68, 1 sizes');
  await press('Less', '2 at $68, 1 sizes');
  expect(onRender.mock.lastCall?.[0].getAddition()).toEqual(
    expect.objectContaining({
      quantity: 2,
      selectedOptions: { Size: '300 g' },
      selectedVariants: [expect.objectContaining({ title: '300 g' })],
    }),
  );
  await press('Any size', '2 at $45, 2 sizes');
});
