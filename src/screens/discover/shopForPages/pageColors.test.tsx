import { pressButton } from '@framework/app-builder/integrations/testing/renderPage';
import { CreateContent } from '@framework/app-builder/loader/CreateContent';
import { bind } from '@framework/app-builder/testing/bind';
import { component, createPage } from '@services/app-builder/component';
import { connectApp } from '@services/testing/connectApp';
import { publishScreen } from '@services/testing/publishScreen';
import { render, screen } from '@testing-library/react-native';

const services = connectApp();

const HANDLE = 'foley-zip-hoodie-black';

const text = (template: string, props: object = {}) =>
  component('SerializableText', { text: bind(template), ...props });
const repeat = (props: object, ...parts: ReturnType<typeof component>[]) =>
  component('SerializableRepeater', { type: 'list', ...props }, ...parts);

test('a color from the data of a product is added to the bag in the size that is selected on the page', async () => {
  await import('./connectPagesToApp');
  const chooseSize = component('SelectProductOptionTrigger', {
    accessibilityLabel: 'Size',
    optionId: bind('{{ $(ProductZoneV2).options.Size.id }}'),
    productId: HANDLE,
    value: 'M',
  });
  const colors = repeat(
    { data: bind('{{ $(ProductZoneV2).product.swatches }}') },
    component('AddToCartTrigger', { accessibilityLabel: bind('{{ $this.product }}') }),
  );
  const content = component('SerializableView', { slot: 'success' }, chooseSize, colors);
  const item = '{{ $(CartZone).cart.payload.items[0]';
  const bag = component(
    'CartZone',
    {},
    text(`${item}.slug }}, ${item}.variant.title }}`, { slot: 'success' }),
  );
  await publishScreen(
    services,
    'colors',
    createPage(component('ProductZoneV2', { productId: HANDLE }, content), bag),
  );
  await render(<CreateContent options={{ appId: '7', screenId: 'colors' }} />);
  const olive = 'foley-zip-hoodie-olive';
  await screen.findByLabelText(olive);
  for (const label of ['Size', olive]) await pressButton(label);
  await screen.findByText(`${olive}, M`);
});
