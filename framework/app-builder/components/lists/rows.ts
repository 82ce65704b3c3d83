export type Cell<T> = {
  item: T;
  index: number;
  /** The number of columns that the item spans. */
  width: number;
};

/** Fills the rows of a grid in order. An item that is too wide for the rest of a row starts the next one. */
export function fillRows<T>(
  items: readonly T[],
  columns: number,
  getWidth: (item: T, index: number) => number | undefined,
): Cell<T>[][] {
  const rows: Cell<T>[][] = [];
  let freeColumns = 0;
  for (const [index, item] of items.entries()) {
    const width = Math.min(getWidth(item, index) || 1, columns);
    if (width > freeColumns) {
      rows.push([]);
      freeColumns = columns;
    }
    rows.at(-1)?.push({ item, index, width });
    freeColumns -= width;
  }
  return rows;
}
