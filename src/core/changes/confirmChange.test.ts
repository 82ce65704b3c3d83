import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import { AxiosError } from 'axios';
import { SessionOver } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { confirmChange } from './confirmChange';
import { NoAnswer } from './NoAnswer';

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
async function confirm(
  change: () => Promise<string>,
  read: () => Promise<string | undefined>,
  addition?: string,
) {
  const start = Date.now();
  const outcome = confirmChange({ addition, change, read })
    .catch((error: Error) => error)
    .then((end) => [end, (Date.now() - start) / 1000]);
  await jest.runAllTimersAsync();
  return outcome;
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
  const failures = [lost, answer({ status: 429, error: '' }), lost];
  expect(await confirm(after([lost], isMade), after(failures, isMade))).toEqual(['made', 1 + 2 + 4]);
});

test('it ends with the customer, and for the shopper after ten seconds', async () => {
  const gone = new SessionOver();
  expect(await confirm(after([lost], isMade), after([lost, gone], isMade))).toEqual([gone, 1]);

  const never = () => new Promise<never>(() => {});
  const isUnreadable = async () => {
    throw lost;
  };
  expect(await confirm(isUnreadable, isUnreadable)).toEqual([expect.any(NoAnswer), 10]);
  expect(await confirm(isUnreadable, never)).toEqual([expect.any(NoAnswer), 10]);
  expect(await confirm(never, isMade)).toEqual([expect.any(NoAnswer), 10]);
});

test.each(['lost', 'late', 'cut'] as const)('an addition whose answer is %s is made once', async (kind) => {
  const things: string[] = [];
  const add = async () => {
    things.push('thing');
    return 'made';
  };
  const first = {
    lost: () => add().then(() => Promise.reject(lost)),
    late: () => delay(15_000).then(add),
    cut: () => Promise.reject(lost),
  };
  // As often as the first try asks.
  const read = after([lost, lost, lost, lost], async () => things[0] && 'made');
  expect(await confirm(first[kind], read, 'thing')).toEqual([expect.any(NoAnswer), 10]);
  expect(await confirm(add, read, 'thing')).toEqual(['made', 0]);
  expect(things).toEqual(['thing']);
  await confirm(add, read, 'thing');
  expect(things).toEqual(['thing', 'thing']);
});
