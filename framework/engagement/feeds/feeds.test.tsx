import { setTimeout as delay } from 'node:timers/promises';
import * as storage from '@platform/storage/storage';
import { connectApp } from '@services/testing/connectApp';
import { focusManager } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Fragment } from 'react';
import { FlatList, ScrollView, Text } from 'react-native';
import { registerFeedHandlers } from '../feedHandlers';
import { cacheFeed, clearContentCache } from '../service/contentCache';
import { feedSettings } from '../service/feedSettings';
import { readPost } from '../service/posts';
import { TarvikService } from '../service/TarvikService';
import type { RenderFeed } from './FeedContext';
import type { TarvikFeedProps } from './TarvikFeed';
import type { TarvikStoryProps } from './TarvikStory';

const services = connectApp();
// Feeds may update without `act`, as on a phone.
beforeAll(() => void Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false }));

/** Simulates the shopper's return to the app. */
const returnToApp = () => act(async () => focusManager.onFocus());

const [reportLink, reportStory, handleError] = [jest.fn(), jest.fn(), jest.fn()];
registerFeedHandlers({ handleError, reportLink, reportStory });

// Loaded late, because they read the services' URLs when they load.
let feeds: typeof import('./TarvikFeed') & typeof import('./TarvikStory');
beforeAll(async () => {
  feeds = { ...(await import('./TarvikFeed')), ...(await import('./TarvikStory')) };
});

beforeEach(() => {
  jest.restoreAllMocks();
  for (const handler of [reportLink, reportStory, handleError]) handler.mockReset();
});

const listAll: RenderFeed = (list) => <FlatList {...list} />;

type Omitted<P> = Omit<P, 'renderFeed'> & { renderFeed?: RenderFeed };

/** A feed and a story in a plain list, unless the test has its own. */
const TarvikFeed = (props: Omitted<TarvikFeedProps>) => <feeds.TarvikFeed renderFeed={listAll} {...props} />;
const TarvikStory = (props: Omitted<TarvikStoryProps>) => (
  <feeds.TarvikStory renderFeed={listAll} {...props} />
);

const wait = (ms: number) => act(() => delay(ms));

const renderFailure = (retry: () => void) => <Text onPress={retry}>Not loaded</Text>;

const text = (content: unknown, fields = {}) => ({ private_type: 'Text', text: content, ...fields });
const createPostResponse = (id: string, content: object, tag = 'new') => ({
  id,
  published: 0,
  message: JSON.stringify({ id, title: `Post ${id}`, tags: [{ id: tag }], content }),
});
const tags = [
  { id: 'new', title: 'New', slug: 'fresh', order: 1 },
  { id: 'old', title: 'Old', slug: 'old', order: 2 },
];
const serve = (posts: readonly object[], options = {}) =>
  services.intercept({
    service: 'engagement',
    match: 'fetchContentWithMessageType',
    status: 200,
    body: { tags, posts },
    ...options,
  });

const getRequests = async (part: string) =>
  (await services.getReceivedRequests())
    .filter(({ url }) => url.includes(part))
    .map(({ body }) => JSON.parse(body));

test('a feed skips invalid and repeated posts, opens a pressed link, and reloads when the shopper’s attributes change', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const handleDeeplink = jest.fn();
  await serve([
    createPostResponse('1', text('Hello {{firstName}}', { link: '/shop' })),
    createPostResponse('2', { private_type: 'Unknown', private_blocks: [text('in an unknown one')] }),
    createPostResponse('3', text({ not: 'a text' })),
    { id: '4', message: 'no JSON' },
    createPostResponse('5', {
      private_type: 'Text',
      text: 'The last',
      private_blocks: 'none',
      customids: 7,
      story: 'x',
    }),
    createPostResponse('6', {
      private_type: 'TextBanner',
      contents: { CTA: null, Text: text(2026, { subtitle: null }) },
    }),
    createPostResponse('1', text('Listed again')),
  ]);
  TarvikService.addDynamicData({ firstName: 'June' });
  await render(<TarvikFeed handleDeeplink={handleDeeplink} tags="discover" />);
  fireEvent.press(await screen.findByText('Hello June'));
  expect(handleDeeplink).toHaveBeenCalledWith('/shop');
  expect(reportLink.mock.calls).toEqual([[{ id: '1', name: 'Post 1' }, '/shop']]);
  expect(screen.getByText('The last')).toBeOnTheScreen();
  expect(screen.getByText('2026')).toBeOnTheScreen();
  expect(screen.queryByText('in an unknown one')).toBeNull();
  expect(screen.queryByText('Listed again')).toBeNull();
  expect(handleError).not.toHaveBeenCalled();

  await services.reset();
  await serve([createPostResponse('1', text('For {{firstName}} in {{city}}'))]);
  await act(async () => {
    TarvikService.addAttributes({ city: 'Osaka' });
  });
  await screen.findByText('For June in Osaka');
  const [{ attributes, tags: requestedTags }] = await getRequests('fetchContent');
  expect([requestedTags, attributes]).toEqual(['discover', expect.stringContaining('Osaka')]);
});

test('posts that arrive after the shopper has changed are not shown to the next one', async () => {
  await serve([createPostResponse('1', text('For June'))], { delayMs: 500, times: 1 });
  await render(<TarvikFeed tags="late" />);
  await waitFor(async () => expect(await getRequests('fetchContent')).toHaveLength(1));
  await serve([createPostResponse('2', text('For everybody'))]);
  await act(async () => {
    const removal = clearContentCache();
    TarvikService.addAttributes({ 'Login Status': 'Guest' });
    await removal;
  });
  await screen.findByText('For everybody');
  await wait(700);
  expect(screen.queryByText('For June')).toBeNull();
});

test('a late response does not replace a newer one', async () => {
  await serve([createPostResponse('1', text('For a stranger'))], { delayMs: 500, times: 1 });
  await serve([createPostResponse('1', text('For a member'))]);
  await render(<TarvikFeed tags="overtaken" />);
  await waitFor(async () => expect(await getRequests('fetchContent')).toHaveLength(1));
  await act(async () => {
    TarvikService.addAttributes({ Tier: 'Ember' });
  });
  await screen.findByText('For a member');
  await wait(700);
  expect(screen.getByText('For a member')).toBeOnTheScreen();
});

test('a feed reloads when its shopper’s attributes change, but not before it is visible', async () => {
  await serve([createPostResponse('1', text('There'))], { delayMs: 500 });
  const count = async () => (await getRequests('fetchContent')).length;
  await render(<TarvikFeed tags="news" />);
  await screen.findByText('There');
  await act(async () => {
    TarvikService.addAttributes({ linen: false, brands: [], hue: '' });
  });
  await wait(300);
  expect(await count()).toBe(1);
  await screen.rerender(<TarvikFeed isVisible={false} tags="news" />);
  await act(async () => {
    TarvikService.addAttributes({ linen: true });
    TarvikService.addAttributes({ hue: 'red' });
  });
  await wait(300);
  expect(await count()).toBe(1);
  await screen.rerender(<TarvikFeed tags="news" />);
  await wait(300);
  expect(await count()).toBe(2);
  await act(async () => {
    TarvikService.reload({ isUserInitiated: false });
  });
  await wait(300);
  expect(await count()).toBe(3);
  // This change comes before the response.
  await screen.rerender(<TarvikFeed isVisible={false} tags="news" />);
  await act(async () => {
    TarvikService.addAttributes({ hue: 'blue' });
  });
  await wait(500);
  await screen.rerender(<TarvikFeed tags="news" />);
  await wait(300);
  expect(await count()).toBe(4);
});

test.each([
  ['feed', 'fetchContent', () => <TarvikFeed tags="busy" />],
  ['story', 'fetchPost/33', () => <TarvikStory postID="33" renderFailure={renderFailure} />],
])(
  'a %s whose service was busy reloads after a while, and not on each return to the app',
  async (_kind, match, createUi) => {
    await services.intercept({ service: 'engagement', match, status: 503, times: 2 });
    await serve([createPostResponse('1', text('At last'))]);
    await serve([], { body: createPostResponse('33', story('At last')), match: 'fetchPost/33' });
    let failedAt = 0;
    handleError.mockImplementationOnce(() => {
      failedAt = performance.now();
    });
    await render(createUi());
    await waitFor(() => expect(handleError).toHaveBeenCalled(), { timeout: 5000 });
    await wait(100);
    await returnToApp();
    await screen.findByText('At last');
    expect(performance.now() - failedAt).toBeGreaterThan(4000);
  },
);

test.each([
  ['busy', { status: 503 }],
  ['unreachable', { dropsRequest: true }],
])('a feed reloads automatically after its service was %s', async (condition, failure) => {
  for (const match of ['fetchContent', 'getAppSettings']) {
    await services.intercept({ service: 'engagement', match, times: 2, ...failure });
  }
  await serve([createPostResponse('1', text('At last'))]);
  await render(<TarvikFeed tags={`tag-${condition}`} />);
  await waitFor(() => expect(handleError).toHaveBeenCalled(), { timeout: 5000 });
  await screen.findByText('At last');
});

test('before the retry time named by a busy service, only pull-to-refresh sends a request', async () => {
  const later = { headers: { 'retry-after': '60' }, status: 503, times: 1 };
  await services.intercept({ service: 'engagement', match: 'fetchContent', ...later });
  await serve([createPostResponse('1', text('Pulled'))]);
  await render(<TarvikFeed tags="pulled" />);
  await waitFor(() => expect(handleError).toHaveBeenCalled());
  await returnToApp();
  await act(async () => {
    TarvikService.reload({ isUserInitiated: false });
  });
  await wait(300);
  expect(await getRequests('fetchContent')).toHaveLength(1);
  await act(async () => TarvikService.reload({ isUserInitiated: true }));
  await screen.findByText('Pulled');
});

test('a feed without cached posts loads once, even if the attributes change while it reads the cache', async () => {
  const { multiGet } = storage;
  jest.spyOn(storage, 'multiGet').mockImplementation(async (keys) => {
    await delay(200);
    return multiGet(keys);
  });
  await serve([createPostResponse('1', text('There'))]);
  await render(<TarvikFeed tags="slow" />);
  await act(async () => {
    TarvikService.addAttributes({ hue: 'blue' });
  });
  await screen.findByText('There');
  await wait(300);
  expect(await getRequests('fetchContent')).toHaveLength(1);
});

test.each([[null], ['<html>'], [{ posts: 'none' }]])(
  'a response without posts leaves a feed and its cache unchanged: %j',
  async (body) => {
    await serve([createPostResponse('1', text('Still there'))]);
    await render(<TarvikFeed tags="nonsense" />);
    await screen.findByText('Still there');
    await services.reset();
    await serve([], { body });
    await act(async () => {
      TarvikService.reload({ isUserInitiated: false });
    });
    await waitFor(() => expect(handleError).toHaveBeenCalledWith(expect.any(Error)));
    expect(screen.getByText('Still there')).toBeOnTheScreen();
    await screen.unmount();
    await render(<TarvikFeed tags="nonsense" />);
    await screen.findByText('Still there');
  },
);

test.each([
  ['late', () => new Promise<string>(() => {})],
  ['missing', () => Promise.reject(new Error('no settings'))],
])('a feed is shown even if its fonts are %s', async (condition, getSetting) => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(feedSettings, 'get').mockImplementation(getSetting);
  await serve([createPostResponse('1', text('There'))]);
  await render(<TarvikFeed renderGhost={() => null} tags={`fonts ${condition}`} />);
  await screen.findByText('There');
});

test('a feed shows its posts unchanged if the screen fails to transform them', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation();
  await serve([createPostResponse('1', text('There'))]);
  const fail = () => {
    throw new Error('No colors');
  };
  await render(<TarvikFeed tags="unchanged" transformContent={fail} />);
  await screen.findByText('There');
  expect(warn).toHaveBeenCalledWith(expect.stringContaining("'transformContent' of 'TarvikFeed'"));
});

test('a feed requests its fonts again after a failure', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const getSetting = jest.spyOn(feedSettings, 'get').mockRejectedValueOnce(new Error('no settings'));
  await serve([createPostResponse('1', text('There'))]);
  await render(<TarvikFeed tags="fonts again" />);
  await screen.findByText('There');
  expect(getSetting).toHaveBeenCalledTimes(1);
  await returnToApp();
  await waitFor(() => expect(getSetting).toHaveBeenCalledTimes(2));
});

test('a feed shows its last posts at once, and keeps them until the connection is back', async () => {
  await serve([createPostResponse('1', text('Yesterday'))]);
  await render(<TarvikFeed tags="kept" />);
  await screen.findByText('Yesterday');
  await services.reset();
  const fail = await services.hold({ service: 'engagement', dropsRequest: true });
  await render(<TarvikFeed tags="kept" />);
  await screen.findByText('Yesterday');
  await fail();
  await waitFor(() => expect(handleError).toHaveBeenCalledWith(expect.any(Error)));
  expect(screen.getByText('Yesterday')).toBeOnTheScreen();
  await services.reset();
  await serve([createPostResponse('1', text('Today'))]);
  await returnToApp();
  await screen.findByText('Today');
  await returnToApp();
  await wait(300);
  expect(await getRequests('fetchContent')).toHaveLength(1);
});

const renderInline: RenderFeed = ({ data, keyExtractor, renderItem }) =>
  data.map((item, index) => <Fragment key={keyExtractor(item)}>{renderItem({ index, item })}</Fragment>);

const story = (content: string) => ({
  story: { private_type: 'story', private_blocks: [text(content, { link: '/a' })] },
});

test('a feed that was empty loads again when the shopper returns', async () => {
  await serve([], { times: 1 });
  await serve([createPostResponse('1', text('New'))]);
  await render(<TarvikFeed renderFeed={({ data }) => <Text>{`${data.length} posts`}</Text>} tags="empty" />);
  await screen.findByText('0 posts');
  await returnToApp();
  await screen.findByText('1 posts');
});

test('without a connection, a link opens the story of a post from an earlier run', async () => {
  const posts = [readPost(createPostResponse('9', { ...text('Read offline'), ...story('The story') }))];
  cacheFeed({ attributes: TarvikService.userAttributes, messageTypeId: 1, tags: 'offline' }, posts);
  await services.intercept({ service: 'engagement', dropsRequest: true });
  await render(<TarvikStory backButton postID="9" renderFailure={renderFailure} />);
  await screen.findByText('The story');
});

test('the magazine passes its pages to the app’s own list, and opens their stories', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const handleShowStory = jest.fn();
  const containers = { topContainer: { private_blocks: [text('On top')] }, bottomContainer: 'broken' };
  const actions = { type: 'story', tag: 'spring' };
  await serve([
    createPostResponse('1', { private_type: 'StackableCard', actions, containers, ...story('Read on') }),
    createPostResponse('2', { private_type: 'StackableCard' }),
    createPostResponse('3', { containers: { backgroundContainer: { media: { type: 'video', src: 7 } } } }),
  ]);
  await render(<TarvikFeed handleShowStory={handleShowStory} isMagazine tags="visible" />);
  const page = await screen.findByText('On top');
  for (let tap = 0; tap < 2; tap += 1) await fireEvent.press(page);
  expect(handleShowStory).toHaveBeenCalledWith('1');
  // The story is tracked once it is visible.
  expect(reportStory).not.toHaveBeenCalled();

  // The story was loaded with the feed, so it is not fetched.
  await render(<TarvikStory backButton postID="1" renderFailure={renderFailure} />);
  await fireEvent.press(await screen.findByText('Read on'));
  expect(reportStory.mock.calls).toEqual([[{ id: '1', name: 'Post 1', tag: 'spring' }]]);
  expect(reportLink.mock.calls).toEqual([[{ id: '1', name: 'Post 1' }, '/a']]);
  expect(await getRequests('fetchPost')).toEqual([]);
});

test('a story that no feed has loaded is fetched, and one that doesn’t exist is not an error', async () => {
  const respondWith = (id: string, response: object) =>
    services.intercept({ service: 'engagement', match: `fetchPost/${id}`, status: 200, ...response });
  await respondWith('late', { body: createPostResponse('late', story('Too late')), delayMs: 400 });
  await respondWith('11', { body: createPostResponse('11', story('Found')) });
  const handleCloseStory = jest.fn();
  const props = { backButton: true, handleCloseStory, renderFailure };
  await render(<TarvikStory {...props} postID="late" />);
  // The shopper can leave while the story loads.
  await fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  expect(handleCloseStory).toHaveBeenCalledTimes(1);
  await screen.rerender(<TarvikStory {...props} postID="11" />);
  await screen.findByText('Found');
  expect(reportStory.mock.calls).toEqual([[{ id: '11', name: 'Post 11' }]]);
  await wait(600);
  expect(screen.queryByText('Too late')).toBeNull();
  await fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  expect(handleCloseStory).toHaveBeenCalledTimes(2);
  await screen.rerender(<TarvikStory {...props} postID="../gone" />);
  await screen.findByText('No Story Found');
  expect(handleError).not.toHaveBeenCalled();
});

test.each([
  ['by a press', async () => fireEvent.press(screen.getByText('Not loaded'))],
  ['when the shopper returns', returnToApp],
])('a story that fails to load is not reported as missing, and is reloaded %s', async (condition, retry) => {
  const id = `31-${condition.length}`;
  await services.intercept({
    service: 'engagement',
    match: `fetchPost/${id}`,
    status: 500,
    times: 1,
  });
  await services.intercept({
    service: 'engagement',
    match: `fetchPost/${id}`,
    status: 200,
    body: createPostResponse(id, story('At last')),
  });
  await render(<TarvikStory postID={id} renderFailure={renderFailure} />);
  await screen.findByText('Not loaded');
  await retry();
  await screen.findByText('At last');
});

test('a story that fails to load shows only what `renderFailure` returns, and does not count as missing', async () => {
  await services.intercept({ service: 'engagement', match: 'fetchPost/32', status: 503 });
  const renderNothing = jest.fn(() => null);
  await render(<TarvikStory postID="32" renderFailure={renderNothing} />);
  await waitFor(() => expect(renderNothing).toHaveBeenCalled());
  await wait(50);
  expect(screen.toJSON()).toBeNull();
});

test('a story is also found by its custom id', async () => {
  const respondWith = (match: string, response: object) =>
    services.intercept({ service: 'engagement', match, ...response });
  await respondWith('fetchPost/spring-sale', { status: 404 });
  await respondWith('fetchPostByCustomIdentifier/spring-sale', {
    status: 200,
    body: [createPostResponse('41', story('All must go'))],
  });
  const props = { backButton: true, renderFailure };
  await render(<TarvikStory {...props} postID="spring-sale" />);
  await fireEvent.press(await screen.findByText('All must go'));
  expect(handleError).not.toHaveBeenCalled();
  // Everything that happens in it is tracked for the post.
  expect(reportStory.mock.calls).toEqual([[{ id: '41', name: 'Post 41' }]]);
  expect(reportLink.mock.calls).toEqual([[{ id: '41', name: 'Post 41' }, '/a']]);
});

const wrapIn = (private_type: string) => (block: object) => ({ private_type, items: [block] });

test.each<[string, (card: object) => object]>([
  ['directly in a story', (card) => card],
  ['in a container', wrapIn('Container')],
  ['in a banner', wrapIn('DismissibleBanner')],
  ['after a countdown', (card) => ({ ...wrapIn('InteractiveCountdown')(card), endDate: 1 })],
  ['in another card', (card) => ({ private_type: 'Card', private_blocks: [card] })],
  [
    'on an image',
    (card) => ({
      private_type: 'ImageWithOverlay',
      source: { uri: 'a.png' },
      textOverlay: { enabled: true, items: [card] },
    }),
  ],
])('a card %s opens the story that it contains', async (place, wrap) => {
  const id = `with ${place}`;
  const card = { private_type: 'Card', private_blocks: [text('More')], ...story('Its own story') };
  const parent = { private_type: 'story', private_blocks: [text('Around it'), wrap(card)] };
  await services.intercept({
    service: 'engagement',
    match: 'fetchPost/with',
    status: 200,
    body: createPostResponse(id, { story: parent }),
  });
  const handleShowStory = jest.fn();
  const props = { backButton: true, handleShowStory, renderFailure };
  await render(<TarvikStory {...props} postID={id} />);
  await fireEvent.press(await screen.findByText('More'));
  const [[key]] = handleShowStory.mock.calls;
  await screen.rerender(<TarvikStory {...props} postID={key} />);
  await screen.findByText('Its own story');
  expect(reportStory.mock.calls.map(([post]) => post.id)).toEqual([id, id]);
});

const banners = ['First', 'Second'].map((content) => ({
  private_type: 'DismissibleBanner',
  items: [text(content)],
}));

test.each<[string, object]>([
  ['a card', { private_type: 'Card', private_blocks: banners }],
  ['a container', { private_type: 'Container', items: banners }],
  [
    'a full-screen page',
    { private_type: 'StackableCard', containers: { topContainer: { private_blocks: banners } } },
  ],
])('closing one banner of %s leaves the other visible', async (place, content) => {
  await serve([createPostResponse(`banners in ${place}`, content)]);
  const renderBanners = () => render(<TarvikFeed isMagazine={place.endsWith('page')} tags={place} />);
  await renderBanners();
  await screen.findByText('First');
  const [closeButton] = screen.getAllByRole('button', { name: 'Close' });
  if (closeButton) await fireEvent.press(closeButton);
  await waitFor(() => expect(screen.queryByText('First')).toBeNull());
  await screen.unmount();
  await renderBanners();
  await screen.findByText('Second');
  expect(screen.queryByText('First')).toBeNull();
});

test('a card whose story is a web page opens that page', async () => {
  const handleDeeplink = jest.fn();
  const card = { private_type: 'Card', private_blocks: [text('More')], story: { html: { link: '/more' } } };
  await serve([createPostResponse('72', card)]);
  await render(<TarvikFeed handleDeeplink={handleDeeplink} tags="web page" />);
  await fireEvent.press(await screen.findByText('More'));
  expect(handleDeeplink).toHaveBeenCalledWith('/more');
});

test('a link to a story that is a web page opens that page, and closes the story’s screen', async () => {
  const [handleCloseStory, handleDeeplink] = [jest.fn(), jest.fn()];
  const body = createPostResponse('73', { story: { html: { link: '/more' } } });
  await services.intercept({ service: 'engagement', match: 'fetchPost/73', status: 200, body });
  const props = { backButton: true, handleCloseStory, handleDeeplink, renderFailure };
  await render(<TarvikStory {...props} postID="73" />);
  await waitFor(() => expect(handleDeeplink.mock.calls).toEqual([['/more']]));
  expect(handleCloseStory).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('No Story Found')).toBeNull();
});

test('a link in a feed without its own list is reported with its post', async () => {
  await serve([createPostResponse('71', text('Linen', { link: '/linen' }))]);
  await render(<TarvikFeed renderFeed={renderInline} tags="inline" />);
  await fireEvent.press(await screen.findByText('Linen'));
  expect(reportLink.mock.calls).toEqual([[{ id: '71', name: 'Post 71' }, '/linen']]);
});

test('a feed does not re-render its list when it goes out of view, is refetched unchanged, or receives new attributes', async () => {
  await serve([createPostResponse('1', text('Linen'))]);
  const rendered: object[] = [];
  const renderFeed: RenderFeed = (feed) => {
    rendered.push(feed.data, feed.renderItem);
    return <ScrollView refreshControl={feed.refreshControl}>{listAll(feed)}</ScrollView>;
  };
  const props = { handleDeeplink: jest.fn(), handleShowStory: jest.fn(), renderFeed, tags: 'drawn' };
  const { rerender } = await render(<TarvikFeed {...props} isVisible />);
  await screen.findByText('Linen');
  const last = new Set(rendered.splice(0).slice(-2));
  // Outside of `act`, which would skip the render with the spinner.
  await screen.UNSAFE_getByType(ScrollView).props.refreshControl.props.onRefresh();
  await act(async () => {
    TarvikService.addDynamicData({ points: '3' });
  });
  await rerender(<TarvikFeed {...props} isVisible={false} />);
  expect(new Set(rendered)).toEqual(last);
});
