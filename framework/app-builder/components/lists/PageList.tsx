import { makeRenderItem } from '@framework/app-builder/repeaters/makeRenderItem';
import { useIterableContext } from '@framework/app-builder/zones/shared/iterableContext';
import { type Cell, fillRows } from '@framework/ui-kit/Grid/rows';
import { StillRows } from '@framework/ui-kit/Grid/StillRows';
import { extractContainerStyles } from '@framework/ui-kit/style/extractStyles';
import { laidOutLate } from '@platform/laidOutLate';
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnchorRef } from '../anchors';
import { getViewProps, type ListProps } from './ListProps';
import { getRowKeys } from './rowKeys';

/** So many rows are no work for anybody. */
const FEW = 30;

/** Items in a page that scrolls: all of them are there, whether they are seen or not. */
export function PageList({ columns = 1, ...props }: ListProps & { columns?: number }) {
  const items = useIterableContext(props.data);
  const keys = getRowKeys(items);
  const renderItem = makeRenderItem(props.children);
  const rows = fillRows(items, columns, () => 1);
  // Where the page itself says how items lie in the list, nothing may come between them.
  const isPlaced = columns === 1 && Object.keys(extractContainerStyles(props.style)[0]).length > 0;

  const drawRow = (cells: readonly Cell<unknown>[]) => {
    const drawn = cells.map(({ index, item }) => (
      <Fragment key={keys[index]}>{renderItem({ item })}</Fragment>
    ));
    const key = keys[cells[0]?.index ?? 0];
    if (isPlaced) return <Fragment key={key}>{drawn}</Fragment>;
    return (
      <View key={key} style={[columns > 1 && styles.row, rows.length > FEW && LATE]}>
        {drawn}
      </View>
    );
  };
  return (
    <View {...getViewProps(props)} ref={useAnchorRef(props.nativeID)} style={props.style}>
      <StillRows drawRow={drawRow} rows={rows} />
    </View>
  );
}

const LATE = laidOutLate(120);

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
