import type { InternalAxiosRequestConfig } from 'axios';
import { createHttpClient } from './createHttpClient';
import { getRetryDelay } from './createRetry';
import { bindMutationsToSession } from './sendWithRetry';

type Response = { headers?: Record<string, string>; status: number };

/** The failures that the service still returns before it recovers. */
let responses: Response[] = [];
/** The times of the requests, in seconds. */
let requestTimes: number[] = [];
let start = 0;

const client = createHttpClient({
  async adapter(config: InternalAxiosRequestConfig) {
    requestTimes.push((performance.now() - start) / 1000);
    const response = { config, data: '', headers: {}, status: 200, statusText: '', ...responses.shift() };
    if (response.status === 200) return response;
    throw Object.assign(new Error(), { isAxiosError: true, response });
  },
});

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(Math, 'random').mockReturnValue(0.5);
  responses = [];
  requestTimes = [];
  start = performance.now();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const sendQuery = () => client.post('https://shop.test/api/graphql', '{"query":"\\n  query shop { name }"}');
const sendMutation = () => client.post('https://shop.test/api/graphql', '{"query":"mutation add { id }"}');
const sendReadOnlyPost = () => client.post('https://shop.test/api/feed', '{}', { isIdempotent: true });

/** Returns the status that a request ends with. */
async function settle(request: Promise<{ status: number }>): Promise<number> {
  const outcome = request.catch(({ response }) => response);
  await jest.advanceTimersByTimeAsync(60_000);
  return (await outcome).status;
}

const date = 'Tue, 29 Dec 2026 10:00:00 GMT';
const inFourSeconds = { date, 'retry-after': date.replace(':00 ', ':04 ') };

test.each<[string, typeof sendQuery, number, Record<string, string>, number, number[]]>([
  ['a query is retried after a 429', sendQuery, 429, { 'retry-after': '2' }, 200, [0, 3]],
  ['a query is retried after a 503', sendQuery, 503, { 'retry-after': '2' }, 200, [0, 3]],
  ['a read-only POST request is retried', sendReadOnlyPost, 503, { 'retry-after': '2' }, 200, [0, 3]],
  ['the delay can be a date', sendQuery, 503, inFourSeconds, 200, [0, 6]],
  [
    'a date is compared with the phone’s clock if the response has no date',
    sendQuery,
    503,
    { 'retry-after': date },
    200,
    [0, 6],
  ],
  [
    'a date in the past means the minimum delay',
    sendQuery,
    503,
    { date, 'retry-after': date },
    200,
    [0, 1.5],
  ],
  ['a delay of 0 means the minimum delay', sendQuery, 429, { 'retry-after': '0' }, 200, [0, 1.5]],
  ['the delay has a default', sendQuery, 502, {}, 200, [0, 1.5]],
  ['an invalid delay means the default', sendQuery, 504, { 'retry-after': 'soon' }, 200, [0, 1.5]],
  ['the retry is sent within eight seconds', sendQuery, 429, { 'retry-after': '7' }, 200, [0, 8]],
  ['a longer delay means no retry', sendQuery, 429, { 'retry-after': '9' }, 429, [0]],
  ['a mutation is retried after a 429', sendMutation, 429, { 'retry-after': '2' }, 200, [0, 3]],
  [
    'a mutation is not retried after a 503, since it may have been processed',
    sendMutation,
    503,
    { 'retry-after': '2' },
    503,
    [0],
  ],
  ['no request is retried after a 500', sendQuery, 500, { 'retry-after': '2' }, 500, [0]],
])('%s', async (_case, send, status, headers, end, times) => {
  jest.setSystemTime(Date.parse(date) - 4000);
  responses = [{ headers, status }];
  expect(await settle(send())).toBe(end);
  expect(requestTimes).toEqual(times);
});

test('sends every request to a busy service, but retries none until it has recovered', async () => {
  const busy = { headers: { 'retry-after': '2' }, status: 503 };
  responses = [busy, busy, busy, busy];
  for (const requests of [2, 3, 4, 5]) {
    expect(await settle(sendQuery())).toBe(requests < 5 ? 503 : 200);
    expect(requestTimes).toHaveLength(requests);
  }
  responses = [busy];
  expect(await settle(sendQuery())).toBe(200);
});

test('cancels the retry of a mutation after the sign-out, but not that of a query', async () => {
  let signOut = () => {};
  const signedOut = new Promise<never>((_resolve, reject) => {
    signOut = () => reject(new Error('signed out'));
  });
  bindMutationsToSession(() => (wait) => Promise.race([wait, signedOut]));
  const busy = { headers: { 'retry-after': '4' }, status: 429 };
  responses = [busy, busy];
  const query = sendQuery();
  const mutationFailure = expect(sendMutation()).rejects.toThrow('signed out');
  await jest.advanceTimersByTimeAsync(1000);
  signOut();
  await mutationFailure;
  expect(await settle(query)).toBe(200);
  expect(requestTimes).toEqual([0, 0, 6]);
  bindMutationsToSession(() => (wait) => wait);
});

const createFailure = ({ headers = {}, status }: Response) => ({ response: { headers, status } });

const createBusyFailure = (seconds: string) =>
  createFailure({ headers: { 'retry-after': seconds }, status: 429 });

test.each<[string, unknown, number[]]>([
  ['a network error', new Error('Network Error'), [4, 8, 16, 32, 64, 120, 120]],
  ['a busy service, after the delay that it requests', createBusyFailure('60'), [64, 68, 76]],
  [
    'a busy service that requests a day, which is limited to an hour',
    new Error('', { cause: createBusyFailure('86400') }),
    [3604],
  ],
])('the backoff grows after %s', (_case, failure, waits) => {
  for (const [index, seconds] of waits.entries()) {
    const delay = getRetryDelay(index + 1, failure) / 1000;
    expect(delay).toBeGreaterThanOrEqual(seconds);
    // Each phone adds its own jitter.
    expect(delay).toBeLessThanOrEqual(1.25 * seconds);
  }
});
