import { isMoving, noteMove } from './pressGuard';

jest.useFakeTimers();

test('presses are held until a screen rests, also when the clock is set back meanwhile', () => {
  expect(isMoving()).toBe(false);
  noteMove();
  jest.setSystemTime(Date.now() - 3_600_000);
  expect(isMoving()).toBe(true);
  jest.advanceTimersByTime(400);
  expect(isMoving()).toBe(false);
});
