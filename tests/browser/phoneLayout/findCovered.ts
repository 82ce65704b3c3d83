/** The heights of a phone's status bar, and of its navigation bar. */
export const BARS = { bottom: 48, top: 40 };

/** Web pages, fields, text and the icons on buttons. */
const CONTENT = 'iframe, input, [dir=auto], [role=button] svg, [role=button] img';
/** The height of the largest icon. Images may reach behind the bars, including those that a press enlarges. */
const MAX_ICON_HEIGHT = 48;

const isImage = (element: Element) => element.matches('img') && element.clientHeight > MAX_ICON_HEIGHT;

const canScroll = (element: Element) => getComputedStyle(element).overflowY === 'auto';

/**
 * Returns how far the element moves down when its scroll containers are at their top, and up when they are at their
 * end.
 */
function getScrollDistances(element: Element): { down: number; up: number } {
  const scrollDistance = { down: 0, up: 0 };
  for (let view = element.parentElement; view; view = view.parentElement) {
    if (!canScroll(view)) continue;
    scrollDistance.down += view.scrollTop;
    scrollDistance.up += view.scrollHeight - view.clientHeight - view.scrollTop;
  }
  return scrollDistance;
}

function isOnScreen(element: Element): boolean {
  const { bottom, height, left, right, top } = element.getBoundingClientRect();
  const isInWindow = height > 0 && right > 0 && left < innerWidth && bottom > 0 && top < innerHeight;
  const isRendered =
    !isImage(element) && element.checkVisibility({ opacityProperty: true, visibilityProperty: true });
  return isInWindow && isRendered && !element.closest('[inert]');
}

/** Returns a line for each text and button that stays behind the system bars at every scroll position. */
export function findCovered(): string[] {
  return [...document.querySelectorAll(CONTENT)].filter(isOnScreen).flatMap((element) => {
    const { bottom, top } = element.getBoundingClientRect();
    const { down, up } = getScrollDistances(element);
    if (top + down >= BARS.top && bottom - up <= innerHeight - BARS.bottom) return [];
    const text = (element.textContent || element.tagName).slice(0, 30);
    return `"${text}" lies behind the system's bars, at ${Math.round(top + down)} to ${Math.round(bottom - up)}`;
  });
}
