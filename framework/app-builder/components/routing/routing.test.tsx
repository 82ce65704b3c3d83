import { SelectiveContextProvider } from '@framework/app-builder/dql/binding/context';
import { bind } from '@framework/app-builder/dql/text/bind';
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
  ['to a place of the app', { href: '/shop/men', linkingMethods }, [[{ url: '/shop/men' }]]],
  ['to data', { href: bind('/brands/{{ $this.brand }}'), linkingMethods }, [[{ url: '/brands/noor' }]]],
  ['to data that is missing', { href: bind('{{ $(Nowhere).url }}'), linkingMethods }, []],
  ['to nowhere', { linkingMethods }, []],
  ['to a new tab', { href: '/shop', linkingMethods, openInNewTab: true }, []],
  ['where links can’t be followed', { href: '/shop', linkingMethods: {} }, []],
])('a link %s', async (_, props, followed) => {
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
  expect(handleDeepLink.mock.calls).toEqual(followed);
  fireEvent.press(screen.getByText('dimming'));
  expect(handleDeepLink.mock.calls).toEqual([...followed, ...followed]);
});

test('a page leads back from screens that can be left', async () => {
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
