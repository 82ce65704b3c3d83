/*
 * Follows one switch through a press and three rerenders to see which of them change it.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { ToggleButton } from './ToggleButton';

test('a press changes the switch, and so does a new `state`', async () => {
  const onPress = jest.fn();
  const draw = (state: boolean) => <ToggleButton disableAnimation onPress={onPress} state={state} />;
  await render(draw(false));
  await userEvent.press(screen.getByRole('switch'));
  expect(onPress.mock.calls).toEqual([[true]]);
  // Repeating the old prop doesn't undo the press.
  await screen.rerender(draw(false));
  expect(screen.getByRole('switch')).toBeChecked();
  // Needed although the switch is already on: only after a true does the false below count as new.
  await screen.rerender(draw(true));
  expect(screen.getByRole('switch')).toBeChecked();
  await screen.rerender(draw(false));
  expect(screen.getByRole('switch')).not.toBeChecked();
});
