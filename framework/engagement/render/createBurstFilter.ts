/** Presses that follow one another faster than this count as one. */
const BURST_MS = 300;

/** Gives what tells, at each press, whether it is more than another tap of the one before. */
export function createBurstFilter(): () => boolean {
  let lastPress = 0;
  return () => {
    const now = Date.now();
    const isNew = now - lastPress >= BURST_MS;
    lastPress = now;
    return isNew;
  };
}
