/*
 * Runs changes against fake requests that fail in chosen ways, and checks both how a press ends
 * and how many seconds that takes on the fake clock. Most tests go through `confirm`, which queues
 * one change and runs all timers. The later tests make several presses with the same key, to show
 * what an unfinished change means for the next one.
 */
import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import { AxiosError } from 'axios';
import { triggerResume } from '@/core/query/resume';
import { SessionOverError } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { confirmChange } from './confirmChange';
import { NoResponseError } from './NoResponseError';
import { queueChange } from './queueChange';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const lost = new AxiosError('socket hang up');
const respond = (response: ConstructorParameters<typeof GraphQLClientError>[0]) =>
  new GraphQLClientError(response);
/**
 * Used both ways below: next to partial data this error leaves the outcome unknown, and without
 * data it is a refusal.
 */
const errors = [{ message: 'Throttled' }];
const isMade = async () => 'made';
const isNotMade = async () => undefined;

/** Creates a request that fails with each of these errors in turn, and then succeeds. */
const after = <T>(failures: Error[], give: () => Promise<T>) =>
  jest.fn(async () => {
    // Takes the failure out of the caller's array, so a request that is shared by several presses
    // goes on where the last press stopped.
    const failure = failures.shift();
    if (failure) throw failure;
    return give();
  });

/** Returns the outcome of the change, and the seconds until the shopper got it. */
async function confirm(
  change: () => Promise<string>,
  read: () => Promise<string | undefined>,
  names: { additionKey?: string; settingKey?: string } = {},
) {
  const start = Date.now();
  const outcome = queueChange('test', (withinTimeout) =>
    confirmChange({ ...names, change, withinTimeout, read }),
  )
    .catch((error: Error) => error)
    .then((end) => [end, (Date.now() - start) / 1000]);
  // Also runs timers that are due after the shopper has got the outcome. The seconds are taken
  // when the outcome arrives, so they don't include that time.
  await jest.runAllTimersAsync();
  return outcome;
}

test.each<[string, Error]>([
  ['no response', lost],
  ['a status 500', respond({ status: 502, error: 'Bad Gateway' })],
  ["a gateway's page", respond({ status: 200, error: '<html>' })],
  ['an incomplete response', respond({ status: 200, data: { cartLinesAdd: null }, errors })],
  ['an internal error', respond({ status: 200, errors: [{ message: 'Internal error. Looks like …' }] })],
])('the outcome is checked after %s', async (_case, failure) => {
  // A change without a key is not sent a second time, so "made" can only come from `read`.
  expect(await confirm(after([failure], isMade), isMade)).toEqual(['made', 0]);
  // After a lost connection the service may still be working, so its record is read once more.
  const wait = failure === lost ? 1 : 0;
  expect(await confirm(after([failure], isMade), isNotMade)).toEqual([failure, wait]);
});

test.each<[string, Error]>([
  ['the service', respond({ status: 429, error: '' })],
  ['the service, before it started', respond({ status: 200, errors })],
  ['the app', new SessionOverError()],
])('the outcome of a change that %s has refused is not checked', async (_case, failure) => {
  const read = jest.fn(isMade);
  expect(await confirm(after([failure], isMade), read)).toEqual([failure, 0]);
  expect(read).not.toHaveBeenCalled();
});

test('after a lost response, the check is retried with backoff', async () => {
  const failures = [lost, respond({ status: 429, error: '' }), lost];
  // The checks run at 0, 1, 3 and 7 seconds. A 429 would be final for the change itself, but in a
  // check it is only a reason to try again.
  expect(await confirm(after([lost], isMade), after(failures, isMade))).toEqual(['made', 1 + 2 + 4]);
});

test('after a lost response, the check is retried as soon as the connection is back', async () => {
  // Checks fail at 0, 1 and 3 seconds, and the next is due at 7. The resume at 3.5 cuts that wait
  // short.
  setTimeout(triggerResume, 3500);
  expect(await confirm(after([lost], isMade), after([lost, lost, lost], isMade))).toEqual(['made', 3.5]);
});

test('the check ends with the session, and after ten seconds', async () => {
  const gone = new SessionOverError();
  // The first check fails at 0 seconds. The second, at 1, finds the session over, which ends the
  // retries.
  expect(await confirm(after([lost], isMade), after([lost, gone], isMade))).toEqual([gone, 1]);

  const never = () => new Promise<never>(() => {});
  const isUnreadable = async () => {
    throw lost;
  };
  expect(await confirm(isUnreadable, isUnreadable)).toEqual([expect.any(NoResponseError), 10]);
  expect(await confirm(isUnreadable, never)).toEqual([expect.any(NoResponseError), 10]);
  // `read` would answer at once, but it is asked only after the request has ended, which this one
  // never does.
  expect(await confirm(never, isMade)).toEqual([expect.any(NoResponseError), 10]);
});

test.each(['lost', 'late', 'cut'] as const)('an addition whose response is %s is made once', async (kind) => {
  const additionKey = 'thing';
  const things: string[] = [];
  const add = async () => {
    things.push('thing');
    return 'made';
  };
  // The service makes the addition and its response is lost, or makes it after 15 seconds when the
  // press has timed out, or never gets the request.
  const first = {
    lost: () => add().then(() => Promise.reject(lost)),
    late: () => delay(15_000).then(add),
    cut: () => Promise.reject(lost),
  };
  // The first look-up must fail as often as the first attempt does.
  const failures = kind === 'late' ? [] : [lost, lost, lost, lost];
  // The four failures use up the checks at 0, 1, 3 and 7 seconds. The next would be at 11, after
  // the timeout, so the second press is the first to get an answer.
  const read = after(failures, async () => things[0] && 'as it is now');
  expect(await confirm(first[kind], read, { additionKey })).toEqual([expect.any(NoResponseError), 10]);
  // The second press first finishes the check of the first. For "lost", `read` finds the addition;
  // for "late", the old request itself has returned "made" by now; for "cut", nothing is found, so
  // the addition is sent.
  expect(await confirm(add, read, { additionKey })).toEqual([kind === 'lost' ? 'as it is now' : 'made', 0]);
  expect(things).toEqual(['thing']);
  // The finished check is forgotten, so a further press with the same key is a new addition.
  await confirm(add, read, { additionKey });
  expect(things).toEqual(['thing', 'thing']);
});

test('the outcome is checked again if the response to the retry is lost', async () => {
  // The first check finds nothing, so the setting is sent once more. That response is lost, too,
  // and the second check finds the change.
  const responses = [undefined, 'made'];
  const read = async () => responses.shift();
  expect(await confirm(after([lost, lost], isMade), read, { settingKey: 'size' })).toEqual(['made', 0]);
});

test('an older request for a setting never undoes a newer one', async () => {
  const setting = 'size';
  const sizes: string[] = [];
  const set = (size: string, ms: number) => async () => {
    await delay(ms);
    // Pushes only after the delay, so `sizes` has the order in which the service applies the
    // requests, not the order of the presses.
    sizes.push(size);
    return size;
  };
  const start = (change: () => Promise<string>) =>
    queueChange('test', (withinTimeout) =>
      confirmChange({ change, withinTimeout, read: isNotMade, settingKey: setting }),
    ).catch((error: Error) => error);
  const first = start(set('S', 25_000));
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await first).toBeInstanceOf(NoResponseError);
  const second = start(set('M', 0));
  await jest.advanceTimersByTimeAsync(10_000);
  // "M" is never sent: its press spends its ten seconds waiting for the request for "S", which is
  // still on its way.
  expect(await second).toBeInstanceOf(NoResponseError);
  const third = start(set('L', 0));
  await jest.advanceTimersByTimeAsync(10_000);
  // The third press starts at 20 seconds, waits until "S" ends at 25, and only then sends "L",
  // within its own timeout.
  expect(await third).toBe('L');
  expect(sizes).toEqual(['S', 'L']);
});
