/** The view after which a screen reader comes to another one, by their ids. */
export const readAfter = new Map<number, number>();

/** The views that have been brought into view, by their ids. */
export const scrolledIntoView: number[] = [];

/** The names of the screens that have been told. */
export const screenNames: string[] = [];

export const ReadingOrder = {
  async bringIntoSight(view: number) {
    scrolledIntoView.push(view);
  },
  async nameScreen(name: string) {
    screenNames.push(name);
  },
  async readAfter(view: number, other: number) {
    readAfter.set(view, other);
  },
};

/** The views, by their ids, in which a keyboard comes to nothing. */
export const outOfReach = new Set<number>();

export const KeyboardReach = {
  async setReachable(view: number, isReachable: boolean) {
    if (isReachable) outOfReach.delete(view);
    else outOfReach.add(view);
  },
};

export type Box = Readonly<Record<'bottom' | 'left' | 'right' | 'top', number>>;

/** Sorts siblings as Android does for a screen reader: in rows from above, and each row from the left. */
export const compareBoxes = (a: Box, b: Box): number => {
  if (a.bottom <= b.top) return -1;
  if (a.top >= b.bottom) return 1;
  return a.left - b.left || a.top - b.top || b.bottom - a.bottom || b.right - a.right;
};

/** Something that a screen reader tells, and the views around it that can still scroll. */
export type Stop = Readonly<{ scrolled: readonly unknown[]; text: string }>;

/**
 * The stops that a swipe to the next one reaches. From the first or last thing in a view that can still scroll, a screen
 * reader scrolls on, so it never comes to a stop outside that has others of that view on both sides.
 */
export const listReached = (order: readonly Stop[]): string[] =>
  order.flatMap(({ scrolled, text }, at) => {
    const isAround = (view: unknown) => order.slice(at).some((later) => later.scrolled.includes(view));
    const before = new Set(order.slice(0, at).flatMap((earlier) => earlier.scrolled));
    return [...before].some((view) => !scrolled.includes(view) && isAround(view)) ? [] : [text];
  });
