/** Presses that follow one another faster than this count as one. */
const BURST_MS = 300;

/** Makes a function that is called at each press, and returns false for one that only repeats the press before it. */
export function createBurstFilter(): () => boolean {
  let lastPress = 0;
  return () => {
    const now = Date.now();
    const isNew = now - lastPress >= BURST_MS;
    lastPress = now;
    return isNew;
  };
}
