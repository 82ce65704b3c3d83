import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import { AxiosError } from 'axios';
import { refetchStaleData } from '@/core/query/resume';
import { SessionOverError } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { NoResponseError } from './NoResponseError';
import { queueChange } from './queueChange';
import { sendAndVerify } from './sendAndVerify';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const connectionError = new AxiosError('socket hang up');
const createServiceError = (response: ConstructorParameters<typeof GraphQLClientError>[0]) =>
  new GraphQLClientError(response);
const errors = [{ message: 'Throttled' }];
const findResult = async () => 'made';
const findNothing = async () => undefined;

/** Creates a request that fails with each of these errors in turn, and then succeeds. */
const failThenSucceed = <T>(failures: Error[], succeed: () => Promise<T>) =>
  jest.fn(async () => {
    const failure = failures.shift();
    if (failure) throw failure;
    return succeed();
  });

/** Returns the outcome of the change, and the seconds until the shopper got it. */
async function confirm(
  change: () => Promise<string>,
  read: () => Promise<string | undefined>,
  { changeKey = crypto.randomUUID(), isOneTime = true }: { changeKey?: string; isOneTime?: boolean } = {},
) {
  const start = Date.now();
  const outcome = queueChange('test', (withinTimeout) =>
    sendAndVerify({ changeKey, values: {}, isOneTime, send: change, readOutcome: read }, withinTimeout),
  )
    .catch((error: Error) => error)
    .then((end) => [end, (Date.now() - start) / 1000]);
  await jest.runAllTimersAsync();
  return outcome;
}

test.each<[string, Error]>([
  ['no response', connectionError],
  ['a server error', createServiceError({ status: 502, error: 'Bad Gateway' })],
  ['an HTML page from a gateway', createServiceError({ status: 200, error: '<html>' })],
  ['an incomplete response', createServiceError({ status: 200, data: { cartLinesAdd: null }, errors })],
  [
    'an internal error',
    createServiceError({ status: 200, errors: [{ message: 'Internal error. Looks like …' }] }),
  ],
])('the outcome is checked after %s', async (_case, failure) => {
  expect(await confirm(failThenSucceed([failure], findResult), findResult)).toEqual(['made', 0]);
  // After a lost connection the service may still be working, so the outcome is checked once more.
  const wait = failure === connectionError ? 1 : 0;
  expect(await confirm(failThenSucceed([failure], findResult), findNothing)).toEqual([failure, wait]);
});

test.each<[string, Error]>([
  ['the service (HTTP error)', createServiceError({ status: 429, error: '' })],
  ['the service (GraphQL error)', createServiceError({ status: 200, errors })],
  ['the app', new SessionOverError()],
])('the outcome is not checked if the change was refused by %s', async (_case, failure) => {
  const read = jest.fn(findResult);
  expect(await confirm(failThenSucceed([failure], findResult), read)).toEqual([failure, 0]);
  expect(read).not.toHaveBeenCalled();
});

test("a refusal's reason is shown if the check after it takes too long, also after the next press", async () => {
  const refusal = createServiceError({ status: 200, errors });
  const refuse = () => delay(6500).then(() => Promise.reject(refusal));
  const read = () => delay(6500).then(findNothing);
  const press = async () => {
    const change = { changeKey: 'entry', values: {}, isOneTime: true, send: refuse, readOutcome: read };
    const outcome = queueChange('test', (withinTimeout) => sendAndVerify(change, withinTimeout, () => true));
    const error = outcome.catch((reason: unknown) => reason);
    await jest.runAllTimersAsync();
    return error;
  };
  expect([await press(), await press()]).toEqual([refusal, refusal]);
});

test('after a lost response, the check is retried with backoff', async () => {
  const failures = [connectionError, createServiceError({ status: 429, error: '' }), connectionError];
  expect(
    await confirm(failThenSucceed([connectionError], findResult), failThenSucceed(failures, findResult)),
  ).toEqual(['made', 1 + 2 + 4]);
});

test('after a lost response, the check is retried as soon as the connection is back', async () => {
  setTimeout(refetchStaleData, 3500);
  expect(
    await confirm(
      failThenSucceed([connectionError], findResult),
      failThenSucceed([connectionError, connectionError, connectionError], findResult),
    ),
  ).toEqual(['made', 3.5]);
});

test('the check stops when the session ends, and after ten seconds', async () => {
  const sessionOver = new SessionOverError();
  expect(
    await confirm(
      failThenSucceed([connectionError], findResult),
      failThenSucceed([connectionError, sessionOver], findResult),
    ),
  ).toEqual([sessionOver, 1]);

  const neverSettle = () => new Promise<never>(() => {});
  const failToConnect = async () => {
    throw connectionError;
  };
  expect(await confirm(failToConnect, failToConnect)).toEqual([expect.any(NoResponseError), 10]);
  expect(await confirm(failToConnect, neverSettle)).toEqual([expect.any(NoResponseError), 10]);
  expect(await confirm(neverSettle, findResult)).toEqual([expect.any(NoResponseError), 10]);
});

test.each(['the response was lost', 'the service was slow', 'the request was lost'] as const)(
  'a repeated addition is made only once if %s',
  async (cause) => {
    const items: string[] = [];
    const add = async () => {
      items.push('item');
      return 'made';
    };
    const first = {
      'the response was lost': () => add().then(() => Promise.reject(connectionError)),
      'the service was slow': () => delay(15_000).then(add),
      'the request was lost': () => Promise.reject(connectionError),
    };
    // The check keeps failing until the first press has timed out.
    const failures =
      cause === 'the service was slow'
        ? []
        : [connectionError, connectionError, connectionError, connectionError];
    const read = failThenSucceed(failures, async () => items[0] && 'current state');
    expect(await confirm(first[cause], read, { changeKey: cause })).toEqual([
      expect.any(NoResponseError),
      10,
    ]);
    const expected = cause === 'the response was lost' ? 'current state' : 'made';
    expect(await confirm(add, read, { changeKey: cause })).toEqual([expected, 0]);
    expect(items).toEqual(['item']);
    await confirm(add, read, { changeKey: cause });
    expect(items).toEqual(['item', 'item']);
  },
);

test('the outcome is checked again if the response to the retry is lost', async () => {
  const responses = [undefined, 'made'];
  const read = async () => responses.shift();
  expect(
    await confirm(failThenSucceed([connectionError, connectionError], findResult), read, {
      isOneTime: false,
    }),
  ).toEqual(['made', 0]);
});

test('an older request for a setting never undoes a newer one', async () => {
  const sizes: string[] = [];
  const set = (size: string, ms: number) => async () => {
    await delay(ms);
    sizes.push(size);
    return size;
  };
  const start = (size: string, ms: number) =>
    queueChange('test', (withinTimeout) =>
      sendAndVerify(
        { changeKey: 'size', values: { size }, send: set(size, ms), readOutcome: findNothing },
        withinTimeout,
      ),
    ).catch((error: Error) => error);
  const first = start('S', 25_000);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await first).toBeInstanceOf(NoResponseError);
  const second = start('M', 0);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await second).toBeInstanceOf(NoResponseError);
  const third = start('L', 0);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await third).toBe('L');
  expect(sizes).toEqual(['S', 'L']);
});
