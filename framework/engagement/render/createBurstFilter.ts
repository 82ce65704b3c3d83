/** Presses in quicker succession than this count as one. */
const BURST_MS = 300;

/** Creates a function to call on each press. It returns false if the press only repeats the previous one. */
export function createBurstFilter(): () => boolean {
  let lastPress = Number.NEGATIVE_INFINITY;
  return () => {
    const now = performance.now();
    const isNew = now - lastPress >= BURST_MS;
    lastPress = now;
    return isNew;
  };
}
