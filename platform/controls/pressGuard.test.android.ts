import { isMoving, noteMove } from './pressGuard';

jest.useFakeTimers();

test('presses are blocked until a screen has stopped moving, even if the clock is set back', () => {
  expect(isMoving()).toBe(false);
  noteMove();
  jest.setSystemTime(Date.now() - 3_600_000);
  expect(isMoving()).toBe(true);
  jest.advanceTimersByTime(400);
  expect(isMoving()).toBe(false);
});
