import { Throttled, waitWhileThrottled } from './throttling';

test('a service that stays throttled is asked ever more seldom, as long as the shopper waits', async () => {
  jest.useFakeTimers();
  const send = jest.fn().mockRejectedValue(new Throttled());
  const outcome = waitWhileThrottled(send).catch(String);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await outcome).toContain('throttled');
  expect(send).toHaveBeenCalledTimes(4);
});
