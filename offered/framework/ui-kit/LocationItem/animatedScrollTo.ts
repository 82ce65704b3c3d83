/** The properties of a browser's element that are needed to scroll it horizontally. */
type ScrollableElement = { scrollLeft: number; style: { scrollSnapType: string } };

/** The original `scrollSnapType` of each element that is being scrolled. */
const originalSnapTypes = new WeakMap<ScrollableElement, string>();

const waitForFrame = () => new Promise((resolve) => requestAnimationFrame(resolve));

/** Eases a progress between 0 and 1 at both ends. */
const smoothstep = (x: number): number => x * x * (3 - 2 * x);

/** Scrolls an element horizontally in the given time, until it reaches its edge or something else scrolls it. */
export async function animatedScrollTo(
  element: ScrollableElement,
  left: number,
  duration: number,
): Promise<void> {
  const target = Math.round(left);
  const time = Math.round(duration);
  if (time < 0) return Promise.reject('bad duration');
  if (time === 0) {
    element.scrollLeft = target;
    return;
  }

  const start = Date.now();
  const startLeft = element.scrollLeft;
  // Snapping would pull the element to the nearest page on the way.
  const originalSnapType = originalSnapTypes.get(element) ?? element.style.scrollSnapType;
  originalSnapTypes.set(element, originalSnapType);
  element.style.scrollSnapType = 'none';
  let isMoving = true;
  while (isMoving) {
    const last = element.scrollLeft;
    await waitForFrame();
    if (element.scrollLeft !== last) break;
    const progress = Math.min(Math.max((Date.now() - start) / time, 0), 1);
    const next = Math.round(startLeft + (target - startLeft) * smoothstep(progress));
    element.scrollLeft = next;
    isMoving = progress < 1 && (element.scrollLeft !== last || next === last);
  }
  element.style.scrollSnapType = originalSnapType;
  originalSnapTypes.delete(element);
}
