import { BatchedRows } from '@framework/app-builder/components/lists/BatchedRows';
import { type Cell, fillRows } from '@framework/app-builder/components/lists/rows';
import { extractListStyles } from '@framework/ui-kit/style/extractStyles';
import { NestedList } from '@platform/controls/nestedList';
import type { JSX, ReactNode } from 'react';
import {
  type FlatListProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { GridRow, type RenderItem } from './GridRow';
import { getGridItemWidth } from './gridItem';

type Row<T> = Cell<T | JSX.Element>[];

type Props<T> = Omit<ViewProps, 'children' | 'style'> & {
  /** The items, optionally mixed with elements of components created by `makeGridItem`. */
  data?: readonly (T | JSX.Element)[];
  renderItem: RenderItem<T>;
  columns?: number;
  /** The number of columns that an item spans, by its index in `data`. Defaults to 1. */
  columnWidthTable?: Readonly<Record<number, number>>;
  /** Stretches an incomplete row to the grid's full width. */
  autoFit?: boolean;
  ListHeaderComponent?: ReactNode;
  ListFooterComponent?: ReactNode;
  renderHeader?: () => ReactNode;
  renderFooter?: () => ReactNode;
  style?: StyleProp<ViewStyle>;
  gridContainerStyle?: StyleProp<ViewStyle>;
  dataSet?: Record<string, string>;
  /** With `scrollEnabled` false, the grid is as high as its rows and can be placed inside a scroll view. */
  listViewProps?: Partial<FlatListProps<Row<T>>>;
  /** Accepted because page layouts contain it, but not used. */
  insertEveryValues?: unknown;
};

/** Arranges items in columns. */
export function Grid<T>({
  autoFit = false,
  columns = 2,
  columnWidthTable,
  data = [],
  gridContainerStyle,
  insertEveryValues: _,
  ListFooterComponent,
  ListHeaderComponent,
  listViewProps = {},
  renderFooter,
  renderHeader,
  renderItem,
  style,
  ...view
}: Props<T>) {
  const { columnGap, gap, rowGap, ...viewStyle } = StyleSheet.flatten([style, gridContainerStyle]);
  const rowLayout = {
    autoFit,
    columnGap: Number(columnGap ?? gap ?? 0),
    columns,
    rowGap: Number(rowGap ?? gap ?? 0),
  };
  const rows = fillRows(data, columns, (item, index) => columnWidthTable?.[index] ?? getGridItemWidth(item));
  const renderRow = (cells: Row<T>) => (
    <GridRow cells={cells} key={cells[0]?.index} renderItem={renderItem} {...rowLayout} />
  );
  const header = ListHeaderComponent ?? renderHeader?.();
  const footer = ListFooterComponent ?? renderFooter?.();

  if (listViewProps.scrollEnabled === false) {
    return (
      <View {...view} style={[styles.grid, viewStyle]}>
        {header}
        <BatchedRows renderRow={renderRow} initialCount={listViewProps.initialNumToRender} rows={rows} />
        {footer}
      </View>
    );
  }
  const [listStyle, contentStyle] = extractListStyles(viewStyle);
  return (
    <NestedList
      {...view}
      contentContainerStyle={contentStyle}
      data={rows}
      // The list would treat anything but an element as a component.
      ListFooterComponent={<View>{footer}</View>}
      ListHeaderComponent={<View>{header}</View>}
      renderItem={({ item: cells }) => renderRow(cells)}
      style={[styles.grid, listStyle]}
      {...listViewProps}
    />
  );
}

const styles = StyleSheet.create({
  /** Column widths are percentages, so the grid must be stretched on pages that center their content. */
  grid: { alignSelf: 'stretch' },
});
