import { renderHook } from '@testing-library/react-native';
import { useSpread } from './useSpread';

const placeFingers = (...positions: number[]) => ({
  nativeEvent: {
    changedTouches: positions.map((pageX, finger) => ({ identifier: String(finger), pageX, pageY: 0 })),
  },
});

test('handles two fingers, and leaves a single one to the carousel', async () => {
  const { result } = await renderHook(() => useSpread(() => undefined));
  const { onMoveShouldSetResponder, onResponderTerminationRequest, onStartShouldSetResponder } =
    result.current;
  for (const shouldRespond of [onStartShouldSetResponder, onMoveShouldSetResponder]) {
    expect([shouldRespond(placeFingers(100)), shouldRespond(placeFingers(100, 200))]).toEqual([false, true]);
  }
  expect(onResponderTerminationRequest()).toBe(false);
});

test.each([
  ['that barely move apart', [100, 105, 60], 0],
  ['that move apart', [100, 106], 1],
  ['that move together, and then back apart', [100, 80, 104], 0],
  ['that move apart repeatedly', [100, 150, 100, 200], 1],
])('detects fingers %s: %j', async (_name, distances, times) => {
  const onSpread = jest.fn();
  const { result } = await renderHook(() => useSpread(onSpread));
  for (let gesture = 1; gesture <= 2; gesture += 1) {
    result.current.onResponderGrant();
    for (const distance of distances) result.current.onResponderMove(placeFingers(200, 200 + distance));
    // A single moving finger has no effect.
    result.current.onResponderMove(placeFingers(900));
    expect(onSpread).toHaveBeenCalledTimes(times * gesture);
  }
});
