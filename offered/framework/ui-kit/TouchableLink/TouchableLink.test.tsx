import { render, screen, userEvent } from '@testing-library/react-native';
import { type GestureResponderEvent, Text } from 'react-native';
import { TouchableDelay } from './TouchableDelay';
import { TouchableHighlightLink, TouchableOpacityLink, TouchableWithoutFeedbackLink } from './TouchableLink';

test.each([TouchableHighlightLink, TouchableOpacityLink, TouchableWithoutFeedbackLink])(
  'screen readers treat each touchable as a link, unless the caller sets another role',
  async (Link) => {
    const onPress = jest.fn();
    const text = <Text>Coats</Text>;
    await render(
      <Link href="/coats" onPress={onPress}>
        {text}
      </Link>,
    );
    await userEvent.press(screen.getByRole('link'));
    expect(onPress).toHaveBeenCalledTimes(1);
    await screen.rerender(<Link accessibilityRole="button">{text}</Link>);
    expect(screen.getByRole('button')).toHaveTextContent('Coats');
  },
);

test('a component that extends `TouchableDelay` decides when a press is forwarded', async () => {
  const onPress = jest.fn();
  class SecondPress extends TouchableDelay {
    presses = 0;
    override handleOnPress(press: GestureResponderEvent) {
      this.presses += 1;
      if (this.presses === 2) super.handleOnPress(press);
    }
  }
  await render(
    <SecondPress onPress={onPress}>
      <Text>Coats</Text>
    </SecondPress>,
  );
  await userEvent.press(screen.getByText('Coats'));
  expect(onPress).not.toHaveBeenCalled();
  await userEvent.press(screen.getByText('Coats'));
  expect(onPress).toHaveBeenCalledTimes(1);
});
