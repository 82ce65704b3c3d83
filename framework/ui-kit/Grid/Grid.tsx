import { extractHostStyles } from '@framework/ui-kit/style/extractStyles';
import type { JSX, ReactNode } from 'react';
import {
  FlatList,
  type FlatListProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { GridRow, type RenderItem } from './GridRow';
import { getGridItemWidth } from './gridItem';
import { type Cell, fillRows } from './rows';
import { StillRows } from './StillRows';

type Row<T> = Cell<T | JSX.Element>[];

type Props<T> = Omit<ViewProps, 'children' | 'style'> & {
  /** Items, and between them elements of components made by `makeGridItem`. */
  data?: readonly (T | JSX.Element)[];
  renderItem: RenderItem<T>;
  columns?: number;
  /** How many columns an item takes, by its place among the data: one by default. */
  columnWidthTable?: Readonly<Record<number, number>>;
  /** Stretches a row that is not full to the whole width. */
  autoFit?: boolean;
  ListHeaderComponent?: ReactNode;
  ListFooterComponent?: ReactNode;
  renderHeader?: () => ReactNode;
  renderFooter?: () => ReactNode;
  style?: StyleProp<ViewStyle>;
  gridContainerStyle?: StyleProp<ViewStyle>;
  dataSet?: Record<string, string>;
  /** With `scrollEnabled` false, the grid is as high as its rows, and lies in a page that scrolls. */
  listViewProps?: Partial<FlatListProps<Row<T>>>;
  /** Taken for the sake of layouts that have it, and not used. */
  insertEveryValues?: unknown;
};

/** Items in columns, of any number. */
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
  const { columnGap, gap, rowGap, ...box } = StyleSheet.flatten([style, gridContainerStyle]);
  const look = {
    autoFit,
    columnGap: Number(columnGap ?? gap ?? 0),
    columns,
    rowGap: Number(rowGap ?? gap ?? 0),
  };
  const rows = fillRows(data, columns, (item, index) => columnWidthTable?.[index] ?? getGridItemWidth(item));
  const drawRow = (cells: Row<T>) => (
    <GridRow cells={cells} key={cells[0]?.index} renderItem={renderItem} {...look} />
  );
  const header = ListHeaderComponent ?? renderHeader?.();
  const footer = ListFooterComponent ?? renderFooter?.();

  if (listViewProps.scrollEnabled === false) {
    return (
      <View {...view} style={[styles.grid, box]}>
        {header}
        <StillRows drawRow={drawRow} first={listViewProps.initialNumToRender} rows={rows} />
        {footer}
      </View>
    );
  }
  const [host, content] = extractHostStyles(box);
  return (
    <FlatList
      {...view}
      contentContainerStyle={[content, styles.content]}
      data={rows}
      keyboardShouldPersistTaps="handled"
      // The list would take anything but an element for a component.
      ListFooterComponent={<View>{footer}</View>}
      ListHeaderComponent={<View>{header}</View>}
      renderItem={({ item: cells }) => drawRow(cells)}
      style={[styles.grid, host]}
      {...listViewProps}
    />
  );
}

const styles = StyleSheet.create({
  /** As high as its rows, but at least as the list, whose ground it carries. */
  content: { flexGrow: 1, height: 'auto' },
  /** Its columns are shares of its width, also on a page that centres what is on it. */
  grid: { alignSelf: 'stretch' },
});
