import { setTimeout as delay } from 'node:timers/promises';
import type { RenderFeed } from '@framework/engagement/feeds/FeedContext';
import { subscribe } from '@framework/engagement/service/eventBus';
import { TarvikService } from '@framework/engagement/service/TarvikService';
import { connectApp } from '@services/testing/connectApp';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { createRef, Fragment } from 'react';

const services = connectApp();

const renderFeed: RenderFeed = ({ data, keyExtractor, renderItem }) =>
  data.map((item, index) => <Fragment key={keyExtractor(item)}>{renderItem({ index, item })}</Fragment>);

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
  const props = { customID: 'summer sale', renderFailure: () => null, renderFeed };
  await render(<TarvikDeeplink contentType="card" {...props} />);
  await screen.findByText('The card');
  await render(<TarvikDeeplink {...props} />);
  await screen.findByText('The story');
});

test('a feed with a tag bar shows the posts of the tag pressed last, even if a response is late', async () => {
  const { FeedWithTags } = await import('./FeedWithTags');
  const tags = [null, 7, { id: 'new', title: 'New' }, { id: 'old', title: 'Old' }];
  const serve = (match: string, text: string, delayMs?: number) => {
    const message = JSON.stringify({ id: text, content: { private_type: 'Text', text } });
    const body = { tags, posts: [{ id: text, published: 0, message }] };
    return services.intercept({ service: 'engagement', match, status: 200, body, delayMs });
  };
  await serve('"tags":"discover"', 'All of them');
  await serve('"tags":"new"', 'Late', 500);
  await serve('"tags":"old"', 'In time');
  await render(<FeedWithTags renderFeed={renderFeed} tags="discover" />);
  await screen.findByText('All of them');
  await fireEvent.press(await screen.findByText('New'));
  await fireEvent.press(screen.getByText('Old'));
  await screen.findByText('In time');
  await act(() => delay(700));
  expect(screen.queryByText('Late')).toBeNull();
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('Old');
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

test('products are selected by the shopper’s attributes, once `canFetch` allows it', async () => {
  const { TarvikTikTok } = await import('./TarvikTikTok');
  const ref = createRef<{ refresh: () => Promise<boolean> }>();
  const fetchContent = jest.fn().mockReturnValue([
    { id: '1', title: 'Linen shirt', priceRange: { min: '1234.5' } },
    { id: '2', title: 'Gift', priceRange: { min: 0 } },
  ]);
  const canFetch = jest.fn().mockResolvedValueOnce(false).mockResolvedValue(true);
  await render(
    <TarvikTikTok canFetch={canFetch} fetchContent={fetchContent} ref={ref} renderFeed={renderFeed} />,
  );
  await waitFor(() => expect(ref.current).not.toBeNull());
  expect(fetchContent).not.toHaveBeenCalled();
  await act(async () => expect(await ref.current?.refresh()).toBe(true));
  expect(fetchContent).toHaveBeenCalledWith(TarvikService.userAttributes, []);
  expect(screen.getByText('Linen shirt')).toBeOnTheScreen();
  // A product without a price does not show "0".
  expect(screen.getAllByText(/\d/).map(({ props }) => props.children)).toEqual(['$1,234.50']);
});
