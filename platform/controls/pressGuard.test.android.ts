import { blockAccidentalPresses, isTransitioning } from './pressGuard';

jest.useFakeTimers();

test('blocks presses until a screen transition has ended, even if the clock is set back', () => {
  expect(isTransitioning()).toBe(false);
  blockAccidentalPresses();
  jest.setSystemTime(Date.now() - 3_600_000);
  expect(isTransitioning()).toBe(true);
  jest.advanceTimersByTime(400);
  expect(isTransitioning()).toBe(false);
});
