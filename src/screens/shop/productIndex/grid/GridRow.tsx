import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { BASE_PIP_ITEM_MARGIN } from '@/core/constants';

type Props<T> = { columns: number; items: readonly T[]; renderItem: (item: T) => ReactElement | null };

/** A row of cells of equal width. The last ones may stay empty. */
export function GridRow<T>({ columns, items, renderItem }: Props<T>) {
  return (
    <View style={styles.row}>
      {Array.from({ length: columns }, (_cell, index) => {
        const item = items[index];
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: a recycled row keeps its cells.
          <View key={index} style={styles.cell}>
            {item && renderItem(item)}
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginBottom: 16, marginHorizontal: BASE_PIP_ITEM_MARGIN },
  cell: { alignItems: 'center', flex: 1 },
});
