import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { ExpressionDataProvider } from '../dql/binding/context';
import { bind } from '../testing/bind';
import { RoutingZone } from '../zones/emptyZones';
import { BackTrigger, LinkOpacityTrigger, LinkTrigger, PageFeedContext } from './feed';
import { SerializableText } from './primitives/SerializableText';

const openLink = jest.fn();
beforeEach(() => openLink.mockReset());

test.each<[string, ComponentProps<typeof LinkTrigger>, unknown[]]>([
  ['to a screen', { href: '/shop/men' }, [['/shop/men']]],
  ['with data', { href: bind('/brands/{{ $this.brand }}') }, [['/brands/noor']]],
  ['with missing data', { href: bind('{{ $(Nowhere).url }}') }, []],
  ['without a URL', {}, []],
  ['with `openInNewTab` as the text "false"', { href: '/shop', openInNewTab: 'false' as never }, [['/shop']]],
  ['to a new tab', { href: '/shop', openInNewTab: true }, []],
])('a link %s opens the expected URL once, or does nothing', async (_, props, followed) => {
  await render(
    <PageFeedContext value={{ openLink }}>
      <ExpressionDataProvider value={{ brand: 'noor' }}>
        <LinkTrigger {...props}>
          <SerializableText text="plain" />
        </LinkTrigger>
        <LinkOpacityTrigger {...props}>
          <SerializableText text="dimming" />
        </LinkOpacityTrigger>
      </ExpressionDataProvider>
    </PageFeedContext>,
  );
  fireEvent.press(screen.getByText('plain'));
  fireEvent.press(screen.getByText('plain'));
  expect(openLink.mock.calls).toEqual(followed);
  fireEvent.press(screen.getByText('dimming'));
  expect(openLink.mock.calls).toEqual([...followed, ...followed]);
});

test('a back trigger leaves the screen, or does nothing if the screen can’t be left', async () => {
  const goBack = jest.fn();
  await render(
    <RoutingZone>
      <PageFeedContext value={{ goBack }}>
        <BackTrigger accessibilityLabel="Leave" />
      </PageFeedContext>
      <BackTrigger accessibilityLabel="Stay" />
      <SerializableText if={bind('{{ $(RoutingZone) }}')} text="knows its route" />
    </RoutingZone>,
  );
  fireEvent.press(screen.getByRole('button', { name: 'Stay' }));
  fireEvent.press(screen.getByRole('button', { name: 'Leave' }));
  expect(goBack.mock.calls).toEqual([[]]);
  expect(screen.getByText('knows its route')).toBeOnTheScreen();
});
