type Area = { bottom: number; left: number; right: number; top: number };

/** Browsers round to whole points. */
const TOLERANCE = 1;

const overlap = (first: Area, second: Area): Area => ({
  bottom: Math.min(first.bottom, second.bottom),
  left: Math.max(first.left, second.left),
  right: Math.min(first.right, second.right),
  top: Math.max(first.top, second.top),
});

const isEmpty = ({ bottom, left, right, top }: Area) =>
  bottom - top <= TOLERANCE || right - left <= TOLERANCE;

const isWithin = (inner: Area, outer: Area) =>
  inner.bottom <= outer.bottom + TOLERANCE &&
  inner.left >= outer.left - TOLERANCE &&
  inner.right <= outer.right + TOLERANCE &&
  inner.top >= outer.top - TOLERANCE;

function canScroll(element: Element): boolean {
  const { overflowX, overflowY } = getComputedStyle(element);
  return overflowX === 'auto' || overflowY === 'auto';
}

/** Finds an ancestor that is smaller than the visible part of the element. */
function findSmallerView(element: Element): Element | undefined {
  let visiblePart = overlap(element.getBoundingClientRect(), new DOMRect(0, 0, innerWidth, innerHeight));
  for (let view = element.parentElement; view && !isEmpty(visiblePart); view = view.parentElement) {
    const { display, overflowY, position } = getComputedStyle(view);
    if (display === 'contents') continue;
    const box = view.getBoundingClientRect();
    if (overflowY !== 'visible') visiblePart = overlap(visiblePart, box);
    else if (!isWithin(visiblePart, box)) return view;
    // Positioned relative to the window.
    if (position === 'fixed') return undefined;
  }
  return undefined;
}

/**
 * Android sends a scrolling touch only to views whose own bounds contain it. Returns a line for each part that scrolls
 * in a browser, but overflows one of its ancestors.
 */
export function findUnscrollable(): string[] {
  return [...document.querySelectorAll('div')].flatMap((element) => {
    const view = canScroll(element) && element.checkVisibility() && findSmallerView(element);
    if (!view) return [];
    const [part, container] = [element, view].map((each) => {
      const { bottom, top } = each.getBoundingClientRect();
      return `from ${Math.round(top)} to ${Math.round(bottom)}`;
    });
    return `"${element.textContent?.slice(0, 30)}" doesn't scroll: it reaches ${part}, a view around it only ${container}`;
  });
}

/**
 * Android scrolls no further than to the end of a list's content, and a browser also to items beyond that. Returns a
 * line for each list with such items.
 */
export function findBeyondContent(): string[] {
  return [...document.querySelectorAll('div')].flatMap((element) => {
    const content = element.firstElementChild;
    if (!canScroll(element) || !(content instanceof HTMLElement)) return [];
    const { clientHeight, clientWidth, scrollHeight, scrollWidth } = element;
    const { offsetHeight, offsetLeft, offsetTop, offsetWidth } = content;
    const overflow =
      getComputedStyle(element).overflowX === 'auto'
        ? scrollWidth - Math.max(clientWidth, offsetLeft + offsetWidth)
        : scrollHeight - Math.max(clientHeight, offsetTop + offsetHeight);
    return overflow > TOLERANCE
      ? `The last ${overflow} points of "${element.textContent?.slice(0, 30)}" are out of reach`
      : [];
  });
}
