import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { Grid } from './Grid';
import { FullWidth } from './gridItem';

const coats = Array.from({ length: 90 }, (_, index) => ({ id: `c${index}`, name: `${index} ` }));

test('a grid inside a scrolling page renders all of its items between header and footer', async () => {
  await render(
    <Grid
      data={[
        ...coats.slice(0, 3),
        <FullWidth key="sale">
          <Text>Sale </Text>
        </FullWidth>,
        ...coats.slice(3),
      ]}
      ListFooterComponent={[<Text key="end">End</Text>]}
      ListHeaderComponent={[<Text key="top">Top </Text>]}
      listViewProps={{ scrollEnabled: false }}
      renderItem={({ item }) => <Text>{item.name}</Text>}
    />,
  );
  const names = coats.map(({ name }) => name);
  const expectedText = ['Top ', ...names.slice(0, 3), 'Sale ', ...names.slice(3), 'End'].join('');
  expect(screen.root).toHaveTextContent(expectedText);
});

test('a grid that scrolls by itself renders only the items near the screen', async () => {
  await render(
    <Grid
      columns={3}
      data={coats}
      renderFooter={() => <Text>End</Text>}
      renderHeader={() => <Text>Top </Text>}
      renderItem={({ item }) => <Text>{item.name}</Text>}
    />,
  );
  const names = coats.slice(0, 30).map(({ name }) => name);
  expect(screen.root).toHaveTextContent(['Top ', ...names, 'End'].join(''));
});

function Tile({ name }: { name: string }) {
  const [isSelected, setSelected] = useState(false);
  return <Text onPress={() => setSelected(true)}>{isSelected ? `${name}chosen` : name}</Text>;
}

test('the state inside an item is not reused for another item at its position', async () => {
  const createUi = (data: typeof coats) => (
    <Grid data={data} renderItem={({ item }) => <Tile name={item.name} />} />
  );
  await render(createUi(coats.slice(0, 2)));
  await act(async () => void fireEvent.press(screen.getByText('0')));
  await screen.rerender(createUi(coats.slice(0, 3)));
  expect(screen.getByText('0 chosen')).toBeOnTheScreen();
  await screen.rerender(createUi(coats.slice(2, 4)));
  expect(screen.root).toHaveTextContent('2 3');
});
