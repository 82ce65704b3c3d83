import { getChildrenWithSlot } from '@framework/app-builder/dql/binding/slots';
import { makeRenderItem } from '@framework/app-builder/repeaters/makeRenderItem';
import { useIterableContext } from '@framework/app-builder/zones/shared/ZoneContent';
import { isObject } from '@framework/guards/isObject';
import { extractListStyles } from '@framework/ui-kit/style/extractStyles';
import { NestedList } from '@platform/controls/nestedList';
import { StyleSheet, View } from 'react-native';
import { BatchedRows } from './BatchedRows';
import { type FeaturedItemProps, getItemWidths } from './itemWidths';
import type { ListProps } from './ListProps';
import { type Cell, fillRows } from './rows';

type Props = ListProps &
  FeaturedItemProps & {
    /** Stretches an incomplete row to the grid's full width. */
    autoFit?: boolean;
    /** Defaults to 2. */
    columns?: number;
    initialNumToRender?: number;
    /** Whether the grid scrolls by itself instead of with the page. */
    scrollEnabled?: boolean;
    windowSize?: number;
  };

/** Contains the item's id, so that the state inside an item is not reused for the next item at its position. */
const getKey = ({ index, item }: Cell<unknown>) =>
  isObject(item) && 'id' in item ? `${index} ${item.id}` : index;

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
  scrollEnabled,
  style = {},
  windowSize,
  ...view
}: Props) {
  const items = useIterableContext(data);
  const columns = columnCount > 0 ? columnCount : 2;
  const widths = getItemWidths(items, { columnWidthTable, featuredItemsKey, featureItemsWidth });
  const rows = fillRows(items, columns, (_, index) => widths?.[index]);
  const renderItem = makeRenderItem(getChildrenWithSlot(children));
  const { columnGap, gap = 0, rowGap, ...gridStyle } = style;
  // With half of the gap on each side of every cell, cells of different widths stay aligned.
  const halfGap = Number(columnGap ?? gap) / 2;

  const renderRow = (cells: readonly Cell<unknown>[]) => {
    const marginTop = cells[0]?.index === 0 ? 0 : Number(rowGap ?? gap);
    return (
      <View key={cells[0]?.index} style={[styles.row, { marginHorizontal: -halfGap, marginTop }]}>
        {cells.map((cell) => (
          <View
            key={getKey(cell)}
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
  if (!scrollEnabled) {
    return (
      <View {...view} style={[styles.grid, gridStyle]}>
        {header}
        <BatchedRows initialCount={initialNumToRender || undefined} renderRow={renderRow} rows={rows} />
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
      initialNumToRender={initialNumToRender || undefined}
      // The list would treat anything but an element as a component.
      ListFooterComponent={<View>{footer}</View>}
      ListHeaderComponent={<View>{header}</View>}
      renderItem={({ item: cells }) => renderRow(cells)}
      style={[styles.grid, listStyle]}
      windowSize={windowSize || undefined}
    />
  );
}

const styles = StyleSheet.create({
  /** Column widths are percentages, so the grid must be stretched on pages that center their content. */
  grid: { alignSelf: 'stretch' },
  row: { alignSelf: 'stretch', flexDirection: 'row' },
});
