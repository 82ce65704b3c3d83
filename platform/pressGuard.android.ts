/** As long as a screen or a sheet takes to come to rest. */
const MOVE_MS = 350;

/** By a clock that nobody sets back: until it had caught up, no press would reach anything. */
let movedAt = Number.NEGATIVE_INFINITY;

/** Another screen or sheet is coming, or going. */
export function noteMove(): void {
  movedAt = performance.now();
}

/** Until it rests, a touch falls on something else than what was aimed at. */
export const isMoving = (): boolean => performance.now() - movedAt < MOVE_MS;
