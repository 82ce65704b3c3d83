import { SerializableRepeater } from '@framework/app-builder/repeaters/SerializableRepeater';
import { bind } from '@framework/app-builder/testing/bind';
import { render, screen } from '@testing-library/react-native';
import { AnimatedFlatList } from '../primitives/AnimatedFlatList';
import { SerializableText } from '../primitives/SerializableText';
import { getItemWidths } from './itemWidths';
import { getRowKeys } from './rowKeys';

test('the key of a row is the id, key or index of its item, and is unique', () => {
  const items = [{ id: 7 }, { id: 'a' }, { key: 3 }, { name: 'x' }, 'text', { id: true, key: '' }];
  expect(getRowKeys(items)).toEqual(['7', 'a', '3', '3 3', '4', '']);
});

test.each([
  [2, { 0: 2, 3: 1 }],
  [undefined, { 3: 1 }],
])('featured items span %j columns unless in columnWidthTable', (featureItemsWidth, widths) => {
  const items = [{ isNew: true }, { isNew: false }, {}, { isNew: true }];
  const featuredProps = {
    columnWidthTable: { 3: 1 },
    featuredItemsKey: bind('{{ isNew }}'),
    featureItemsWidth,
  };
  expect(getItemWidths(items, featuredProps)).toEqual(widths);
});

test('a list keeps working if its number of columns arrives late, also if it scrolls horizontally', async () => {
  for (const horizontal of [false, true]) {
    const createUi = (numColumns?: number) => (
      <AnimatedFlatList data={['Linen', 'Wool']} horizontal={horizontal} numColumns={numColumns}>
        <SerializableText text={bind('{{ $this }}')} />
      </AnimatedFlatList>
    );
    await render(createUi());
    await screen.rerender(createUi(2));
    expect(screen.root).toHaveTextContent('LinenWool');
  }
});

test('some pages name the style and the scrolling of a grid as its own list does', async () => {
  await render(
    <SerializableRepeater
      data={['Linen']}
      gridContainerStyle={{ height: 90 }}
      listViewProps={{ scrollEnabled: true }}
      style={{ height: 10 }}
      type="grid"
    />,
  );
  expect(screen.root.type).toBe('RCTScrollView');
  expect(screen.root).toHaveStyle({ height: 90 });
});
