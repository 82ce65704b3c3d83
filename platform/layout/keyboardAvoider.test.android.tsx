import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { moveKeyboard } from '@tests/phone/keyboard';
import { DeviceEventEmitter, Text } from 'react-native';
import { KeyboardAvoider } from './keyboardAvoider';

const emit = (event: string, screenY: number) =>
  act(() => DeviceEventEmitter.emit(event, { endCoordinates: { screenY, height: 0 } }));

test('the app stays above the keyboard, even when the keyboard grows, and then fills the window again', () => {
  render(
    <KeyboardAvoider>
      <Text>Bag</Text>
    </KeyboardAvoider>,
  );
  const container = screen.getByText('Bag').parent?.parent;
  const getPadding = () => container && Object.assign({}, ...[container.props.style].flat()).paddingBottom;
  fireEvent(screen.getByText('Bag'), 'layout', { nativeEvent: { layout: { height: 800 } } });
  expect(getPadding()).toBe(0);
  emit('keyboardDidShow', 500);
  expect(getPadding()).toBe(300);
  act(() => moveKeyboard(450));
  expect(getPadding()).toBe(350);
  // For a closed keyboard, Android reports the top of the navigation bar.
  act(() => moveKeyboard(740));
  emit('keyboardDidHide', 740);
  expect(getPadding()).toBe(0);
});
