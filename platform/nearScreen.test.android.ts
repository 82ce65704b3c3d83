/*
 * Steps `whenNearScreen` through its repeated measurements with fake timers and a fake view.
 */
import { Dimensions, type View } from 'react-native';
import { whenNearScreen } from './nearScreen';

test('a view is near from two heights of the window, and tells so once', () => {
  jest.useFakeTimers();
  const { height } = Dimensions.get('window');
  // One unit beyond the reach, which ends at `height + 2 * height`.
  let y = 3 * height + 1;
  const view = {
    measureInWindow: (tell: (...place: number[]) => void) => tell(0, y, 200, 100),
  } as unknown as View;
  const tell = jest.fn();
  whenNearScreen(view, tell);
  jest.advanceTimersByTime(400);
  expect(tell).not.toHaveBeenCalled();
  // The loop assigns the outer `y`, which the fake view reads at each measurement. Position 0 is
  // near too, so a timer still running would call `tell` again.
  for (y of [3 * height - 1, 0]) jest.advanceTimersByTime(400);
  expect(tell.mock.calls).toEqual([[{ height: 100, width: 200 }]]);
  jest.useRealTimers();
});
