import { getAllKeys, multiGet } from '@platform/storage/storage';
import type { FeedPost } from '../records';
import { transformCardData, transformStoryData } from './blockIds';
import { forgetContent, keepFeed, readKeptFeed, startKeeping } from './contentCache';
import { subscribe } from './deviceEvents';
import { serializeAttributesForFeeds } from './feedAttributes';
import { parseMessage } from './posts';
import { Service } from './TarvikService';

const post = (more: object): FeedPost => ({ id: 'p1', name: 'Spring', ...more });

test('blocks get their ids from their post, their component id and their place', () => {
  const private_blocks = [{ cid: 'hero' }, { id: 'own', name: 'own' }, { cid: '' }];
  const blocks = [
    { cid: 'hero', id: 'p1:cid:hero:idx:0', name: 'Spring' },
    { id: 'p1:idx:1', name: 'Spring' },
    { cid: '', id: 'p1:idx:2', name: 'Spring' },
  ];
  expect(transformStoryData(post({ story: { private_blocks } })).private_blocks).toEqual(blocks);
  expect(transformCardData(post({ private_blocks })).private_blocks).toEqual(blocks);
  expect(transformStoryData(post({}))).toEqual({ private_blocks: [] });
});

test('numbers that editors wrote as texts reach the views as numbers', () => {
  const written = { borderTopWidth: '2px', color: '#000', opacity: '0', width: '50%', zIndex: 'auto' };
  expect(parseMessage(JSON.stringify({ content: { textStyle: written } }))).toEqual({
    content: { textStyle: { borderTopWidth: 2, color: '#000', opacity: 0, width: '50%' } },
  });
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

test('new attributes are added to the old ones before they fill texts', () => {
  const service = new Service();
  const seen: unknown[] = [];
  const subscriptions = [
    subscribe('attributesChanged', () =>
      seen.push([service.userAttributes.size, service.localDynamicData.size]),
    ),
    subscribe('dynamicDataChanged', () => seen.push(service.localDynamicData)),
  ];
  subscriptions.forEach(service.registerEventSubscriber, service);

  service.userAttributes = { size: 42, brands: ['x'] };
  expect(seen.splice(0)).toEqual([[42, undefined], { size: '42', brands: ['x'] }]);
  service.localDynamicData = { size: 'tall', greeting: 'Hello' };
  service.userAttributes = { brands: null };
  expect(service.userAttributes).toEqual({ size: 42, brands: null });
  expect(service.localDynamicData).toEqual({ size: '42', greeting: 'Hello' });

  service.performCleanup();
  seen.length = 0;
  service.userAttributes = {};
  expect(seen).toEqual([]);
});

test('a story is found by its post and by the names that links give it', () => {
  const service = new Service();
  const story = { private_type: 'story', private_blocks: [{ private_type: 'Text' }] };
  service.setKeyedStories([
    post({ story, deeplinkTag: 'promo', customids: [{ slug: 'a' }] }),
    post({ id: 'p2' }),
    JSON.parse(JSON.stringify({ id: 42, story })),
  ]);
  // Links hold the id as a text.
  expect(service.findKeyedStory('42')).toMatchObject(story);
  expect(service.findKeyedStory('p1')).toMatchObject({
    id: 'p1',
    name: 'Spring',
    private_blocks: [{ id: 'p1:idx:0' }],
  });
  const named = { ...story, id: 'p1', name: 'Spring' };
  expect([service.findKeyedStory('promo'), service.findKeyedStory('a')]).toEqual([named, named]);
  expect(service.findKeyedStory('p2')).toBeUndefined();
  expect(service.findKeyedStory('constructor')).toBeUndefined();
});

test('a sign-in to the feed loads the shopper’s profile', () => {
  const load = jest.fn();
  const service = new Service();
  service.loadProfile = load;
  service.userID = '7';
  expect([service.userID, load.mock.calls]).toEqual(['7', [['7']]]);
});

test('a feed too large for the device’s store is kept all the same, until another shopper comes', async () => {
  const feed = { attributes: {}, messageTypeId: 1, tags: 'large' };
  const posts = [{ id: '1', text: 'x'.repeat(2_000_000) }];
  keepFeed(startKeeping(), feed, posts);
  while ((await readKeptFeed(feed)).length === 0) await new Promise(setImmediate);
  await expect(readKeptFeed(feed)).resolves.toEqual(posts);
  const stored = await multiGet(await getAllKeys());
  expect(Math.max(...stored.map(([, text]) => text?.length ?? 0))).toBeLessThan(1_000_000);
  await forgetContent();
  await expect(readKeptFeed(feed)).resolves.toEqual([]);
});

test('posts kept in one country are not shown in another, where other prices hold', async () => {
  const feed = { attributes: { Country: 'US' }, messageTypeId: 1, tags: 'discover' };
  keepFeed(startKeeping(), feed, [{ id: '1' }]);
  await expect(readKeptFeed(feed)).resolves.toEqual([{ id: '1' }]);
  await expect(readKeptFeed({ ...feed, attributes: { Country: 'JP' } })).resolves.toEqual([]);
});
