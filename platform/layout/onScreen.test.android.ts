import { Dimensions, type View } from 'react-native';
import { watchOnScreen } from './onScreen';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** Returns a view of the screen's width whose top is at `getTop()`. */
const makeView = (getTop: () => number, viewHeight = 100) =>
  ({
    measureInWindow: (callback: (...rect: number[]) => void) =>
      callback(0, getTop(), Dimensions.get('window').width, viewHeight),
  }) as unknown as View;

test('a view counts as visible while at least half of it is', () => {
  const { height } = Dimensions.get('window');
  let y = height;
  const changes: boolean[] = [];
  const stop = watchOnScreen(
    makeView(() => y),
    (isOnScreen) => changes.push(isOnScreen),
  );
  for (y of [height - 40, height - 60, 300, -40, -60]) jest.advanceTimersByTime(400);
  stop();
  y = 300;
  jest.advanceTimersByTime(400);
  expect(changes).toEqual([false, true, false]);
});

test('a view that is taller than two screens counts as visible while it fills one', () => {
  const onChange = jest.fn();
  watchOnScreen(
    makeView(() => 0, 3 * Dimensions.get('window').height),
    onChange,
  )();
  expect(onChange).toHaveBeenCalledWith(true);
});

test('all views share one timer, which stops with the last one', () => {
  const stops = [0, 100, 200].map((top) =>
    watchOnScreen(
      makeView(() => top),
      jest.fn(),
    ),
  );
  expect(jest.getTimerCount()).toBe(1);
  for (const stop of stops) stop();
  expect(jest.getTimerCount()).toBe(0);
});
