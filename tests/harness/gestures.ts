import type { App } from './app';

type Page = App['page'];
export type Point = { x: number; y: number };
/** The start and the end of a finger's movement. */
type Movement = readonly [from: Point, to: Point];

const STEPS = 6;
const FRAME_MS = 16;

/** Puts a finger down at each start, moves all of them together, and lifts them at the ends. */
export async function moveFingers(page: Page, ...movements: Movement[]): Promise<void> {
  const devTools = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', touchPoints: Point[]) =>
    devTools.send('Input.dispatchTouchEvent', { type, touchPoints });
  const getPoints = (progress: number) =>
    movements.map(([from, to], id) => ({
      id,
      x: from.x + (to.x - from.x) * progress,
      y: from.y + (to.y - from.y) * progress,
    }));
  await touch('touchStart', getPoints(0));
  for (let step = 1; step <= STEPS; step += 1) {
    await touch('touchMove', getPoints(step / STEPS));
    await page.waitForTimeout(FRAME_MS);
  }
  await touch('touchEnd', []);
}

export const swipe = (page: Page, from: Point, to: Point): Promise<void> => moveFingers(page, [from, to]);

/** Drags with the mouse. The events have their own timestamps, so that a busy machine doesn't change the speed. */
export async function drag(page: Page, from: Point, to: Point): Promise<void> {
  const devTools = await page.context().newCDPSession(page);
  const startedAt = Date.now() - STEPS * FRAME_MS;
  const send = (type: 'mousePressed' | 'mouseMoved' | 'mouseReleased', step: number) =>
    devTools.send('Input.dispatchMouseEvent', {
      type,
      button: 'left',
      buttons: type === 'mouseReleased' ? 0 : 1,
      clickCount: 1,
      timestamp: (startedAt + step * FRAME_MS) / 1000,
      x: from.x + ((to.x - from.x) * step) / STEPS,
      y: from.y + ((to.y - from.y) * step) / STEPS,
    });
  await send('mousePressed', 0);
  for (let step = 1; step <= STEPS; step += 1) await send('mouseMoved', step);
  await send('mouseReleased', STEPS);
}
