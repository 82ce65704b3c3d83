import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import { AxiosError } from 'axios';
import { SessionOver } from '@/core/session/session';
import { confirmChange } from './confirmChange';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const lost = new AxiosError('socket hang up');
const answer = (response: ConstructorParameters<typeof GraphQLClientError>[0]) =>
  new GraphQLClientError(response);
const errors = [{ message: 'Throttled' }];
const isMade = async () => 'made';
const isNotMade = async () => undefined;

/** Fails with each error, one after another, and then gives what it is asked for. */
const after = <T>(failures: Error[], give: () => Promise<T>) =>
  jest.fn(async () => {
    const failure = failures.shift();
    if (failure) throw failure;
    return give();
  });

/** How it ended, and how many seconds that took. */
async function confirm(change: () => Promise<string>, read: () => Promise<string | undefined>) {
  const start = Date.now();
  const outcome = confirmChange({ change, read }).catch((error: Error) => error);
  await jest.runAllTimersAsync();
  return [await outcome, (Date.now() - start) / 1000];
}

test.each<[string, Error]>([
  ['no answer', lost],
  ['a status 500', answer({ status: 502, error: 'Bad Gateway' })],
  ["a gateway's page", answer({ status: 200, error: '<html>' })],
  ['an answer that broke off', answer({ status: 200, data: { cartLinesAdd: null }, errors })],
  ['a stumble', answer({ status: 200, errors: [{ message: 'Internal error. Looks like …' }] })],
])('whether a change was made is read after %s', async (_case, failure) => {
  expect(await confirm(after([failure], isMade), isMade)).toEqual(['made', 0]);
  expect(await confirm(after([failure], isMade), isNotMade)).toEqual([failure, 0]);
});

test.each<[string, Error]>([
  ['the service', answer({ status: 429, error: '' })],
  ['the service, before it began', answer({ status: 200, errors })],
  ['the app', new SessionOver()],
])('what %s has refused needs no reading', async (_case, failure) => {
  const read = jest.fn(isMade);
  expect(await confirm(after([failure], isMade), read)).toEqual([failure, 0]);
  expect(read).not.toHaveBeenCalled();
});

test('the question stays open until the service can be read, with growing waits', async () => {
  const failures = [lost, answer({ status: 429, error: '' }), lost, lost];
  expect(await confirm(after([lost], isMade), after(failures, isMade))).toEqual(['made', 1 + 2 + 4 + 4]);
});

test('it ends with the customer, and one day', async () => {
  const gone = new SessionOver();
  expect(await confirm(after([lost], isMade), after([lost, gone], isMade))).toEqual([gone, 1]);

  const read = jest.fn(async () => {
    throw lost;
  });
  const [outcome, seconds] = await confirm(after([lost], isMade), read);
  expect(outcome).toBe(lost);
  expect(seconds).toBeLessThan(11 * 60);
});

test('who is never answered does not wait for ever', async () => {
  const never = () => new Promise<never>(() => {});
  expect(await confirm(never, isMade)).toEqual(['made', 30]);
});
