import { noteMotion, whenAtRest } from './atRest';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('work waits until an animation has ended, and keeps its order', () => {
  const done: string[] = [];
  whenAtRest(() => done.push('before'));
  jest.advanceTimersByTime(1);
  expect(done).toEqual(['before']);
  noteMotion(1000);
  whenAtRest(() => done.push('first'));
  jest.advanceTimersByTime(500);
  // The finger has let go, and the page goes on moving for a moment.
  noteMotion(250);
  whenAtRest(() => done.push('second'));
  jest.advanceTimersByTime(240);
  expect(done).toEqual(['before']);
  jest.advanceTimersByTime(1000);
  expect(done).toEqual(['before', 'first', 'second']);
});
