import { throttle } from './timing';

test('a throttled function runs immediately, and ignores calls during the wait', () => {
  jest.useFakeTimers();
  const run = jest.fn((time: number) => time);
  const throttled = throttle(run);
  const results = [0, 500, 700, 1200, 2100, 2200].map((time, index, times) => {
    jest.advanceTimersByTime(time - (times[index - 1] ?? 0));
    return throttled(time);
  });
  expect(results).toEqual([0, undefined, undefined, 1200, undefined, 2200]);
  jest.useRealTimers();
});
