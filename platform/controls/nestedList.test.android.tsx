import { render, screen } from '@testing-library/react-native';
import { FlatList, ScrollView, Text } from 'react-native';
import { NestedList } from './nestedList';

test.each([true, false])(
  'a nested list scrolls independently of its parent list (horizontal: %s)',
  async (horizontal) => {
    const inner = (
      <NestedList data={['Linen']} horizontal={horizontal} renderItem={({ item }) => <Text>{item}</Text>} />
    );
    await render(<FlatList data={['Shirts']} horizontal={horizontal} renderItem={() => inner} />);
    const [, innerScrollView] = screen.UNSAFE_getAllByType(ScrollView);
    expect(innerScrollView?.props).toMatchObject({ horizontal, nestedScrollEnabled: true });
  },
);
