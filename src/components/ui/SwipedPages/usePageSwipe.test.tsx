import { renderHook } from '@testing-library/react-native';
import { makeMutable } from 'react-native-reanimated';
import { usePageSwipe } from './usePageSwipe';

type Point = readonly [x: number, y: number];

const touch = (x: number, y: number) =>
  ({ allTouches: [{ absoluteX: 200 + x, absoluteY: 300 + y, id: 0, x: 0, y: 0 }] }) as never;

/** Moves a finger from point to point, and returns the resulting swipe events. */
function move(hasHorizontalLists: boolean, ...points: readonly Point[]): string[] {
  const position = makeMutable(0);
  const { handlers } = renderHook(() =>
    usePageSwipe({ hasHorizontalLists, position, turnTo() {}, width: 400 }),
  ).result.current.swipe;
  const outcomes: string[] = [];
  const record = (name: string) => () => void outcomes.push(name);
  const state = { activate: record('turns'), begin() {}, end() {}, fail: record('scrolls'), handlerTag: 0 };
  handlers.onTouchesDown?.(touch(0, 0), state);
  for (const point of points) handlers.onTouchesMove?.(touch(...point), state);
  return outcomes;
}

test.each<[movement: string, outcomes: string[], ...Point[]]>([
  ['a little more horizontally than vertically', ['turns'], [-9, 8]],
  ['a little more vertically than horizontally', ['scrolls'], [8, 9]],
  ['hardly at all', [], [7, 7]],
  ['horizontally, and then vertically', ['turns'], [9, 2], [20, 60]],
])('a finger that moves %s', (_movement, outcomes, ...points) => {
  expect(move(false, ...points)).toEqual(outcomes);
});

test('a horizontal list inside the pages gets a fast swipe first', () => {
  expect(move(true, [40, 0])).toEqual([]);
  expect(move(true, [40, 0], [80, 0])).toEqual(['turns']);
});

test.each<[drag: string, distance: number, speed: number, page: number]>([
  ['a fast drag turns the page', -80, -400, 1],
  ['a drag that stops before the finger lifts does not turn the page', -160, 0, 0],
  ['a drag beyond the middle turns the page', -240, 0, 1],
])('%s', (_drag, distance, velocityX, page) => {
  const turnTo = jest.fn();
  const { handlers } = renderHook(() => usePageSwipe({ position: makeMutable(0), turnTo, width: 400 })).result
    .current.swipe;
  handlers.onBegin?.({ absoluteX: 300 } as never);
  handlers.onStart?.({} as never);
  handlers.onFinalize?.({ absoluteX: 300 + distance, velocityX } as never, true);
  expect(turnTo).toHaveBeenCalledWith(page);
});
