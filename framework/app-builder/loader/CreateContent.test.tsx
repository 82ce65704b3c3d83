import '@framework/engagement/blocks/registerBlocks';
import { renderBlocks } from '@framework/engagement/blocks/testing';
import { registerPortalComponent } from '@framework/engagement/portals';
import type { EngagementBlock } from '@framework/engagement/records';
import { EngagementContext, type EngagementContextValue } from '@framework/engagement/render/contexts';
import { component, createPage } from '@services/app-builder/component';
import { connectApp } from '@services/testing/connectApp';
import { publishScreen } from '@services/testing/publishScreen';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { provideShop } from '../integrations/testing/provideShop';
import { bind } from '../testing/bind';
import { CreateContent } from './CreateContent';
import { loadPage } from './loadPage';
import { InvalidPageError } from './readPage';

const services = connectApp();

const getRequests = async () =>
  (await services.getReceivedRequests()).map(({ url }) => new URL(url).pathname);

function Counter() {
  const [count, setCount] = useState(0);
  return <Text onPress={() => setCount(count + 1)}>Pressed {count}</Text>;
}
function Broken(): never {
  throw new Error('broken');
}
registerPortalComponent('counter', Counter);
registerPortalComponent('broken', Broken);

const createUi = (screenId?: string, dynamicData?: EngagementContextValue['dynamicData']) => (
  <EngagementContext value={{ dynamicData }}>
    <CreateContent options={{ appId: '7', screenId }} />
  </EngagementContext>
);

test('omits only unknown and broken components, and keeps the page mounted when the feed re-renders', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const error = jest.spyOn(console, 'error').mockImplementation();
  await publishScreen(
    services,
    'one/of ours',
    createPage(
      component('FancyZone', {}, component('SerializableText', { text: 'in a fancy zone' })),
      component('constructor'),
      component('PortalOutlet', { name: 'broken' }),
      component('PortalOutlet', { name: 'toString' }),
      component('SerializableText', { style: { opacity: '0.5' }, text: 'Good evening' }),
      component('PortalOutlet', { name: 'counter' }),
    ),
  );
  const { rerender } = await render(createUi('one/of ours'));
  fireEvent.press(await screen.findByText('Pressed 0'));
  await screen.findByText('Pressed 1');
  // On Android, a text as opacity would crash the app.
  expect(screen.getByText('Good evening')).toHaveStyle({ opacity: 0.5 });
  expect(screen.queryByText('in a fancy zone')).toBeNull();
  expect(warn.mock.calls).toEqual([
    ['FancyZoneV22 does not have a default export, failed to load.'],
    ['constructorV22 does not have a default export, failed to load.'],
  ]);
  expect(error).toHaveBeenCalledWith(expect.any(String), new Error('broken'));

  await rerender(createUi('another', { firstName: 'June' }));
  expect(screen.getByText('Pressed 1')).toBeOnTheScreen();
  expect(await getRequests()).toEqual([
    '/tarvik/v1/properties/7/published-screens/one%2Fof%20ours/components',
  ]);
});

test('retries a page if a gateway responded instead of the service', async () => {
  await publishScreen(
    services,
    'behind',
    createPage(component('SerializableText', { text: 'Good morning' })),
  );
  await services.intercept({ service: 'app-builder', status: 200, body: 'Sign in to the Wi-Fi', times: 1 });
  await expect(loadPage({ appId: '7', screenId: 'behind' })).rejects.toThrow(InvalidPageError);
  await render(createUi('behind'));
  await screen.findByText('Good morning');
});

test('the text of a page contains the feed’s data about the shopper, even if that changes later', async () => {
  // The slot is `null` if the page's author has not selected one.
  const greeting = component('SerializableText', {
    slot: null,
    text: bind('Hello {{ $(LocalDynamicDataZone).firstName }}'),
  });
  await publishScreen(
    services,
    'greeting',
    createPage(
      component(
        'LocalDynamicDataZone',
        { localDynamicDataKeys: 'firstName' },
        component('ErrorBoundaryComponent', {}, greeting),
      ),
    ),
  );
  const { rerender } = await render(createUi('greeting', { firstName: 'you' }));
  await screen.findByText('Hello you');
  await rerender(createUi('greeting', { firstName: 'June' }));
  expect(screen.getByText('Hello June')).toBeOnTheScreen();
});

const items = [{ private_type: 'CreateContent', options: { appId: '7', screenId: 'sale' } }];

test.each<[string, EngagementBlock]>([
  ['at the end of a countdown', { private_type: 'InteractiveCountdown', endDate: 1, items }],
  [
    'on an image',
    { private_type: 'ImageWithOverlay', source: { uri: 'a.png' }, textOverlay: { enabled: true, items } },
  ],
  ['in the slide of a carousel', { private_type: 'ImageCarouselV2', items }],
  ['in a banner', { private_type: 'DismissibleBanner', items }],
  ['in a column of a container', { private_type: 'FlexView', contents: { left: { items } } }],
])('a page has its links, widgets and personalized text %s', async (_place, block) => {
  const greeting = component('SerializableText', {
    text: bind('Hello {{ $(LocalDynamicDataZone).firstName }}'),
  });
  await publishScreen(
    services,
    'sale',
    createPage(
      component('LocalDynamicDataZone', { localDynamicDataKeys: 'firstName' }, greeting),
      component('PortalOutlet', { name: 'counter' }),
      component('LinkTrigger', { href: '/sale' }, component('SerializableText', { text: 'To the sale' })),
    ),
  );
  const context = { dynamicData: { firstName: 'June' } };
  const { handleAction, trackClickEvent } = await renderBlocks([block], { context });
  fireEvent.press(await screen.findByText('To the sale'));
  // The press is counted for the post.
  const press = { id: 'p1', name: 'Spring', type: 'deep-link', value: '/sale' };
  expect(handleAction.mock.calls).toEqual([[expect.objectContaining(press)]]);
  const click = { clickType: 'deep-link', destination: '/sale', postId: 'p1', postTitle: 'Spring' };
  expect(trackClickEvent.mock.calls).toEqual([[expect.objectContaining(click)]]);
  expect(screen.getByText('Hello June')).toBeVisible();
  expect(screen.getByText('Pressed 0')).toBeVisible();
});

test('an empty page shows a message', async () => {
  await services.setValue('screen-empty', []);
  await render(createUi('empty'));
  await screen.findByText('Sorry no Layout Builder Object found');
});

test('a block without a page id stays empty, and logs an error', async () => {
  const error = jest.spyOn(console, 'error').mockImplementation();
  await services.intercept({ service: 'app-builder', status: 200, body: [] });
  await render(createUi());
  await waitFor(async () => expect(await getRequests()).toHaveLength(1));
  expect(error).toHaveBeenCalledWith('screenId and/or createPropertyId not provided by component');
  expect(screen.queryByText(/./)).toBeNull();
});

test('a page starts anew when the customer or the prices change', async () => {
  let invalidate = () => {};
  provideShop({
    onInvalidate(onChange) {
      invalidate = onChange;
      return () => {};
    },
  });
  await publishScreen(
    services,
    'mine',
    createPage(
      component('SerializableText', { text: 'Mine' }),
      component('PortalOutlet', { name: 'counter' }),
    ),
  );
  await render(createUi('mine'));
  fireEvent.press(await screen.findByText('Pressed 0'));
  await screen.findByText('Pressed 1');
  await act(async () => invalidate());
  await screen.findByText('Pressed 0');
});
