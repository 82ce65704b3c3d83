import { render, screen, userEvent } from '@testing-library/react-native';
import { Text } from 'react-native';
import { RadioButtonLine } from './RadioButtonLine';

test('screen readers read a line with its label, and a disabled line cannot be pressed', async () => {
  const onPress = jest.fn();
  const createUi = (disabled: boolean) => (
    <RadioButtonLine
      active
      disabled={disabled}
      label={<Text>$12.00</Text>}
      onPress={onPress}
      text="Overnight"
    />
  );
  await render(createUi(false));
  expect(screen.getByRole('radio', { checked: true })).toHaveAccessibleName('Overnight$12.00');
  await userEvent.press(screen.getByRole('radio'));
  await screen.rerender(createUi(true));
  await userEvent.press(screen.getByRole('radio'));
  expect(onPress).toHaveBeenCalledTimes(1);
});
