import type { IncomingMessage } from 'node:http';
import { text as readText } from 'node:stream/consumers';
import { serve } from '@framework/http/testing/serve';
import { registerFeedHandlers } from '../feedHandlers';
import { EngagementService } from './EngagementService';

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
  new EngagementService({ appId: 'app', baseURL: `${server.url}/v1`, ...options });

async function createClientWithProfile(options = {}) {
  const client = createClient(options);
  await client.getProfileId();
  received.length = 0;
  return client;
}

const getPaths = () => received.splice(0).map(({ url }) => url);
const createPostResponse = (id: string, content: object) => ({
  id,
  message: JSON.stringify({ id, content }),
});

test('the device stores one profile per app', async () => {
  await createClient().getProfileId();
  expect(getPaths()).toEqual(['/v1/App/app/getProfile']);
  const client = createClient();
  expect(await client.getProfileId()).toBe('p/1');
  expect(getPaths()).toEqual([]);
  await createClient({ appId: 'other' }).getProfileId();
  expect(getPaths()).toEqual(['/v1/App/other/getProfile']);
});

test("requests a single post in the app's language, not the phone's", async () => {
  registerFeedHandlers({ getLanguage: () => 'ja' });
  const client = await createClientWithProfile();
  responses.push(['/fetchPost', { status: 404 }]);
  await client.fetchPost('a');
  expect(received.map(({ headers }) => headers['accept-language'])).toEqual(['ja-US']);
});

test('an id with slashes can’t direct a request to another path', async () => {
  const client = await createClientWithProfile();
  responses.push(['/fetchPost', { status: 404 }]);
  await client.fetchPost('../getSegments');
  await client.fetchDeeplink('a b/c');
  expect(getPaths()).toEqual([
    '/v1/App/app/fetchPost/..%2FgetSegments',
    '/v1/App/app/fetchPostByCustomIdentifier/a%20b%2Fc',
  ]);
});

test.each([
  [404, true],
  [503, false],
  [429, false],
])('a post with the response status %i counts as missing: %s', async (status, isMissing) => {
  const client = await createClientWithProfile();
  responses.push(['/fetchPost', { status }]);
  for (const fetchOne of [() => client.fetchPost('a'), () => client.fetchDeeplink('a')]) {
    if (isMissing) expect(await fetchOne()).toBeUndefined();
    else await expect(fetchOne()).rejects.toThrow(String(status));
  }
});

test.each([
  [204, true],
  [200, false],
  [500, false],
])('a profile update with the response status %i counts as successful: %s', async (status, isSuccessful) => {
  const client = await createClientWithProfile();
  responses.push(['/setAttributes', { status }]);
  expect(await client.setProfileAttributes([{ key: 'liked', value: 'Yes' }])).toBe(isSuccessful);
  expect(received).toMatchObject([
    { url: '/v1/Profiles/p%2F1/setAttributes', body: [{ key: 'liked', value: 'Yes' }] },
  ]);
});

test('posts are sorted by the editors’ list, and pinned ones stay at the top or bottom', async () => {
  const client = await createClientWithProfile();
  const getSortedIds = async (contents: Record<string, object>, type = 1) => {
    const posts = Object.entries(contents).map(([id, content]) => createPostResponse(id, content));
    responses.push(['/fetchContent', { body: { posts } }]);
    const sorted = await client.fetchPosts({}, type);
    responses.pop();
    return sorted.map(({ id }) => id).join('');
  };
  responses.push(['/getAppSettings', { body: { sort: ['3', '1'] } }]);
  expect(await getSortedIds({ 1: {}, 2: {}, 3: {} })).toBe('231');
  expect(await getSortedIds({ 1: { pin: 'top' }, 2: {}, 3: {} })).toBe('123');
  expect(await getSortedIds({ 1: {}, 2: { pin: 'bottom' }, 3: {} })).toBe('312');
  expect(await getSortedIds({ 1: {}, 2: { pin: 'bottom' }, 3: {} }, 2)).toBe('123');
});
