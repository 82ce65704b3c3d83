import type { ContentRecord } from '@framework/engagement/records';
import type { EngagementContextValue } from '@framework/engagement/render/contexts';
import { subscribe } from '@framework/engagement/service/eventBus';
import { TarvikService } from '@framework/engagement/service/TarvikService';
import { connectApp } from '@services/testing/connectApp';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { createRef, Fragment } from 'react';
import { Text } from 'react-native';
import { useAnalyticsEvent } from './useAnalyticsEvent';

const services = connectApp();
afterEach(() => services.reset());

const getRequests = async (part: string) =>
  (await services.getReceivedRequests())
    .filter(({ url }) => url.includes(part))
    .map(({ body }) => JSON.parse(body));

// By default, the settings disable reports.
beforeEach(() =>
  services.intercept({ service: 'engagement', match: 'getGlobalAppSettings', status: 200, body: [] }),
);

test('a link’s post is shown as its story, or as its card', async () => {
  const { TarvikDeeplink } = await import('./TarvikDeeplink');
  await import('@framework/engagement/feeds/feeds');
  const text = (content: string) => ({ private_type: 'Text', text: content });
  const content = {
    private_blocks: [text('The card')],
    story: { private_type: 'story', private_blocks: [text('The story')] },
  };
  await services.intercept({
    service: 'engagement',
    match: 'fetchPostByCustomIdentifier/summer%20sale',
    status: 200,
    body: [{ id: '21', published: 0, message: JSON.stringify({ id: '21', content }) }],
  });
  const props = { customID: 'summer sale', renderFailure: () => null };
  await render(<TarvikDeeplink contentType="card" {...props} />);
  await screen.findByText('The card');
  await render(<TarvikDeeplink {...props} />);
  await screen.findByText('The story');
});

test('an app can report a sale and a shopper’s choice without a visible feed', async () => {
  const { setUserPreference, trackConversion } = await import('./operations');
  const changes: unknown[] = [];
  const subscription = subscribe('cardStateChanged', (change) => changes.push(change));
  await trackConversion({ amount: '120.00', currency: 'USD' });
  await setUserPreference('c1', 'hide');
  subscription.remove();
  expect(changes).toEqual([{ choice: 'hide', id: 'c1' }]);
  await waitFor(async () =>
    expect(await getRequests('/api/event')).toMatchObject([{ name: 'sales', revenue: { amount: '120.00' } }]),
  );
});

function Stamp({ dynamicData, handleAction, label }: ContentRecord & EngagementContextValue) {
  const { trackEvent } = useAnalyticsEvent();
  const press = () => {
    trackEvent({ clickType: 'stamp', postId: 'none' });
    handleAction?.({ type: 'deep-link', value: '/sale' });
  };
  return <Text onPress={press}>{`${label} for ${dynamicData?.firstName}`}</Text>;
}

test('a custom block of the app receives the shopper’s data, opens links, and reports clicks with its post', async () => {
  const { Posts } = await import('@framework/engagement/render/Posts');
  const { registerCustomBlocks } = await import('./registerCustomBlocks');
  registerCustomBlocks({ Stamp });
  TarvikService.localDynamicData = { firstName: 'June' };
  const handleDeeplink = jest.fn();
  const stamp = { private_type: 'Stamp', label: 'A stamp' };
  const json = { private_blocks: [{ private_type: 'Card', private_blocks: [stamp] }] };
  await render(<Posts handleDeeplink={handleDeeplink} id="51" json={json} name="Post 51" />);
  await fireEvent.press(await screen.findByText('A stamp for June'));
  expect(handleDeeplink).toHaveBeenCalledWith('/sale');
  await waitFor(async () => {
    const props = (await getRequests('/api/event')).map((event) => JSON.parse(event.props));
    expect(props).toContainEqual(
      expect.objectContaining({ clickType: 'stamp', postId: '51', postTitle: 'Post 51' }),
    );
  });
});

test('products are selected by the shopper’s attributes, once `canFetch` allows it', async () => {
  const { TarvikTikTok } = await import('./TarvikTikTok');
  const ref = createRef<{ refresh: () => Promise<boolean> }>();
  const fetchContent = jest.fn().mockReturnValue([
    { id: '1', title: 'Linen shirt', priceRange: { min: '1234.5' } },
    { id: '2', title: 'Gift', priceRange: { min: 0 } },
  ]);
  const canFetch = jest.fn().mockResolvedValueOnce(false).mockResolvedValue(true);
  await render(
    <TarvikTikTok
      canFetch={canFetch}
      fetchContent={fetchContent}
      ref={ref}
      renderFeed={({ data, keyExtractor, renderItem }) =>
        data.map((item, index) => <Fragment key={keyExtractor(item)}>{renderItem({ index, item })}</Fragment>)
      }
    />,
  );
  await waitFor(() => expect(ref.current).not.toBeNull());
  expect(fetchContent).not.toHaveBeenCalled();
  await act(async () => expect(await ref.current?.refresh()).toBe(true));
  expect(fetchContent).toHaveBeenCalledWith(TarvikService.userAttributes, []);
  expect(screen.getByText('Linen shirt')).toBeOnTheScreen();
  // A product without a price does not show "0".
  expect(screen.getAllByText(/\d/).map(({ props }) => props.children)).toEqual(['$1,234.50']);
});
