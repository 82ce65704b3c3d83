import { render, screen } from '@testing-library/react-native';
import { ScrollView, Text } from 'react-native';
import { HorizontalList } from './horizontalList';

test('a list in another one is no part of that, and takes its own swipes', async () => {
  const inner = <HorizontalList data={['Linen']} renderItem={({ item }) => <Text>{item}</Text>} />;
  await render(<HorizontalList data={['Shirts']} renderItem={() => inner} />);
  expect(screen.UNSAFE_getAllByType(ScrollView).map(({ props }) => props.nestedScrollEnabled)).toEqual([
    true,
    true,
  ]);
});
