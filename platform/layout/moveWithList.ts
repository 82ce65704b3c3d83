/**
 * Moves a view up with a list, from `distance` points below its place until it is there. The browser moves both at once;
 * a script that follows the list's scroll events comes late while the page is busy.
 */
export function moveWithList(view: unknown, list: unknown, distance: number): (() => void) | undefined {
  const Timeline: unknown = Reflect.get(globalThis, 'ScrollTimeline');
  // Older browsers have the scroll events alone, and tests of components have no page.
  if (typeof Timeline !== 'function' || !(view instanceof HTMLElement && list instanceof HTMLElement)) return;
  const options = {
    fill: 'both',
    rangeEnd: `${distance}px`,
    rangeStart: '0px',
    timeline: Reflect.construct(Timeline, [{ source: list }]),
  } as const;
  const animation = view.animate({ transform: [`translateY(${distance}px)`, 'none'] }, options);
  return () => animation.cancel();
}
