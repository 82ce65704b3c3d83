import { animatedScrollTo } from './animatedScrollTo';

/** Fakes a browser's element that can be scrolled up to 300. */
class Row {
  style = { scrollSnapType: 'x mandatory' };
  #left = 0;
  get scrollLeft() {
    return this.#left;
  }
  set scrollLeft(left: number) {
    this.#left = Math.min(left, 300);
  }
}

const FRAME_MS = 20;

beforeEach(() => {
  jest.useFakeTimers({ now: 0 });
  globalThis.requestAnimationFrame = (render) => Number(setTimeout(() => render(Date.now()), FRAME_MS));
});
afterEach(() => jest.useRealTimers());

/** Returns the row's scroll position after each frame, until the scroll has ended. */
async function recordPositions(row: Row, scroll: Promise<void>, interrupt?: () => void): Promise<number[]> {
  const positions: number[] = [];
  let hasEnded = false;
  scroll.then(() => {
    hasEnded = true;
  });
  await Promise.resolve();
  while (!hasEnded) {
    expect(row.style.scrollSnapType).toBe('none');
    await jest.advanceTimersByTimeAsync(FRAME_MS);
    positions.push(row.scrollLeft);
    if (positions.length === 2) interrupt?.();
  }
  expect(row.style.scrollSnapType).toBe('x mandatory');
  return positions;
}

test('a row scrolls smoothly to its target', async () => {
  const row = new Row();
  expect(await recordPositions(row, animatedScrollTo(row, 99.6, 100))).toEqual([10, 35, 65, 90, 100]);
});

test('a scroll ends at the edge, or when something else moves the row', async () => {
  const atEdge = new Row();
  expect(await recordPositions(atEdge, animatedScrollTo(atEdge, 1000, 100))).toEqual([104, 300, 300]);
  const touched = new Row();
  const touch = () => {
    touched.scrollLeft = 7;
  };
  expect(await recordPositions(touched, animatedScrollTo(touched, 100, 100), touch)).toEqual([10, 35, 7]);
});

test("two overlapping scrolls preserve the row's snapping", async () => {
  const row = new Row();
  const first = animatedScrollTo(row, 1, 100);
  await jest.advanceTimersByTimeAsync(3 * FRAME_MS);
  const second = animatedScrollTo(row, 200, 100);
  await jest.runAllTimersAsync();
  await Promise.all([first, second]);
  expect(row.scrollLeft).toBe(200);
  expect(row.style.scrollSnapType).toBe('x mandatory');
});

test('a duration of 0 jumps, and a negative one is rejected', async () => {
  const row = new Row();
  await animatedScrollTo(row, 50.4, 0.4);
  expect(row.scrollLeft).toBe(50);
  await expect(animatedScrollTo(row, 0, -1)).rejects.toBe('bad duration');
  expect(row.scrollLeft).toBe(50);
});
