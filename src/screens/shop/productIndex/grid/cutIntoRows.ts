/** The items in groups as large as a row; the last may be smaller. */
export const cutIntoRows = <T>(items: readonly T[], columns: number): T[][] =>
  Array.from({ length: Math.ceil(items.length / columns) }, (_row, index) =>
    items.slice(index * columns, (index + 1) * columns),
  );
