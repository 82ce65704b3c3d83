import { SessionOverError, startNewSession } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { NoResponseError } from './NoResponseError';
import { queueChange } from './queueChange';

beforeEach(() => jest.useFakeTimers());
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

test('the ten seconds start when the change is ready', async () => {
  const change = queueChange(
    'check-in',
    (withinTimeout) => withinTimeout(delay(9000).then(() => 'done')),
    delay(9000),
  );
  await jest.runAllTimersAsync();
  expect(await change).toBe('done');
});

test('two changes of one press share the ten seconds', async () => {
  const pressedAt = performance.now();
  await jest.advanceTimersByTimeAsync(9000);
  const second = queueChange('bag', neverSettle, undefined, pressedAt).catch(
    () => performance.now() - pressedAt,
  );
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
