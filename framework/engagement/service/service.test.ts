import { getAllKeys, multiGet } from '@platform/storage/storage';
import { waitFor } from '@tests/harness/waitFor';
import { cacheFeed, clearContentCache, readCachedFeed } from './contentCache';
import { subscribe } from './eventBus';
import { serializeAttributesForFeeds } from './feedAttributes';
import { toFeedPost } from './posts';
import { FeedService } from './TarvikService';

test('every block of a post has a unique id, made of its post, its component id, and its index', () => {
  const blocks = (...more: object[]) => more.map((fields) => ({ private_type: 'Text', ...fields }));
  const row = { items: blocks({}, { cid: '' }), contents: { right: { items: blocks({}) } } };
  const post = toFeedPost({
    id: 'p1',
    content: {
      private_blocks: blocks({}),
      story: { private_blocks: blocks({ cid: 'hero' }, { id: 'p1', ...row }) },
    },
  });
  expect([...JSON.stringify(post).matchAll(/"id":"(.*?)"/g)].map(([, id]) => id).sort()).toEqual([
    'p1',
    'p1',
    'p1:cid:hero:idx:0',
    'p1:idx:1',
    'p1:idx:1:in:0',
    'p1:idx:1:in:1',
    'p1:idx:1:in:2',
    'p1:in:0',
  ]);
});

test('a banner keeps its id when editors move it, unless another block has its component id', () => {
  const banner = (cid: string) => ({ private_type: 'DismissibleBanner', cid });
  const getIds = (...private_blocks: object[]) =>
    toFeedPost({ id: 'p1', content: { private_blocks } }).private_blocks?.map(({ id }) => id);
  expect(getIds(banner('sale'))).toEqual(['p1:cid:sale']);
  expect(getIds({ private_type: 'Text' }, banner('sale'))).toEqual(['p1:in:0', 'p1:cid:sale']);
  expect(getIds(banner('sale'), banner('sale'))).toEqual(['p1:cid:sale:in:0', 'p1:cid:sale:in:1']);
});

test('attributes are flattened, each with its type', () => {
  const attributes = {
    status: 'Logged In',
    customerTags: ['a', 'b'],
    shoesSize: 10,
    apparelSize: null,
    birthday: '1990-01-31',
    prefs: { size: 'M', none: {}, brands: [] },
    isNew: false,
    ignored: () => {},
  };
  expect(serializeAttributesForFeeds(attributes)).toEqual([
    { key: 'status', value: 'Logged In', type: 'string' },
    { key: 'customerTags', value: 'a,b', type: 'valuearray' },
    { key: 'shoesSize', value: 10, type: 'number' },
    { key: 'apparelSize', value: null },
    { key: 'birthday', value: '1990-01-31', type: 'date' },
    { key: 'prefs.size', value: 'M', type: 'string' },
    { key: 'prefs.brands', value: '', type: 'valuearray' },
    { key: 'isNew', value: false, type: 'boolean' },
  ]);
  expect(serializeAttributesForFeeds(['no record'])).toEqual([]);
});

test.each([
  ['2023-13-01', 'date'],
  ['2023-13-01T10:00', 'string'],
  ['ends on 2024-05-01T', 'date'],
  ['2024-123T', 'date'],
  ['1599-01-01T00:00', 'string'],
  ['2024-05-01 10:00', 'string'],
])('"%s" is a %s', (value, type) => {
  expect(serializeAttributesForFeeds({ value })).toEqual([{ key: 'value', value, type }]);
});

test('new attributes are merged into the old ones before they fill placeholders', () => {
  const service = new FeedService();
  const events: unknown[] = [];
  const subscriptions = [
    subscribe('attributesChanged', () =>
      events.push([service.userAttributes.size, service.dynamicData.size]),
    ),
    subscribe('dynamicDataChanged', () => events.push(service.dynamicData)),
  ];

  service.addAttributes({ size: 42, brands: ['x'] });
  expect(events.splice(0)).toEqual([[42, undefined], { size: '42', brands: ['x'] }]);
  const data = service.dynamicData;
  service.addAttributes({ brands: ['x'] });
  // A new object would re-render all posts.
  expect(service.dynamicData).toBe(data);
  service.addDynamicData({ size: 'tall', greeting: 'Hello' });
  service.addAttributes({ brands: null });
  expect(service.userAttributes).toEqual({ size: 42, brands: null });
  expect(service.dynamicData).toEqual({ size: '42', greeting: 'Hello' });

  for (const subscription of subscriptions) subscription.remove();
  events.length = 0;
  service.addAttributes({ size: 43 });
  expect(events).toEqual([]);
});

test('fills placeholders with stored answers to questions in posts, unless a newer value is known', () => {
  const service = new FeedService();
  service.addAttributes({ size: 42 });
  service.restoreAttributes({ Fabric: 'Linen', gone: null, size: 40 });
  expect(service.dynamicData).toEqual({ Fabric: 'Linen', size: '42' });
});

test('a story is found by its post’s id and custom ids, and a card’s own story by the card’s id', () => {
  const service = new FeedService();
  const createStory = (text: string, ...cards: object[]) => ({
    private_blocks: [{ private_type: 'Text', text }, ...cards],
  });
  const inner = { private_type: 'Card', story: createStory('Inner') };
  const content = {
    story: createStory('Main', { private_type: 'Container', items: [inner] }),
    deeplinkTag: 'promo',
  };
  const messages = [{ id: 42, title: 'Spring', content, customids: [{ slug: 'a' }] }, { id: 'p2' }];
  service.setKeyedStories(JSON.parse(JSON.stringify(messages)).map(toFeedPost));
  const main = service.findKeyedStory('42');
  expect(main).toMatchObject({ postId: '42', name: 'Spring', private_blocks: [{ id: '42:idx:0' }, {}] });
  expect([service.findKeyedStory('promo'), service.findKeyedStory('a')]).toEqual([main, main]);
  expect(service.findKeyedStory('42:idx:1:in:0')).toMatchObject({ postId: '42', ...createStory('Inner') });
  expect(service.findKeyedStory('p2')).toBeUndefined();
  expect(service.findKeyedStory('constructor')).toBeUndefined();
});

test('a feed that is too large for the device’s key-value store is still cached, until the shopper changes', async () => {
  const feed = { attributes: {}, messageTypeId: 1, tags: 'large' };
  const posts = [{ id: '1', text: 'x'.repeat(2_000_000) }];
  cacheFeed(feed, posts);
  await waitFor(async () => expect(await readCachedFeed(feed)).toHaveLength(1));
  await expect(readCachedFeed(feed)).resolves.toEqual(posts);
  const stored = await multiGet(await getAllKeys());
  expect(Math.max(...stored.map(([, text]) => text?.length ?? 0))).toBeLessThan(1_000_000);
  await clearContentCache();
  await expect(readCachedFeed(feed)).resolves.toEqual([]);
});

test('posts cached in one country are not shown in another, where prices differ', async () => {
  const feed = { attributes: { Country: 'US' }, messageTypeId: 1, tags: 'discover' };
  cacheFeed(feed, [{ id: '1' }]);
  await expect(readCachedFeed(feed)).resolves.toEqual([{ id: '1' }]);
  await expect(readCachedFeed({ ...feed, attributes: { Country: 'JP' } })).resolves.toEqual([]);
});
