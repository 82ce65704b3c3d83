/*
 * Checks when the hook claims touches and when it reports that two fingers spread. The handlers
 * are called directly with invented events, in the order of a real gesture: first the grant, then
 * the moves.
 */
import { renderHook } from '@testing-library/react-native';
import { useSpread } from './useSpread';

const placeFingers = (...places: number[]) => ({
  nativeEvent: {
    changedTouches: places.map((pageX, finger) => ({ identifier: String(finger), pageX, pageY: 0 })),
  },
});

test('handles two fingers, and leaves a single one to the carousel', async () => {
  const { result } = await renderHook(() => useSpread(() => undefined));
  const { onMoveShouldSetResponder, onResponderTerminationRequest, onStartShouldSetResponder } =
    result.current;
  for (const isTaken of [onStartShouldSetResponder, onMoveShouldSetResponder]) {
    // One finger must stay free, or the carousel could not be swiped.
    expect([isTaken(placeFingers(100)), isTaken(placeFingers(100, 200))]).toEqual([false, true]);
  }
  expect(onResponderTerminationRequest()).toBe(false);
});

// The distances between the fingers in one gesture, and how often it reports a spread. Growing
// from 100 to 105 is too little, 106 is enough. From 80 to 104 is also too little, because only
// the 4 points beyond the first distance count.
test.each([
  ['that move apart by a little', [100, 105, 60], 0],
  ['that move apart', [100, 106], 1],
  ['that move apart from the beginning, not from their closest', [100, 80, 104], 0],
  ['that go on, or come back and do it again', [100, 150, 100, 200], 1],
])('fingers %s: %j', async (_name, spreads, times) => {
  const onSpread = jest.fn();
  const { result } = await renderHook(() => useSpread(onSpread));
  // The second round shows that a new grant allows another report, so the expected calls add up.
  for (let gesture = 1; gesture <= 2; gesture += 1) {
    result.current.onResponderGrant();
    for (const spread of spreads) result.current.onResponderMove(placeFingers(200, 200 + spread));
    // A single moving finger has no effect.
    result.current.onResponderMove(placeFingers(900));
    expect(onSpread).toHaveBeenCalledTimes(times * gesture);
  }
});
