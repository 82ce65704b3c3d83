/*
 * Checks that the switch keeps its own state between changes of the `state` prop.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { ToggleButton } from './ToggleButton';

test('a press changes the switch, and so does a new `state`', async () => {
  const onPress = jest.fn();
  const createUi = (state: boolean) => <ToggleButton disableAnimation onPress={onPress} state={state} />;
  await render(createUi(false));
  await userEvent.press(screen.getByRole('switch'));
  expect(onPress.mock.calls).toEqual([[true]]);
  // The prop is still false, so nothing has changed and the press stands.
  await screen.rerender(createUi(false));
  expect(screen.getByRole('switch')).toBeChecked();
  // Looks the same, but the prop is now true, which makes the next false a change.
  await screen.rerender(createUi(true));
  expect(screen.getByRole('switch')).toBeChecked();
  await screen.rerender(createUi(false));
  expect(screen.getByRole('switch')).not.toBeChecked();
});
