import { SessionOverError, startNewSession } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { NoResponseError } from './NoResponseError';
import { queueChange, queueLatestChange } from './queueChange';

beforeEach(() => jest.useFakeTimers({ doNotFake: ['setImmediate'] }));
afterEach(() => jest.useRealTimers());

const neverSettle = () => new Promise<never>(() => {});

test('a change fails after ten seconds in the queue, and is not sent later', async () => {
  const started: string[] = [];
  const press = (name: string, change: Promise<unknown>) =>
    queueChange('bag', () => {
      started.push(name);
      return change;
    }).catch((error: Error) => [error, Date.now()]);
  const start = Date.now();
  const outcomes = [press('first', delay(15_000)), press('second', neverSettle())];
  await jest.advanceTimersByTimeAsync(4000);
  outcomes.push(press('third', neverSettle()));
  await jest.runAllTimersAsync();
  expect(await Promise.all(outcomes)).toEqual([
    [expect.any(NoResponseError), start + 10_000],
    [expect.any(NoResponseError), start + 10_000],
    [expect.any(NoResponseError), start + 14_000],
  ]);
  expect(started).toEqual(['first']);
});

test('two changes of one press share the ten seconds', async () => {
  const pressedAt = performance.now();
  await jest.advanceTimersByTimeAsync(9000);
  const second = queueChange('bag', neverSettle, pressedAt).catch(() => performance.now() - pressedAt);
  await jest.runAllTimersAsync();
  expect(await second).toBe(10_000);
});

test('a queued change is not sent after a sign-out', async () => {
  const sent: string[] = [];
  const send = (name: string) => async () => {
    sent.push(name);
    await delay(100);
  };
  const changes = ['first', 'second'].map((name) => queueChange('wishlist', send(name)));
  const outcomes = Promise.allSettled(changes);
  await jest.advanceTimersByTimeAsync(50);
  startNewSession();
  const next = queueChange('wishlist', send("the next customer's"));
  await jest.runAllTimersAsync();
  await next;
  expect(await outcomes).toEqual(Array(2).fill({ status: 'rejected', reason: expect.any(SessionOverError) }));
  expect(sent).toEqual(['first', "the next customer's"]);
});

/** Creates a service that lists the changes it has made. They stay pending until `finish` is called. */
function createService() {
  const made: string[] = [];
  const resolvers: (() => void)[] = [];
  const make = (name: string) => () =>
    new Promise<string>((resolve) => {
      made.push(name);
      resolvers.push(() => resolve(name));
    });
  async function finish(): Promise<void> {
    for (let resolveNext = resolvers.shift(); resolveNext; resolveNext = resolvers.shift()) {
      resolveNext();
      await new Promise(setImmediate);
    }
  }
  return { finish, made, make };
}

test('changes of one subject run one at a time, and the latest one wins', async () => {
  const { finish, made, make } = createService();
  const first = queueLatestChange('heart', make('on'));
  await new Promise(setImmediate);
  const outcomes = Promise.all([
    first,
    queueLatestChange('heart', make('off')),
    queueLatestChange('other heart', make('other on')),
    queueLatestChange('heart', make('on again')),
  ]);
  await new Promise(setImmediate);
  expect(made).toEqual(['on', 'other on']);
  await finish();
  expect(await outcomes).toEqual(['on', 'on again', 'other on', 'on again']);
  expect(made).toEqual(['on', 'other on', 'on again']);
});

test('a failed change does not stop the next one, and a failed replacement fails for both callers', async () => {
  const refuse = async () => {
    throw new Error('Refused');
  };
  const outcomes = await Promise.allSettled([
    queueLatestChange('heart', refuse),
    queueLatestChange('heart', async () => 'left out'),
    queueLatestChange('heart', refuse),
  ]);
  expect(outcomes.map(({ status }) => status)).toEqual(['rejected', 'rejected', 'rejected']);
  expect(await queueLatestChange('heart', async () => 'on')).toBe('on');
});
