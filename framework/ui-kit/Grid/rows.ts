export type Cell<T> = {
  item: T;
  index: number;
  /** In columns. */
  width: number;
};

/** Fills rows in the order of the items: one that is too wide for what is left of a row begins the next. */
export function fillRows<T>(
  items: readonly T[],
  columns: number,
  getWidth: (item: T, index: number) => number | undefined,
): Cell<T>[][] {
  const rows: Cell<T>[][] = [];
  let room = 0;
  for (const [index, item] of items.entries()) {
    const width = Math.min(getWidth(item, index) || 1, columns);
    if (width > room) {
      rows.push([]);
      room = columns;
    }
    rows.at(-1)?.push({ item, index, width });
    room -= width;
  }
  return rows;
}
