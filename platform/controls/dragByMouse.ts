/* Lets a mouse drag horizontal lists, as a finger does. Most mice have no horizontal wheel. */

/** How far the mouse must move before the list scrolls. A shorter movement may be a click. */
const DRAG_THRESHOLD = 8;

function findScrollableList(target: EventTarget | null): HTMLElement | null {
  let element = target instanceof HTMLElement ? target : null;
  while (
    element &&
    (element.scrollWidth <= element.clientWidth || getComputedStyle(element).overflowX !== 'auto')
  )
    element = element.parentElement;
  return element;
}

function startDrag({ button, clientX: start, pointerType, target }: PointerEvent): void {
  const list = pointerType === 'mouse' && button === 0 && findScrollableList(target);
  if (!list) return;
  const initialScrollLeft = list.scrollLeft;
  const move = ({ clientX, pointerId }: PointerEvent) => {
    if (!list.hasPointerCapture(pointerId)) {
      if (Math.abs(clientX - start) < DRAG_THRESHOLD) return;
      // Keeps the drag from clicking what is under the mouse.
      list.setPointerCapture(pointerId);
      list.style.scrollSnapType = 'none';
    }
    list.scrollLeft = initialScrollLeft + start - clientX;
  };
  const release = () => {
    document.removeEventListener('pointermove', move);
    list.style.removeProperty('scroll-snap-type');
  };
  document.addEventListener('pointermove', move);
  document.addEventListener('pointerup', release, { once: true });
}

if (typeof document !== 'undefined') document.addEventListener('pointerdown', startDrag);
