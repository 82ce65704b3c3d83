/* Lets a mouse drag horizontal lists, as a finger does. Most mice have no horizontal wheel. */

/** How far the mouse must move before the list follows. Until then it may be a click. */
const SLOP = 8;

function findRow(target: EventTarget | null): HTMLElement | null {
  let at = target instanceof HTMLElement ? target : null;
  while (at && (at.scrollWidth <= at.clientWidth || getComputedStyle(at).overflowX !== 'auto'))
    at = at.parentElement;
  return at;
}

function press({ button, clientX: start, pointerType, target }: PointerEvent): void {
  const row = pointerType === 'mouse' && button === 0 && findRow(target);
  if (!row) return;
  const left = row.scrollLeft;
  const move = ({ clientX, pointerId }: PointerEvent) => {
    if (!row.hasPointerCapture(pointerId)) {
      if (Math.abs(clientX - start) < SLOP) return;
      // Keeps the drag from clicking what is under the mouse.
      row.setPointerCapture(pointerId);
      row.style.scrollSnapType = 'none';
    }
    row.scrollLeft = left + start - clientX;
  };
  const release = () => {
    document.removeEventListener('pointermove', move);
    row.style.removeProperty('scroll-snap-type');
  };
  document.addEventListener('pointermove', move);
  document.addEventListener('pointerup', release, { once: true });
}

if (typeof document !== 'undefined') document.addEventListener('pointerdown', press);
