import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

type Props<T> = {
  items: readonly T[];
  renderCell: (item: T) => ReactNode;
  columns: number;
  columnGap: number;
  rowGap?: number;
  /** Of a row, where there is room for it. */
  width: number;
};

/** How wide a cell is, in whole points: the last of a row takes what rounding leaves. */
export function getCellWidth(rowWidth: number, columns: number, gap: number, column: number): number {
  const widthOfAll = Math.round(rowWidth - gap * (columns - 1));
  const width = Math.round(widthOfAll / columns);
  return column === columns - 1 ? widthOfAll - width * (columns - 1) : width;
}

/** Rows of as many cells each. With less room than they should have, all become narrower, and none leaves its row. */
export function Columns<T>({ columnGap, columns, items, renderCell, rowGap, width }: Props<T>) {
  const rows = Array.from({ length: Math.ceil(items.length / columns) }, (_, row) => row * columns);
  const places = Array.from({ length: columns }, (_, column) => column);
  return (
    <View style={{ rowGap }}>
      {rows.map((first) => (
        <View key={first} style={[styles.row, { columnGap }]}>
          {places.map((column) => {
            const item = items[first + column];
            return (
              // Also without an item: it keeps the others as wide as above.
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
