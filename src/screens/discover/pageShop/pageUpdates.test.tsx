import { bind } from '@framework/app-builder/dql/text/bind';
import { getLines } from '@framework/app-builder/integrations/testing/drawn';
import { pressButton } from '@framework/app-builder/integrations/testing/renderPage';
import { CreateContent } from '@framework/app-builder/loader/CreateContent';
import { page, part } from '@services/app-builder/part';
import { connectApp } from '@services/testing/connectApp';
import { publishScreen } from '@services/testing/publishScreen';
import { act, render, screen, waitFor } from '@testing-library/react-native';

const services = connectApp();

const HANDLE = 'foley-zip-hoodie-black';

const text = (words: string, props: object = {}) => part('SerializableText', { text: bind(words), ...props });
const source = (value: string) => ({ commerceDataSource: { id: { value }, selectedSource: 'shop' } });
const repeat = (props: object, ...parts: ReturnType<typeof part>[]) =>
  part('SerializableRepeater', { type: 'list', ...props }, ...parts);

const facts =
  '{{ $(ProductZone).price | currency }} {{ $(ProductZone).available | ifElse :"there" :"gone" }}';
const productPage = part(
  'ProductZone',
  source(HANDLE),
  part(
    'SerializableView',
    { slot: 'success' },
    text(`${facts}, {{ $(ProductZone).quantity }} of {{ $(ProductZone).selectedOptions.Size }}`),
    repeat(
      { data: bind('{{ $(ProductZone).options[0].values }}') },
      text('{{ $this.value }}', { if: bind('{{ $this.available }}') }),
    ),
    part('SelectOptionTrigger', { accessibilityLabel: 'Size', name: 'Size', value: 'M' }),
    part('IncrementQuantityTrigger', { accessibilityLabel: 'More' }),
  ),
);
const isHoodie = bind(`{{ $this.handle | isEqualTo :"${HANDLE}" }}`);
const list = part(
  'ProductIndexZone',
  { ...source('mens'), limit: 75 },
  repeat({ slot: 'success' }, text(`Listed: ${facts}`, { if: isHoodie })),
  repeat(
    { data: bind('{{ $(ProductIndexZone).products }}'), slot: 'success' },
    text('Read: {{ $this.price | currency }}', { if: isHoodie }),
  ),
);

test('an open page of the first version gets updates of prices and stock, and keeps what was chosen', async () => {
  // Imported once the services run: the shop's data sources are made when their module loads.
  await import('../portals/servePages');
  const { productQuery } = await import('@/commerce/products/queries/fetchShopifyProduct');
  await publishScreen(services, 'first', page(productPage, list));
  await render(<CreateContent options={{ appId: '7', screenId: 'first' }} />);
  await screen.findByLabelText('Size');
  await screen.findByText(/^Listed/);
  for (const label of ['Size', 'More']) await pressButton(label);
  expect(getLines()).toEqual([
    '$140.00 there, 2 of M',
    'XS',
    'S',
    'M',
    'L',
    'XL',
    'XXL',
    'Listed: $140.00 there',
    'Read: $140.00',
  ]);

  await services.setValue('prices', { [HANDLE]: 4000 });
  await services.setValue('stock', { [`${HANDLE}/S`]: 0 });
  await act(() => productQuery(HANDLE).fetch({ refetch: 'force' }));
  await waitFor(() =>
    expect(getLines()).toEqual([
      '$4,000.00 there, 2 of M',
      'XS',
      'M',
      'L',
      'XL',
      'XXL',
      'Listed: $4,000.00 there',
      'Read: $4,000.00',
    ]),
  );
});

test('a colour out of the data of a product goes into the bag in the size that is chosen on the page', async () => {
  await import('../portals/servePages');
  const chooseSize = part('SelectProductOptionTrigger', {
    accessibilityLabel: 'Size',
    optionId: bind('{{ $(ProductZoneV2).options.Size.id }}'),
    productId: HANDLE,
    value: 'M',
  });
  const colors = repeat(
    { data: bind('{{ $(ProductZoneV2).product.swatches }}') },
    part('AddToCartTrigger', { accessibilityLabel: bind('{{ $this.product }}') }),
  );
  const content = part('SerializableView', { slot: 'success' }, chooseSize, colors);
  const line = '{{ $(CartZone).cart.payload.items[0]';
  const bag = part('CartZone', {}, text(`${line}.slug }}, ${line}.variant.title }}`, { slot: 'success' }));
  await publishScreen(services, 'colors', page(part('ProductZoneV2', { productId: HANDLE }, content), bag));
  await render(<CreateContent options={{ appId: '7', screenId: 'colors' }} />);
  const olive = 'foley-zip-hoodie-olive';
  await screen.findByLabelText(olive);
  for (const label of ['Size', olive]) await pressButton(label);
  await screen.findByText(`${olive}, M`);
});
