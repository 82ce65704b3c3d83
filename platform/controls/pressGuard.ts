let transitionedAt = Number.NEGATIVE_INFINITY;
let clickedAt = Number.NEGATIVE_INFINITY;

/** Call this when a screen or a sheet has opened or closed. */
export function blockAccidentalPresses(): void {
  transitionedAt = performance.now();
}

/** Blocks the second click of a double click if the first one has opened or closed something. */
function blockSecondClick(event: MouseEvent): void {
  if (event.detail === 2 && transitionedAt > clickedAt) event.stopImmediatePropagation();
  clickedAt = event.timeStamp;
}

if (typeof document !== 'undefined') globalThis.addEventListener('click', blockSecondClick, true);
