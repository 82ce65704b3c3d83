import { SelectiveContextProvider } from '@framework/app-builder/dql/binding/context';
import { bind } from '@framework/app-builder/testing/bind';
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { SerializableText } from '../primitives/SerializableText';
import { BackTrigger } from './BackTrigger';
import { LinkOpacityTrigger, LinkTrigger } from './linkTriggers';
import { RoutingZone } from './RoutingZone';

const handleDeepLink = jest.fn();
const linkingMethods = { handleDeepLink };
beforeEach(() => handleDeepLink.mockReset());

test.each<[string, ComponentProps<typeof LinkTrigger>, unknown[]]>([
  ['to a screen', { href: '/shop/men', linkingMethods }, [[{ url: '/shop/men' }]]],
  ['with data', { href: bind('/brands/{{ $this.brand }}'), linkingMethods }, [[{ url: '/brands/noor' }]]],
  ['with missing data', { href: bind('{{ $(Nowhere).url }}'), linkingMethods }, []],
  ['without a URL', { linkingMethods }, []],
  [
    'with `openInNewTab` as the text "false"',
    { href: '/shop', linkingMethods, openInNewTab: 'false' as never },
    [[{ url: '/shop' }]],
  ],
  ['to a new tab', { href: '/shop', linkingMethods, openInNewTab: true }, []],
  ['without the feed’s navigation', { href: '/shop', linkingMethods: {} }, []],
])('a link %s opens the expected URL once, or does nothing', async (_, props, followed) => {
  await render(
    <SelectiveContextProvider value={{ brand: 'noor' }}>
      <LinkTrigger {...props}>
        <SerializableText text="plain" />
      </LinkTrigger>
      <LinkOpacityTrigger {...props}>
        <SerializableText text="dimming" />
      </LinkOpacityTrigger>
    </SelectiveContextProvider>,
  );
  fireEvent.press(screen.getByText('plain'));
  fireEvent.press(screen.getByText('plain'));
  expect(handleDeepLink.mock.calls).toEqual(followed);
  fireEvent.press(screen.getByText('dimming'));
  expect(handleDeepLink.mock.calls).toEqual([...followed, ...followed]);
});

test('a back trigger leaves the screen, or does nothing if the screen can’t be left', async () => {
  const handleBackPress = jest.fn();
  await render(
    <RoutingZone>
      <BackTrigger accessibilityLabel="Leave" linkingMethods={{ handleBackPress }} />
      <BackTrigger accessibilityLabel="Stay" linkingMethods={{}} />
      <SerializableText if={bind('{{ $(RoutingZone) }}')} text="knows its route" />
    </RoutingZone>,
  );
  fireEvent.press(screen.getByRole('button', { name: 'Stay' }));
  fireEvent.press(screen.getByRole('button', { name: 'Leave' }));
  expect(handleBackPress.mock.calls).toEqual([[]]);
  expect(screen.getByText('knows its route')).toBeOnTheScreen();
});
