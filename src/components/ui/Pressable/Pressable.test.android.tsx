import { render, screen } from '@testing-library/react-native';
import { Pressable } from './Pressable';

const getTold = () => screen.getByRole('button').props.accessibilityValue.text;

test('a phone is told when there are no details any more', async () => {
  const draw = (count?: string) => (
    <Pressable accessibilityLabel="Filter" accessibilityRole="button" details={[count]} />
  );
  await render(draw('2'));
  expect(getTold()).toBe('2');
  await screen.rerender(draw());
  expect(getTold()).toBe('');
});
