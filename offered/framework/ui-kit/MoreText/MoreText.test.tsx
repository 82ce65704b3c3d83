import { render, screen, userEvent } from '@testing-library/react-native';
import { MoreText } from './MoreText';

const press = (name: string) => userEvent.press(screen.getByRole('button', { name }));

test('a long text expands and collapses, and another text starts collapsed', async () => {
  await render(<MoreText numberOfCharacters={5} text="Linen!" />);
  expect(screen.getByText('Linen')).toBeOnTheScreen();
  await press('Read More');
  expect(screen.getByText('Linen!')).toBeOnTheScreen();
  await press('Read Less');
  expect(screen.getByText('Linen')).toBeOnTheScreen();
  await press('Read More');
  await screen.rerender(<MoreText numberOfCharacters={5} text="Cotton" />);
  expect(screen.getByText('Cotto')).toBeOnTheScreen();
  await screen.rerender(<MoreText numberOfCharacters={6} text="Cotton" />);
  expect(screen.getByText('Cotton')).toBeOnTheScreen();
  expect(screen.queryByRole('button')).toBeNull();
});

test('with the link at its end, the whole paragraph can be pressed', async () => {
  await render(
    <MoreText format="inward" numberOfCharacters={2} text="A👕B" textLess="Less" textMore="More" />,
  );
  expect(screen.getByRole('button')).toHaveTextContent('A More');
  // With only the label, screen readers would not read the text.
  expect(screen.getByRole('button')).toHaveProp('accessibilityHint', 'A');
  await press('More');
  expect(screen.getByRole('button', { name: 'Less' })).toHaveTextContent('A👕B Less');
});
