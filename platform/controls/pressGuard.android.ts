/** The duration of the animation of a screen or a sheet. */
const TRANSITION_MS = 350;

/** From a monotonic clock. Otherwise presses could be blocked for long after the clock is set back. */
let transitionedAt = Number.NEGATIVE_INFINITY;

/** Call this when a screen or a sheet opens or closes. */
export function blockAccidentalPresses(): void {
  transitionedAt = performance.now();
}

/** Returns whether presses are blocked. During a transition, the shopper could press something that has just moved. */
export const isTransitioning = (): boolean => performance.now() - transitionedAt < TRANSITION_MS;
