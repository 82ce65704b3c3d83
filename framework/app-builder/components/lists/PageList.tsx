import { makeRenderItem } from '@framework/app-builder/repeaters/makeRenderItem';
import { useIterableContext } from '@framework/app-builder/zones/shared/ZoneContent';
import { extractContainerStyles } from '@framework/ui-kit/style/extractStyles';
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnchorView } from '../AnchorView';
import { BatchedRows } from './BatchedRows';
import { getViewProps, type ListProps } from './ListProps';
import { getRowKeys } from './rowKeys';
import { type Cell, fillRows } from './rows';

/** A list inside a scrolling page. It always renders all of its items. */
export function PageList({ columns = 1, ...props }: ListProps & { columns?: number }) {
  const items = useIterableContext(props.data);
  const keys = getRowKeys(items);
  const renderItem = makeRenderItem(props.children);
  const rows = fillRows(items, columns, () => 1);
  // If the page's style lays out the items, they must be direct children of the list.
  const hasItemLayout = columns === 1 && Object.keys(extractContainerStyles(props.style)[0]).length > 0;

  const renderRow = (cells: readonly Cell<unknown>[]) => {
    const rendered = cells.map(({ index, item }) => (
      <Fragment key={keys[index]}>{renderItem({ item })}</Fragment>
    ));
    const key = keys[cells[0]?.index ?? 0];
    if (hasItemLayout) return <Fragment key={key}>{rendered}</Fragment>;
    return (
      <View key={key} style={columns > 1 && styles.row}>
        {rendered}
      </View>
    );
  };
  return (
    <AnchorView {...getViewProps(props)} style={props.style}>
      <BatchedRows renderRow={renderRow} rows={rows} />
    </AnchorView>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
