import { makeRenderItem } from '@framework/app-builder/repeaters/makeRenderItem';
import { useIterableContext } from '@framework/app-builder/zones/shared/iterableContext';
import { extractHostStyles } from '@framework/ui-kit/style/extractStyles';
import { HorizontalList } from '@platform/controls/horizontalList';
import { FlatList } from 'react-native';
import { useScrollAnchorRef } from '../primitives/useScrollAnchorRef';
import { getViewProps, type ListProps } from './ListProps';
import { PageList } from './PageList';
import { getRowKeys } from './rowKeys';

type Props = ListProps & {
  /** With columns the list scrolls up and down, without any it scrolls sideways. */
  numColumns?: number;
};

/** A list that draws only the items that are nearly in sight. */
export function SerializableVirtualList({ numColumns, ...props }: Props) {
  const items = useIterableContext(props.data);
  const keys = getRowKeys(items);
  const [host, inside] = extractHostStyles(props.style);
  const list = {
    ...getViewProps(props),
    contentContainerStyle: inside,
    data: items,
    keyExtractor: (_: unknown, index: number) => keys[index] ?? '',
    ref: useScrollAnchorRef(props.nativeID),
    renderItem: makeRenderItem(props.children),
    style: host,
  };
  if (!numColumns) return <HorizontalList showsHorizontalScrollIndicator={false} {...list} />;
  const columns = typeof numColumns === 'number' && numColumns > 0 ? numColumns : 1;
  // A list without a height of its own is as high as its rows. It would take all of them for visible, and be slower
  // than a `PageList`.
  if (host.height === undefined && host.maxHeight === undefined) {
    return <PageList {...props} columns={columns} key={columns} />;
  }
  // The toolkit's list can't change the number of its columns, so another number makes another list.
  return (
    <FlatList
      key={columns}
      keyboardShouldPersistTaps="handled"
      nestedScrollEnabled
      numColumns={columns}
      {...list}
    />
  );
}
