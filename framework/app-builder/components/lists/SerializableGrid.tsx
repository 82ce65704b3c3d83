import { getChildrenWithSlot } from '@framework/app-builder/dql/binding/slots';
import { makeRenderItem } from '@framework/app-builder/repeaters/makeRenderItem';
import { useIterableContext } from '@framework/app-builder/zones/shared/ZoneContent';
import { extractListStyles } from '@framework/ui-kit/style/extractStyles';
import { NestedList } from '@platform/controls/nestedList';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { BatchedRows } from './BatchedRows';
import { type FeaturedItemProps, getItemWidths } from './itemWidths';
import type { ListProps } from './ListProps';
import { getRowKeys } from './rowKeys';
import { type Cell, fillRows } from './rows';

type ScrollingProps = {
  initialNumToRender?: number;
  /** Whether the grid scrolls by itself instead of with the page. */
  scrollEnabled?: boolean;
  windowSize?: number;
};

type Props = ListProps &
  FeaturedItemProps &
  ScrollingProps & {
    /** Stretches an incomplete row to the grid's full width. */
    autoFit?: boolean;
    /** Defaults to 2. */
    columns?: number;
    /** Replaces `style`. */
    gridContainerStyle?: ViewStyle;
    /** Replaces the props of the same names. */
    listViewProps?: ScrollingProps;
  };

/** Shows items in columns, between the children in the slots "header" and "footer". */
export function SerializableGrid({
  autoFit,
  children,
  columns: columnCount = 0,
  columnWidthTable,
  data,
  featuredItemsKey,
  featureItemsWidth,
  initialNumToRender,
  scrollEnabled = false,
  style = {},
  gridContainerStyle = style,
  windowSize,
  listViewProps = { initialNumToRender, scrollEnabled, windowSize },
  ...view
}: Props) {
  const items = useIterableContext(data);
  const keys = getRowKeys(items);
  const columns = columnCount > 0 ? columnCount : 2;
  const widths = getItemWidths(items, { columnWidthTable, featuredItemsKey, featureItemsWidth });
  const rows = fillRows(items, columns, (_, index) => widths?.[index]);
  const renderItem = makeRenderItem(getChildrenWithSlot(children));
  const { columnGap, gap = 0, rowGap, ...gridStyle } = gridContainerStyle;
  // With half of the gap on each side of every cell, cells of different widths stay aligned.
  const halfGap = Number(columnGap ?? gap) / 2;

  const renderRow = (cells: readonly Cell<unknown>[]) => {
    const marginTop = cells[0]?.index === 0 ? 0 : Number(rowGap ?? gap);
    return (
      <View key={cells[0]?.index} style={[styles.row, { marginHorizontal: -halfGap, marginTop }]}>
        {cells.map((cell) => (
          <View
            key={keys[cell.index]}
            style={{
              flexGrow: autoFit ? cell.width : 0,
              paddingHorizontal: halfGap,
              width: `${(100 * cell.width) / columns}%`,
            }}
          >
            {renderItem(cell)}
          </View>
        ))}
      </View>
    );
  };
  const header = getChildrenWithSlot(children, 'header');
  const footer = getChildrenWithSlot(children, 'footer');
  if (listViewProps.scrollEnabled === false) {
    return (
      <View {...view} style={[styles.grid, gridStyle]}>
        {header}
        <BatchedRows
          initialCount={listViewProps.initialNumToRender || undefined}
          renderRow={renderRow}
          rows={rows}
        />
        {footer}
      </View>
    );
  }
  const [listStyle, contentContainerStyle] = extractListStyles(gridStyle);
  return (
    <NestedList
      {...view}
      contentContainerStyle={contentContainerStyle}
      data={rows}
      initialNumToRender={listViewProps.initialNumToRender || undefined}
      // The list would treat anything but an element as a component.
      ListFooterComponent={<View>{footer}</View>}
      ListHeaderComponent={<View>{header}</View>}
      renderItem={({ item: cells }) => renderRow(cells)}
      style={[styles.grid, listStyle]}
      windowSize={listViewProps.windowSize || undefined}
    />
  );
}

const styles = StyleSheet.create({
  /** Column widths are percentages, so the grid must be stretched on pages that center their content. */
  grid: { alignSelf: 'stretch' },
  row: { alignSelf: 'stretch', flexDirection: 'row' },
});
