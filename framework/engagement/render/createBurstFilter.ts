/** Presses that follow one another faster than this count as one. */
const BURST_MS = 300;

/** Makes a function that is called at each press, and returns false for one that only repeats the press before it. */
export function createBurstFilter(): () => boolean {
  let lastPress = Number.NEGATIVE_INFINITY;
  return () => {
    const now = performance.now();
    const isNew = now - lastPress >= BURST_MS;
    lastPress = now;
    return isNew;
  };
}
