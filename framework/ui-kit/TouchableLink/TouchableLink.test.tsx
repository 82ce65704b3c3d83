/*
 * Runs one test on all three link components, which should differ in nothing but their feedback to
 * a touch.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { Text } from 'react-native';
import { TouchableHighlightLink, TouchableOpacityLink, TouchableWithoutFeedbackLink } from './TouchableLink';

test.each([TouchableHighlightLink, TouchableOpacityLink, TouchableWithoutFeedbackLink])(
  'a link is told of as one, unless its owner knows better',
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
    // The caller's role replaces the default one, and the link renders without `href` or a
    // listener.
    await screen.rerender(<Link accessibilityRole="button">{text}</Link>);
    expect(screen.getByRole('button')).toHaveTextContent('Coats');
  },
);
