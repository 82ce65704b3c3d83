let movedAt = Number.NEGATIVE_INFINITY;
let clickedAt = Number.NEGATIVE_INFINITY;

/** Call this when a screen or a sheet has opened or closed. */
export function noteMove(): void {
  movedAt = performance.now();
}

/** Blocks the second click of a double click where the first one has opened or closed something: it was not meant for that. */
function holdSecond(event: MouseEvent): void {
  if (event.detail === 2 && movedAt > clickedAt) event.stopImmediatePropagation();
  clickedAt = event.timeStamp;
}

if (typeof document !== 'undefined') globalThis.addEventListener('click', holdSecond, true);
