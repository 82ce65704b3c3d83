/** The view after which a screen reader comes to another one, by their ids. */
export const readAfter = new Map<number, number>();

export const ReadingOrder = {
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
