/** The duration of the animation of a screen or a sheet. */
const MOVE_MS = 350;

/** From a monotonic clock. Otherwise presses could be blocked for long after the clock is set back. */
let movedAt = Number.NEGATIVE_INFINITY;

/** Call this when a screen or a sheet opens or closes. */
export function noteTransition(): void {
  movedAt = performance.now();
}

/** Whether presses are blocked, since the shopper may have aimed at something that is no longer there. */
export const isMoving = (): boolean => performance.now() - movedAt < MOVE_MS;
