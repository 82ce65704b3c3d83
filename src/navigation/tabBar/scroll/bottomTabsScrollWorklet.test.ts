import { bottomTabsScrollWorklet, type ScrollContext } from './bottomTabsScrollWorklet';

jest.mock('react-native-worklets', () => ({
  scheduleOnRN: (run: (...args: unknown[]) => void, ...args: unknown[]) => run(...args),
}));

test.each([
  ['less than the threshold down', [1, 119], []],
  ['the threshold down', [1, 120], [false]],
  ['down, a little up and down again', [1, 101, 51, 151], []],
  ['down and back up', [1, 200, 300, 180], [false, true]],
  ['to the end, with a bounce', [1, 900, 1010, 1000], [false]],
  ['to the top, with a bounce', [1, 200, 0, -120], [false]],
])('scrolling %s', (_case, offsets, expected) => {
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
