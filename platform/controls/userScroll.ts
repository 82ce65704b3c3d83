/** A wheel that has rested for so long, in milliseconds, begins a new gesture. */
const REST_MS = 250;

// There is one shopper, and so one finger or one wheel that moves a list.
let hasMoved = false;
let turnedAt = Number.NEGATIVE_INFINITY;

/**
 * Props for a list that report when the shopper moves it, and whether a new gesture begins. Browsers have no event for
 * a drag: they tell each of its steps.
 */
export const onUserScroll = (onScroll: (isNewGesture: boolean) => void) => ({
  onTouchStart: () => {
    hasMoved = false;
  },
  onTouchMove: () => {
    onScroll(!hasMoved);
    hasMoved = true;
  },
  onWheel: () => {
    const now = performance.now();
    onScroll(now - turnedAt > REST_MS);
    turnedAt = now;
  },
});
