import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

type Props<T> = {
  items: readonly T[];
  renderCell: (item: T) => ReactNode;
  columns: number;
  columnGap: number;
  rowGap?: number;
  /** The width of a row, if there is enough space. */
  width: number;
};

/** Returns the width of a cell in whole points. The last cell of a row takes the remainder. */
export function getCellWidth(rowWidth: number, columns: number, gap: number, column: number): number {
  const totalWidth = Math.round(rowWidth - gap * (columns - 1));
  const width = Math.round(totalWidth / columns);
  return column === columns - 1 ? totalWidth - width * (columns - 1) : width;
}

/** A grid with the same number of cells in every row. If space is short, cells shrink instead of wrapping. */
export function Columns<T>({ columnGap, columns, items, renderCell, rowGap, width }: Props<T>) {
  const rows = Array.from({ length: Math.ceil(items.length / columns) }, (_, row) => row * columns);
  const columnIndexes = Array.from({ length: columns }, (_, column) => column);
  return (
    <View style={{ rowGap }}>
      {rows.map((firstIndex) => (
        <View key={firstIndex} style={[styles.row, { columnGap }]}>
          {columnIndexes.map((column) => {
            const item = items[firstIndex + column];
            return (
              // Empty cells are rendered as well, to keep the others as wide as in the rows above.
              <View
                key={column}
                style={[styles.cell, { width: getCellWidth(width, columns, columnGap, column) }]}
              >
                {item !== undefined && renderCell(item)}
              </View>
            );
          })}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ cell: { flexShrink: 1 }, row: { flexDirection: 'row' } });
