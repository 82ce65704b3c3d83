import { isMoving, noteTransition } from './pressGuard';

jest.useFakeTimers();

test('blocks presses until a screen transition has ended, even if the clock is set back', () => {
  expect(isMoving()).toBe(false);
  noteTransition();
  jest.setSystemTime(Date.now() - 3_600_000);
  expect(isMoving()).toBe(true);
  jest.advanceTimersByTime(400);
  expect(isMoving()).toBe(false);
});
