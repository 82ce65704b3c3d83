import type { InternalAxiosRequestConfig } from 'axios';
import { createHttpClient } from './createHttpClient';
import { endPauses } from './pauses';

/** The answers that the service still gives before it is well again. */
let answers: { headers?: Record<string, string>; status: number }[] = [];
/** The seconds at which it was asked. */
let asked: number[] = [];
let start = 0;

const client = createHttpClient({
  async adapter(config: InternalAxiosRequestConfig) {
    asked.push((performance.now() - start) / 1000);
    const answer = { config, data: '', headers: {}, status: 200, statusText: '', ...answers.shift() };
    if (answer.status === 200) return answer;
    throw Object.assign(new Error(), { isAxiosError: true, response: answer });
  },
});

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(Math, 'random').mockReturnValue(0.5);
  endPauses();
  answers = [];
  asked = [];
  start = performance.now();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const read = (path = 'graphql') =>
  client.post(`https://shop.test/api/${path}`, '{"query":"\\n  query shop { name }"}');
const change = () => client.post('https://shop.test/api/graphql', '{"query":"mutation add { id }"}');

/** The status that a request ends with. */
async function settle(request: Promise<{ status: number }>): Promise<number> {
  const outcome = request.catch(({ response }) => response);
  await jest.advanceTimersByTimeAsync(60_000);
  return (await outcome).status;
}

const date = 'Tue, 29 Dec 2026 10:00:00 GMT';

test.each<[string, typeof read, number, Record<string, string>, number, number[]]>([
  ['a page, after a 429', read, 429, { 'retry-after': '2' }, 200, [0, 3]],
  ['a page, after a 503', read, 503, { 'retry-after': '2' }, 200, [0, 3]],
  ['a page, at a date', read, 503, { date, 'retry-after': date.replace(':00 ', ':04 ') }, 200, [0, 6]],
  ['a page, at the end of ten seconds', read, 429, { 'retry-after': '9' }, 200, [0, 10]],
  ['a change, after a 429', change, 429, { 'retry-after': '2' }, 200, [0, 3]],
  ['not a change that may have been made', change, 503, { 'retry-after': '2' }, 503, [0]],
  ['not what has to wait for longer than a shopper', read, 429, { 'retry-after': '11' }, 429, [0]],
  ['not without a time', read, 503, {}, 503, [0]],
])('a busy service is asked again when it says: %s', async (_case, send, status, headers, end, times) => {
  answers = [{ headers, status }];
  expect(await settle(send())).toBe(end);
  expect(asked).toEqual(times);
});

test('a service that wants to be left alone for long is asked only for changes, and by "Retry"', async () => {
  answers = [{ headers: { 'retry-after': '600' }, status: 503 }];
  expect(await settle(read())).toBe(503);
  expect(await settle(read('other'))).toBe(429);
  expect(asked).toHaveLength(1);
  expect(await settle(change())).toBe(200);
  expect((await client.get('https://shop.test/account/orders')).status).toBe(200);
  expect(asked).toHaveLength(3);
  endPauses();
  expect(await settle(read())).toBe(200);
});

test('requests wait together for a busy service', async () => {
  answers = [{ headers: { 'retry-after': '4' }, status: 429 }];
  const first = read();
  await jest.advanceTimersByTimeAsync(1000);
  const others = [change(), read('other')];
  await jest.advanceTimersByTimeAsync(5000);
  await Promise.all([first, ...others]);
  expect(asked).toEqual([0, 6, 6, 6]);
});
