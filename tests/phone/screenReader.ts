/** For each view's id, the id of the view after which a screen reader visits it. */
export const readAfter = new Map<number, number>();

/** The ids of the views that have been scrolled into view. */
export const scrolledIntoView: number[] = [];

/** The names of the announced screens. */
export const screenNames: string[] = [];

/** A fake of the native module with this name. */
export const ReadingOrder = {
  async scrollIntoView(view: number) {
    scrolledIntoView.push(view);
  },
  async nameScreen(name: string) {
    screenNames.push(name);
  },
  async readAfter(view: number, other: number) {
    readAfter.set(view, other);
  },
};

/** The ids of the views whose content the keyboard skips. */
export const skippedByKeyboard = new Set<number>();

/** A fake of the native module with this name. */
export const KeyboardReach = {
  async setReachable(view: number, isReachable: boolean) {
    if (isReachable) skippedByKeyboard.delete(view);
    else skippedByKeyboard.add(view);
  },
};

export type Box = Readonly<Record<'bottom' | 'left' | 'right' | 'top', number>>;

/** Sorts siblings like Android for a screen reader: in rows from the top, and each row from the left. */
export const compareBoxes = (a: Box, b: Box): number => {
  if (a.bottom <= b.top) return -1;
  if (a.top >= b.bottom) return 1;
  return a.left - b.left || a.top - b.top || b.bottom - a.bottom || b.right - a.right;
};

/** An announced text, and its ancestors that can still scroll. */
export type Announcement = Readonly<{ scrollableAncestors: readonly unknown[]; text: string }>;

/**
 * Returns the texts that a screen reader reaches by swipes. At the edge of a view that can still scroll, a swipe
 * scrolls the view, so a text outside of it, but between two of its texts, is never reached.
 */
export const listReachable = (texts: readonly Announcement[]): string[] =>
  texts.flatMap(({ scrollableAncestors, text }, index) => {
    const isAround = (view: unknown) =>
      texts.slice(index).some((later) => later.scrollableAncestors.includes(view));
    const before = new Set(texts.slice(0, index).flatMap((earlier) => earlier.scrollableAncestors));
    return [...before].some((view) => !scrollableAncestors.includes(view) && isAround(view)) ? [] : [text];
  });
