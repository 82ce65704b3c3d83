import { bottomTabsScrollWorklet, type ScrollContext } from './bottomTabsScrollWorklet';

jest.mock('react-native-worklets', () => ({
  scheduleOnRN: (run: (...args: unknown[]) => void, ...args: unknown[]) => run(...args),
}));

test.each([
  ['a little way down', [1, 119], []],
  ['far enough down', [1, 120], [false]],
  ['down, a little up and down again', [1, 101, 51, 151], []],
  ['down and back up', [1, 200, 300, 180], [false, true]],
  ['down to the end, where it bounces', [1, 900, 1010, 1000], [false]],
  ['up beyond the top', [1, 200, 0, -120], [false]],
])('scrolling %s', (_way, offsets, expected) => {
  let isVisible = true;
  const toggles: boolean[] = [];
  const context: ScrollContext = {};
  for (const y of offsets) {
    const event = { contentOffset: { y }, contentSize: { height: 1800 }, layoutMeasurement: { height: 800 } };
    bottomTabsScrollWorklet(event, context, { get: () => isVisible }, (visible) => {
      isVisible = visible;
      toggles.push(visible);
    });
  }
  expect(toggles).toEqual(expected);
});
