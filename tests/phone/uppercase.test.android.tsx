import { SerializableText } from '@framework/app-builder/components/primitives/SerializableText';
import { CTABlock } from '@framework/engagement/blocks/action/CTABlock';
import { TextBlock } from '@framework/engagement/blocks/text/TextBlock';
import { Button } from '@framework/ui-kit/Button';
import { render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Text } from '@/components/ui/Text/Text';

/** Simulates a phone in Turkish. */
jest.mock('@platform/media/text', () => {
  const spy = jest.spyOn(String.prototype, 'toLocaleUpperCase').mockReturnValue('İ');
  const text: object = jest.requireActual('@platform/media/text');
  spy.mockRestore();
  return text;
});

const style = { textTransform: 'uppercase' } as const;

test.each<[string, ReactElement]>([
  [
    'a text',
    <Text key="" style={style}>
      Sign in
    </Text>,
  ],
  ['a button of the kit', <Button key="" color="#000" title="Sign in" titleStyle={style} />],
  ['a text of the feed', <TextBlock key="" text="Sign in" textStyle={style} />],
  ['a button of the feed', <CTABlock key="" text="Sign in" textStyle={style} />],
  ['a second line in the feed', <TextBlock key="" subtitle={{ text: 'Sign in', textStyle: style }} />],
  ['a fading text of the feed', <TextBlock animateIndex={1} key="" text="Sign in" textStyle={style} />],
  ['a text of a published page', <SerializableText key="" style={style} text="Sign in" />],
])('%s has the app’s capitals, not those of the phone’s language', (_name, element) => {
  render(element);
  screen.getByText('SIGN IN');
});
