/** Has a mouse drag whatever scrolls sideways, as a finger does. Otherwise that would take a second wheel. */

/** How far the mouse moves before the row follows. Until then it may be a press. */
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
      // What lies under the mouse is not pressed then.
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
