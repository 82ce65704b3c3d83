/*
 * Calls the gesture's touch handlers directly, with touches given as offsets from where the finger
 * went down. `move` records 'turns' when the gesture activates and 'scrolls' when it fails. An
 * empty result means that nothing is decided yet.
 */
import { renderHook } from '@testing-library/react-native';
import { useSidewaysSwipe } from './useSidewaysSwipe';

type Place = readonly [x: number, y: number];

const touch = (x: number, y: number) =>
  ({ allTouches: [{ absoluteX: 200 + x, absoluteY: 300 + y, id: 0, x: 0, y: 0 }] }) as never;

/** Moves a finger from point to point, and returns the resulting swipe events. */
function move(hasLists: boolean, ...places: readonly Place[]): string[] {
  const { handlers } = renderHook(() => useSidewaysSwipe({ hasLists })).result.current;
  const outcomes: string[] = [];
  const note = (name: string) => () => void outcomes.push(name);
  const state = { activate: note('turns'), begin() {}, end() {}, fail: note('scrolls'), handlerTag: 0 };
  handlers.onTouchesDown?.(touch(0, 0), state);
  for (const place of places) handlers.onTouchesMove?.(touch(...place), state);
  return outcomes;
}

// The larger of both distances has to reach 8 before anything is decided, so [7, 7] gives no
// outcome. In the last row, [9, 2] activates and clears the start, so [20, 60] is ignored.
test.each<[way: string, outcomes: string[], ...Place[]]>([
  ['a little more sideways than upright', ['turns'], [-9, 8]],
  ['a little more upright than sideways', ['scrolls'], [8, 9]],
  ['hardly at all', [], [7, 7]],
  ['sideways, and then up', ['turns'], [9, 2], [20, 60]],
])('a finger that moves %s', (_way, outcomes, ...places) => {
  expect(move(false, ...places)).toEqual(outcomes);
});

test('a horizontal list inside the pages gets a fast swipe first', () => {
  expect(move(true, [40, 0])).toEqual([]);
  // The first move passes the list threshold of 12, but only uses up the lists' turn. The second
  // is still measured from the original start, and activates.
  expect(move(true, [40, 0], [80, 0])).toEqual(['turns']);
});
