import { CTABlock } from '@framework/engagement/blocks/action/CTABlock';
import { TextBlock } from '@framework/engagement/blocks/text/TextBlock';
import { Button } from '@framework/ui-kit/Button/Button';
import { render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Text } from '@/components/ui/Text/Text';

/** Simulates a phone in Turkish. */
jest.mock('@platform/media/capitals', () => {
  const write = jest.spyOn(String.prototype, 'toLocaleUpperCase').mockReturnValue('İ');
  const capitals: object = jest.requireActual('@platform/media/capitals');
  write.mockRestore();
  return capitals;
});

const look = { textTransform: 'uppercase' } as const;

test.each<[string, ReactElement]>([
  [
    'a text',
    <Text key="" style={look}>
      Sign in
    </Text>,
  ],
  ['a button of the kit', <Button key="" title="Sign in" titleStyle={look} />],
  ['a text of the feed', <TextBlock key="" text="Sign in" textStyle={look} />],
  ['a button of the feed', <CTABlock key="" text="Sign in" textStyle={look} />],
])('%s has the app’s capitals, not those of the phone’s language', (_name, element) => {
  render(element);
  expect(screen.getByText('SIGN IN')).toBeVisible();
});
