import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { ToggleButton } from './ToggleButton';

test('a press turns it, and so does another state from outside', async () => {
  const onPress = jest.fn();
  const draw = (state: boolean) => <ToggleButton disableAnimation onPress={onPress} state={state} />;
  await render(draw(false));
  await userEvent.press(screen.getByRole('switch'));
  expect(onPress.mock.calls).toEqual([[true]]);
  await screen.rerender(draw(false));
  expect(screen.getByRole('switch')).toBeChecked();
  await screen.rerender(draw(true));
  expect(screen.getByRole('switch')).toBeChecked();
  await screen.rerender(draw(false));
  expect(screen.getByRole('switch')).not.toBeChecked();
});

test('two presses turn it twice, though the first has not been drawn yet', async () => {
  const onPress = jest.fn();
  await render(<ToggleButton disableAnimation onPress={onPress} />);
  await act(async () => {
    fireEvent.press(screen.getByRole('switch'));
    fireEvent.press(screen.getByRole('switch'));
  });
  expect(onPress.mock.calls).toEqual([[true], [false]]);
  expect(screen.getByRole('switch')).not.toBeChecked();
});
