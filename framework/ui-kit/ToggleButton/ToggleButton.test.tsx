import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { ToggleButton } from './ToggleButton';

test('a press changes the switch, and so does a new `state`', async () => {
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

test('two quick presses change the switch twice, even before it is drawn again', async () => {
  const onPress = jest.fn();
  await render(<ToggleButton disableAnimation onPress={onPress} />);
  await act(async () => {
    fireEvent.press(screen.getByRole('switch'));
    fireEvent.press(screen.getByRole('switch'));
  });
  expect(onPress.mock.calls).toEqual([[true], [false]]);
  expect(screen.getByRole('switch')).not.toBeChecked();
});
