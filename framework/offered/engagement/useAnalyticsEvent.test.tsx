import Tarvik from '@framework/engagement';
import { env } from '@framework/env/env';
import { connectApp } from '@services/testing/connectApp';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { useAnalyticsEvent } from './useAnalyticsEvent';

const services = connectApp();

function Stamp() {
  const { trackEvent } = useAnalyticsEvent();
  return <Text onPress={() => trackEvent({ clickType: 'stamp', postId: 'none' })}>Stamp</Text>;
}

test('a custom block of the app reports clicks with the post that contains it', async () => {
  await services.intercept({ service: 'engagement', match: 'getGlobalAppSettings', status: 200, body: [] });
  const { TarvikStory: OwnStory } = Tarvik({ appId: env.engagementFeeds.appId, layoutComponents: { Stamp } });
  const json = { name: 'Post 51', private_blocks: [{ private_type: 'Stamp' }] };
  await render(<OwnStory json={json} postID="51" renderFailure={() => null} />);
  await fireEvent.press(await screen.findByText('Stamp'));
  const findEvent = async () =>
    (await services.getReceivedRequests()).find(({ url }) => url.includes('/api/event'));
  await waitFor(async () => expect(await findEvent()).toBeDefined());
  const { props } = JSON.parse((await findEvent())?.body ?? '');
  expect(JSON.parse(props)).toMatchObject({ clickType: 'stamp', postId: '51', postTitle: 'Post 51' });
});
