import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps, ReactNode } from 'react';
import { SerializableText } from '../components/primitives/SerializableText';
import {
  DecrementQuantityTrigger,
  IncrementQuantityTrigger,
  SelectOptionTrigger,
} from '../components/product/productTriggers';
import { ExpressionDataProvider } from '../dql/binding/context';
import { getVisibleTexts } from '../integrations/testing/responses';
import { bind } from '../testing/bind';
import { SerializableRepeater } from './SerializableRepeater';

type Props = ComponentProps<typeof SerializableRepeater>;

const BoundText = ({ text }: { text: string }) => <SerializableText text={bind(text)} />;

const createUi = (children: ReactNode, { type = 'list', ...more }: Props) => (
  <SerializableRepeater type={type} {...more}>
    {children}
  </SerializableRepeater>
);

test.each(['carousel', 'grid', 'list', undefined])(
  'a repeater with the layout %s renders its children for every item, even if two items have the same id',
  async (type) => {
    const data = [{ id: 7, name: 'Ann' }, { id: 7, name: 'Bo' }, { name: 'Cy' }];
    await render(createUi(<BoundText text="Dear {{ $this.name }}" />, { data, type }));
    fireEvent(screen.root, 'layout', { nativeEvent: { layout: { height: 9, width: 300 } } });
    expect(getVisibleTexts()).toEqual(['Dear Ann', 'Dear Bo', 'Dear Cy']);
  },
);

test.each([0, bind('{{ $this.columns }}')])('a grid with %j columns shows its items', async (columns) => {
  await render(
    <ExpressionDataProvider value={{ columns: 3 }}>
      <SerializableRepeater columns={columns} data={['Linen', 'Wool', 'Silk']} type="grid">
        <BoundText text="{{ $this }}" />
      </SerializableRepeater>
    </ExpressionDataProvider>,
  );
  expect(getVisibleTexts()).toEqual(['Linen', 'Wool', 'Silk']);
});

const shirt = {
  __type: 'product',
  id: 'shirt',
  title: 'Shirt',
  variants: ['M', 'L', 'M'].map((value, index) => ({
    id: index,
    optionValues: [{ name: 'Size', value }],
  })),
};

const template = (
  <>
    <BoundText text="{{ $(ProductZone).quantity }} of {{ $(ProductZone).title }}, {{ $(ProductZone).selectedVariants.length }} left" />
    <IncrementQuantityTrigger />
    <DecrementQuantityTrigger />
    <SelectOptionTrigger name="Size" value="M" />
    <SelectOptionTrigger name="Size" />
  </>
);

test('each product keeps the shopper’s selection while it is in the list', async () => {
  const tote = { ...shirt, id: 'other', title: 'Other' };
  const { rerender } = await render(createUi(template, { data: [shirt, tote] }));
  const press = (index: number) => fireEvent.press(screen.getAllByRole('button')[index] as never);
  for (const index of [1, 0, 0, 2]) press(index);
  expect(screen.getByText('3 of Shirt, 2 left')).toBeOnTheScreen();
  expect(screen.getByText('1 of Other, 3 left')).toBeOnTheScreen();
  press(3);
  await rerender(createUi(template, { data: [tote, { ...shirt, title: 'New' }] }));
  expect(getVisibleTexts()).toEqual(expect.arrayContaining(['3 of Shirt, 3 left', '1 of Other, 3 left']));
  await rerender(createUi(template, { data: [{ ...tote, id: 'another' }] }));
  expect(screen.getByText('1 of Other, 3 left')).toBeOnTheScreen();
});

test('a group provides its products to the repeater inside', async () => {
  const innerRepeater = createUi(
    <BoundText text="{{ $(ProductGroupZone).title }}: {{ $(ProductZone).title }}" />,
    {},
  );
  const group = { __type: 'product-group', products: [shirt], title: 'Tops' };
  await render(createUi(innerRepeater, { data: [group, { __type: 'product-group', title: 'None' }] }));
  expect(getVisibleTexts()).toEqual(['Tops: Shirt']);
});
