import { retryWhileThrottled, ThrottledError } from './throttling';

test('a throttled request is retried with backoff until the press times out', async () => {
  jest.useFakeTimers();
  const send = jest.fn().mockRejectedValue(new ThrottledError());
  const outcome = retryWhileThrottled(send).catch(String);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await outcome).toContain('throttled');
  expect(send).toHaveBeenCalledTimes(4);
});
