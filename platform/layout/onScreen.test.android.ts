import { Dimensions, type View } from 'react-native';
import { watchOnScreen } from './onScreen';

test('a view counts as visible while at least half of it is', () => {
  jest.useFakeTimers();
  const { height } = Dimensions.get('window');
  let y = height;
  const view = {
    measureInWindow: (tell: (...place: number[]) => void) => tell(0, y, 200, 100),
  } as unknown as View;
  const told: boolean[] = [];
  const stop = watchOnScreen(view, (isOnScreen) => told.push(isOnScreen));
  for (y of [height - 40, height - 60, 300, -40, -60]) jest.advanceTimersByTime(400);
  stop();
  y = 300;
  jest.advanceTimersByTime(400);
  expect(told).toEqual([false, true, false]);
  jest.useRealTimers();
});
