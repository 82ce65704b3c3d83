/** Splits items into rows. The last one may be shorter. */
export const splitIntoRows = <T>(items: readonly T[], columns: number): T[][] =>
  Array.from({ length: Math.ceil(items.length / columns) }, (_row, index) =>
    items.slice(index * columns, (index + 1) * columns),
  );
