import type { IncomingMessage } from 'node:http';
import { text as readText } from 'node:stream/consumers';
import { serve } from '@framework/http/testing/serve';
import { FullEngagementService } from './FullEngagementService';

/** A response of the engagement service in a test. */
type Response = { status?: number; body?: unknown; headers?: Record<string, string> };

/** The responses by a part of the URL. */
let responses: [part: string, response: Response][] = [];
const received: { url: string; body: unknown; headers: IncomingMessage['headers'] }[] = [];

const server = serve(async (request, response) => {
  const text = await readText(request);
  const { headers, url = '' } = request;
  received.push({ url, headers, body: text && JSON.parse(text) });
  const [, reply = { status: 500 }] = responses.find(([part]) => url.includes(part)) ?? [];
  response.writeHead(reply.status ?? 200, { 'content-type': 'application/json', ...reply.headers });
  response.end(reply.body === undefined ? '' : JSON.stringify(reply.body));
});

const profile: [string, Response] = ['/getProfile', { body: { id: 'p/1' } }];

beforeEach(() => {
  jest.restoreAllMocks();
  for (const method of ['error', 'warn'] as const) jest.spyOn(console, method).mockImplementation();
  responses = [profile];
  received.length = 0;
});

const createClient = (options = {}) =>
  new FullEngagementService({
    appId: 'app',
    baseURL: `${server.url}/v1`,
    ...options,
  });

async function createClientWithProfile(options = {}) {
  const client = createClient(options);
  await client.getProfile();
  received.length = 0;
  return client;
}

const getPaths = () => received.splice(0).map(({ url }) => url);
const createPostResponse = (id: string, content = {}, published = 0) => ({
  id,
  published,
  title: id,
  message: JSON.stringify({ id, tags: [{ id: 't' }], content }),
});

test('a request that needs a profile is not sent without one', async () => {
  const client = createClient({ appId: 'stranger' });
  await expect(client.fetchContent()).rejects.toThrow('Profile not loaded.');
  await expect(client.trackEvent({})).rejects.toThrow('Profile not loaded.');
  expect(await client.setProfileAttribute('a', 1)).toBe(false);
  expect(await client.setUserID('june')).toBe(false);
  expect(getPaths()).toEqual([]);
});

test('messages that were published before a failed request still count as new after it', async () => {
  const client = await createClientWithProfile({ cacheTTL: 0 });
  const now = jest.spyOn(Date, 'now');
  const fetchNewFlags = async (time: number, body?: object[]) => {
    now.mockReturnValue(time);
    responses = body ? [['/fetchInbox', { body }]] : [];
    return (await client.getInboxMessages()).map(({ isNew }) => isNew);
  };
  const message = createPostResponse('a', {}, 2000);
  await fetchNewFlags(1000, []);
  await fetchNewFlags(3000);
  expect(await fetchNewFlags(4000, [message])).toEqual([true]);
  expect(await fetchNewFlags(5000, [message])).toEqual([false]);
});

test('if a feed fails to load, the cached response to the same request is used', async () => {
  const client = await createClientWithProfile();
  responses.push([
    '/fetchContent',
    { body: { posts: [createPostResponse('a', {}, Date.now() + 60_000)], tags: [{ id: 't' }] } },
  ]);
  const [first, second] = [
    await client.fetchContent({ tags: ['x', 'y'] }, 2),
    await client.fetchContent({ tags: ['x', 'y'] }, 2),
  ];
  expect([first, second]).toMatchObject([
    { posts: [{ id: 'a', isNew: false, message: { tags: ['t'] } }], tags: [{ id: 't' }] },
    { posts: [{ id: 'a', isNew: true }] },
  ]);
  expect(getPaths()).toEqual(Array(2).fill('/v1/App/app/fetchContentWithMessageType/p%2F1/2'));
  responses = [];
  expect((await client.fetchContent({ tags: ['x', 'y'] }, 2)).posts).toHaveLength(1);
  expect(await client.fetchContent({ tags: 'x' }, 2)).toEqual({ posts: [], tags: [] });
});

test.each<[string, object, Record<string, string>, number]>([
  ['every time by default', {}, {}, 2],
  ['once within `cacheTTLMinutes`', { cacheTTLMinutes: 5 }, {}, 1],
  ['every time if `cacheTTLMinutes` is 0', { cacheTTLMinutes: 0 }, {}, 2],
  [
    'once until the response expires',
    { useHTTPCache: true },
    { expires: 'Fri, 01 Jan 2100 00:00:00 GMT' },
    1,
  ],
  ['every time if `useHTTPCache` is off', {}, { expires: 'Fri, 01 Jan 2100 00:00:00 GMT' }, 2],
])('a feed is requested %s', async (_case, options, headers, times) => {
  const client = await createClientWithProfile(options);
  responses.push(['/fetchContent', { headers, body: { posts: [], tags: [] } }]);
  await client.fetchContent();
  await client.fetchContent();
  expect(getPaths()).toHaveLength(times);
  await client.fetchContent(undefined, 1, true);
  expect(getPaths()).toHaveLength(1);
});

test('interactions are sent in batches of five, and retried until the service accepts them', async () => {
  const client = await createClientWithProfile();
  const track = async (count: number) => {
    for (let index = 0; index < count; index += 1) await client.trackEvent({ index });
    return received.splice(0).map(({ body }) => Object(body).interactions.length);
  };
  expect(await track(4)).toEqual([]);
  expect(await track(1)).toEqual([5]);
  responses.push(['/interactions', { body: { success: true } }]);
  expect(await track(1)).toEqual([6]);
  expect([client.getEventQueue().length, client.getEvents().length]).toEqual([0, 6]);
});

test('an interaction during a request does not resend pending ones', async () => {
  const client = await createClientWithProfile();
  responses.push(['/interactions', { body: { success: true } }]);
  await Promise.all(Array.from({ length: 7 }, (_, index) => client.trackEvent({ index })));
  expect(received.map(({ body }) => Object(body).interactions.length)).toEqual([7]);
  expect(client.getEventQueue()).toEqual([]);
});

test('products are selected by the service, or by the given function', async () => {
  const client = await createClientWithProfile();
  await client.trackEvent({});
  const select = jest.fn(async () => [{ id: 'own' }]);
  expect(await client.fetchPersonalizedFeed({ size: 'M' }, select)).toEqual([{ id: 'own' }]);
  expect(client.getEventQueue()).toHaveLength(1);
  responses.push(['/fetchInteractions', { body: { data: { sessionId: 's', products: [] } } }]);
  expect(await client.fetchPersonalizedFeed({ size: 'M' })).toEqual([]);
  expect([client.recommendationSessionId, client.getEventQueue()]).toEqual(['s', []]);
  responses = [];
  expect(await client.fetchPersonalizedFeed({})).toBeUndefined();
});

test('an inbox with an unreadable message is rejected as a whole, and the previous one stays', async () => {
  const client = await createClientWithProfile({ cacheTTL: 0 });
  responses.push(['/getForProfile', { body: [createPostResponse('a')] }]);
  expect(await client.getMessages()).toMatchObject([{ id: 'a' }]);
  responses = [['/getForProfile', { body: [{ ...createPostResponse('b'), message: 'no JSON' }] }]];
  expect(await client.getMessages()).toMatchObject([{ id: 'a' }]);
});
