/** How long the animation of a screen or a sheet takes. */
const MOVE_MS = 350;

/** Measured by a clock that can't be set back. Otherwise presses could be blocked until that clock has caught up. */
let movedAt = Number.NEGATIVE_INFINITY;

/** Call this when a screen or a sheet opens or closes. */
export function noteMove(): void {
  movedAt = performance.now();
}

/** Whether presses are blocked, since the shopper may have aimed at something that is no longer there. */
export const isMoving = (): boolean => performance.now() - movedAt < MOVE_MS;
