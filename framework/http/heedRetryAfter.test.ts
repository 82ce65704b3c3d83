import type { InternalAxiosRequestConfig } from 'axios';
import { createHttpClient } from './createHttpClient';
import { tieChanges } from './heedRetryAfter';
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
const change = (path = 'graphql') =>
  client.post(`https://shop.test/api/${path}`, '{"query":"mutation add { id }"}');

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
  ['a page, at a date by the phone’s clock', read, 503, { 'retry-after': date }, 200, [0, 6]],
  [
    'a page, at a date that has passed',
    read,
    503,
    { date, 'retry-after': 'Mon, 28 Dec 2026 10:00:00 GMT' },
    200,
    [0, 1.5],
  ],
  ['a page, at once', read, 429, { 'retry-after': '0' }, 200, [0, 1.5]],
  ['a page, at the end of ten seconds', read, 429, { 'retry-after': '9' }, 200, [0, 10]],
  ['a change, after a 429', change, 429, { 'retry-after': '2' }, 200, [0, 3]],
  ['not a change whose answer would come too late', change, 429, { 'retry-after': '9' }, 429, [0]],
  ['not a change that may have been made', change, 503, { 'retry-after': '2' }, 503, [0]],
  ['not what has to wait for longer than a shopper', read, 429, { 'retry-after': '11' }, 429, [0]],
  ['not without a time', read, 503, {}, 503, [0]],
  ['not with a time that says nothing', read, 503, { 'retry-after': 'soon' }, 503, [0]],
])('a busy service is asked again when it says: %s', async (_case, send, status, headers, end, times) => {
  jest.setSystemTime(Date.parse(date) - 4000);
  answers = [{ headers, status }];
  expect(await settle(send())).toBe(end);
  expect(asked).toEqual(times);
});

test.each([
  '600',
  // The time at which to come back, by mistake.
  '1798538400',
])(
  'a service that wants to be left alone for %s seconds is asked only for changes, and by "Retry"',
  async (seconds) => {
    answers = [{ headers: { 'retry-after': seconds }, status: 503 }];
    expect(await settle(read())).toBe(503);
    expect(await settle(read('other'))).toBe(429);
    expect(await settle(client.post('https://shop.test/api/feed', {}, { onlyReads: true }))).toBe(429);
    expect(asked).toHaveLength(1);
    expect(await settle(change())).toBe(200);
    expect((await client.get('https://shop.test/account/orders')).status).toBe(200);
    expect(asked).toHaveLength(3);
    endPauses();
    expect(await settle(read())).toBe(200);
  },
);

test('requests wait together for a busy service', async () => {
  answers = [{ headers: { 'retry-after': '4' }, status: 429 }];
  const first = read();
  await jest.advanceTimersByTimeAsync(1000);
  const others = [change(), read('other')];
  await jest.advanceTimersByTimeAsync(5000);
  await Promise.all([first, ...others]);
  expect(asked).toEqual([0, 6, 6, 6]);
});

test('a service that names another time meanwhile is left alone until then', async () => {
  answers = [2, 4].map((seconds) => ({ headers: { 'retry-after': String(seconds) }, status: 429 }));
  await Promise.all([read(), read('other')].map(settle));
  expect(asked).toEqual([0, 0, 6, 6]);
});

test('a pause is over when the service has said, for whoever comes then, and though the phone has slept', async () => {
  answers = [{ headers: { 'retry-after': '20' }, status: 503 }];
  await read().catch(() => undefined);
  await jest.advanceTimersByTimeAsync(15_000);
  // The clock goes on while the phone sleeps, unlike its timers.
  jest.setSystemTime(Date.now() + 5000);
  await settle(read());
  expect(asked).toEqual([0, 15]);
});

test('what waits when the customer leaves: a change is never sent, and a page is still read', async () => {
  let leave = () => {};
  const leaving = new Promise<never>((_resolve, reject) => {
    leave = () => reject(new Error('gone'));
  });
  tieChanges(() => (wait) => Promise.race([wait, leaving]));
  answers = [{ headers: { 'retry-after': '4' }, status: 429 }];
  const page = read();
  await jest.advanceTimersByTimeAsync(1000);
  const made = expect(change()).rejects.toThrow('gone');
  await jest.advanceTimersByTimeAsync(1000);
  leave();
  await made;
  expect(await settle(page)).toBe(200);
  expect(asked).toEqual([0, 6]);
  tieChanges(() => (wait) => wait);
});

test('a service that stays busy is asked more seldom than it says, until it answers', async () => {
  const busy = { headers: { 'retry-after': '2' }, status: 429 };
  answers = Array.from({ length: 100 }, () => busy);
  for (let page = 0; page < 36; page += 1) {
    read('menus').catch(() => undefined);
    await jest.advanceTimersByTimeAsync(5000);
  }
  // Each of the 36 pages would ask three times, if the service were asked whenever it says.
  expect(asked.length).toBeLessThan(36);
  // A change waits only as long as the service says.
  answers = [busy];
  const pressedAt = (performance.now() - start) / 1000;
  expect(await settle(change('menus'))).toBe(200);
  expect(asked.at(-1)).toBeLessThan(pressedAt + 7);
  expect(await settle(read('menus'))).toBe(200);
  answers = [busy];
  const { length } = asked;
  await settle(read('menus'));
  const [first = 0, second] = asked.slice(length);
  expect(second).toBe(first + 3);
});
