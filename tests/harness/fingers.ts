import type { App } from './app';

type Page = App['page'];
export type Point = { x: number; y: number };
/** The start and the end of a finger's movement. */
export type Way = readonly [from: Point, to: Point];

const STEPS = 6;
const FRAME_MS = 16;

/** Puts a finger down at each start, moves all of them together, and lifts them at the ends. */
export async function moveFingers(page: Page, ...ways: Way[]): Promise<void> {
  const screen = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', touchPoints: Point[]) =>
    screen.send('Input.dispatchTouchEvent', { type, touchPoints });
  const placeAt = (share: number) =>
    ways.map(([from, to], id) => ({
      id,
      x: from.x + (to.x - from.x) * share,
      y: from.y + (to.y - from.y) * share,
    }));
  await touch('touchStart', placeAt(0));
  for (let step = 1; step <= STEPS; step += 1) {
    await touch('touchMove', placeAt(step / STEPS));
    await page.waitForTimeout(FRAME_MS);
  }
  await touch('touchEnd', []);
}

export const swipe = (page: Page, from: Point, to: Point): Promise<void> => moveFingers(page, [from, to]);

/** Drags with the mouse. */
export async function drag(page: Page, from: Point, to: Point): Promise<void> {
  await page.mouse.move(from.x, from.y);
  await page.mouse.down();
  await page.mouse.move(to.x, to.y, { steps: STEPS });
  await page.mouse.up();
}
