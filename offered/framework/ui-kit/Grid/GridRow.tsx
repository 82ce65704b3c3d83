import type { Cell } from '@framework/app-builder/components/lists/rows';
import type { JSX, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isGridItem } from './gridItem';

type RowLayout = {
  columns: number;
  /** Stretches an incomplete row to the grid's full width. */
  autoFit: boolean;
  rowGap: number;
  columnGap: number;
};

export type RenderItem<T> = (entry: { item: T; index: number }) => ReactNode;

type Props<T> = RowLayout & { cells: readonly Cell<T | JSX.Element>[]; renderItem: RenderItem<T> };

/** Contains the item's id, so that the state inside an item is not reused for the next item at its position. */
const getKey = ({ index, item }: Cell<unknown>) =>
  typeof item === 'object' && item !== null && 'id' in item ? `${index} ${item.id}` : index;

export function GridRow<T>({ autoFit, cells, columnGap, columns, renderItem, rowGap }: Props<T>) {
  // With half of the gap on each side of every cell, cells of different widths stay aligned.
  const halfGap = columnGap / 2;
  const isFirst = cells[0]?.index === 0;
  return (
    <View style={[styles.row, { marginHorizontal: -halfGap, marginTop: isFirst ? 0 : rowGap }]}>
      {cells.map((cell) => {
        const { index, item, width } = cell;
        return (
          <View
            key={getKey(cell)}
            style={{
              flexGrow: autoFit ? width : 0,
              paddingHorizontal: halfGap,
              width: `${(100 * width) / columns}%`,
            }}
          >
            {isGridItem(item) ? item : renderItem({ index, item })}
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ row: { alignSelf: 'stretch', flexDirection: 'row' } });
