import type { InternalAxiosRequestConfig } from 'axios';
import { createHttpClient } from './createHttpClient';
import { getRetryDelay } from './createRetry';
import { bindChangesToSession } from './sendWithRetry';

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

const read = () => client.post('https://shop.test/api/graphql', '{"query":"\\n  query shop { name }"}');
const change = () => client.post('https://shop.test/api/graphql', '{"query":"mutation add { id }"}');
const post = () => client.post('https://shop.test/api/feed', '{}', { onlyReads: true });

/** Returns the status that a request ends with. */
async function settle(request: Promise<{ status: number }>): Promise<number> {
  const outcome = request.catch(({ response }) => response);
  await jest.advanceTimersByTimeAsync(60_000);
  return (await outcome).status;
}

const date = 'Tue, 29 Dec 2026 10:00:00 GMT';
const inFour = { date, 'retry-after': date.replace(':00 ', ':04 ') };

test.each<[string, typeof read, number, Record<string, string>, number, number[]]>([
  ['a page, after a 429', read, 429, { 'retry-after': '2' }, 200, [0, 3]],
  ['a page, after a 503', read, 503, { 'retry-after': '2' }, 200, [0, 3]],
  ['a POST that only reads', post, 503, { 'retry-after': '2' }, 200, [0, 3]],
  ['a page, at a date', read, 503, inFour, 200, [0, 6]],
  ['a page, at a date by the phone’s clock', read, 503, { 'retry-after': date }, 200, [0, 6]],
  ['a page, at a date that has passed', read, 503, { date, 'retry-after': date }, 200, [0, 1.5]],
  ['a page, at once', read, 429, { 'retry-after': '0' }, 200, [0, 1.5]],
  ['a page, without a time', read, 502, {}, 200, [0, 1.5]],
  ['a page, with an invalid time', read, 504, { 'retry-after': 'soon' }, 200, [0, 1.5]],
  ['a page, after eight seconds at the latest', read, 429, { 'retry-after': '7' }, 200, [0, 8]],
  ['no retry that would come too late', read, 429, { 'retry-after': '9' }, 429, [0]],
  ['a change, after a 429', change, 429, { 'retry-after': '2' }, 200, [0, 3]],
  ['not a change that may have been processed', change, 503, { 'retry-after': '2' }, 503, [0]],
  ['not after another failure', read, 500, { 'retry-after': '2' }, 500, [0]],
])('retries a request to a busy service once: %s', async (_case, send, status, headers, end, times) => {
  jest.setSystemTime(Date.parse(date) - 4000);
  responses = [{ headers, status }];
  expect(await settle(send())).toBe(end);
  expect(requestTimes).toEqual(times);
});

test('sends every request to a busy service, but retries none until it has recovered', async () => {
  const busy = { headers: { 'retry-after': '2' }, status: 503 };
  responses = [busy, busy, busy, busy];
  for (const requests of [2, 3, 4, 5]) {
    expect(await settle(read())).toBe(requests < 5 ? 503 : 200);
    expect(requestTimes).toHaveLength(requests);
  }
  responses = [busy];
  expect(await settle(read())).toBe(200);
});

test('cancels the retry of a mutation after the sign-out, but not that of a query', async () => {
  let leave = () => {};
  const leaving = new Promise<never>((_resolve, reject) => {
    leave = () => reject(new Error('gone'));
  });
  bindChangesToSession(() => (wait) => Promise.race([wait, leaving]));
  const busy = { headers: { 'retry-after': '4' }, status: 429 };
  responses = [busy, busy];
  const page = read();
  const made = expect(change()).rejects.toThrow('gone');
  await jest.advanceTimersByTimeAsync(1000);
  leave();
  await made;
  expect(await settle(page)).toBe(200);
  expect(requestTimes).toEqual([0, 0, 6]);
  bindChangesToSession(() => (wait) => wait);
});

const fail = ({ headers = {}, status }: Response) => ({ response: { headers, status } });

const named = (seconds: string) => fail({ headers: { 'retry-after': seconds }, status: 429 });

test.each<[string, unknown, number[]]>([
  ['stopped by a network error', new Error('Network Error'), [4, 8, 16, 32, 64, 120, 120]],
  ['refused until a named time', named('60'), [64, 68, 76]],
  ['refused for a day', new Error('', { cause: named('86400') }), [3604]],
])('requests %s are retried automatically with a growing backoff', (_case, failure, waits) => {
  for (const [index, seconds] of waits.entries()) {
    const delay = getRetryDelay(index + 1, failure) / 1000;
    expect(delay).toBeGreaterThanOrEqual(seconds);
    // The delays of different phones are spread.
    expect(delay).toBeLessThanOrEqual(1.25 * seconds);
  }
});
