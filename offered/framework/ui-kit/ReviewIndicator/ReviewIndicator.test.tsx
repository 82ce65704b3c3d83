import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ReviewIndicator } from './ReviewIndicator';

const listStars = () => screen.getAllByText(/[★☆]/).map((star) => star.props.children);

test('screen readers treat a rating as one image, and empty stars can be outlined', async () => {
  await render(<ReviewIndicator emptyStar value={3.5} />);
  expect(screen.getByRole('image', { name: '3.5out of 5 stars' })).toBeOnTheScreen();
  // The half star consists of two characters.
  expect(listStars()).toEqual(['★', '★', '★', '★', '☆', '☆']);
});

test.each([undefined, Number.NaN])('a rating of %s has neither stars nor a label', async (value) => {
  await render(<ReviewIndicator value={value} />);
  expect(screen.queryAllByText(/[★☆]/)).toEqual([]);
  expect(screen.root?.props.accessibilityLabel).toBeUndefined();
});

test('the caller can render one kind of star and label the rating', async () => {
  await render(
    <ReviewIndicator accessibilityLabel="Good" renderFullStar={() => <Text>Full</Text>} value={3.5} />,
  );
  expect(screen.getByRole('image', { name: 'Good' })).toBeOnTheScreen();
  expect(screen.getAllByText('Full')).toHaveLength(3);
  expect(listStars()).toEqual(['★', '★', '★']);
});
