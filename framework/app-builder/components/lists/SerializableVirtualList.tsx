import { makeRenderItem } from '@framework/app-builder/repeaters/makeRenderItem';
import { useIterableContext } from '@framework/app-builder/zones/shared/ZoneContent';
import { extractListStyles } from '@framework/ui-kit/style/extractStyles';
import { HorizontalList } from '@platform/controls/horizontalList';
import { NestedList } from '@platform/controls/nestedList';
import { useScrollAnchorRef } from '../AnchorView';
import { getViewProps, type ListProps } from './ListProps';
import { PageList } from './PageList';
import { getRowKeys } from './rowKeys';

type Props = ListProps & {
  /** With columns, the list scrolls vertically, otherwise horizontally. */
  numColumns?: number;
};

/** A list that renders only items in or near the viewport. */
export function SerializableVirtualList({ numColumns, ...props }: Props) {
  const items = useIterableContext(props.data);
  const keys = getRowKeys(items);
  const [style, contentContainerStyle] = extractListStyles(props.style);
  const list = {
    ...getViewProps(props),
    contentContainerStyle,
    data: items,
    keyExtractor: (_: unknown, index: number) => keys[index] ?? '',
    ref: useScrollAnchorRef(props.nativeID),
    renderItem: makeRenderItem(props.children),
    style,
  };
  if (!numColumns) return <HorizontalList showsHorizontalScrollIndicator={false} {...list} />;
  const columns = typeof numColumns === 'number' && numColumns > 0 ? numColumns : 1;
  // Without a fixed height, the list would grow to the height of its rows, treat all of them as visible, and be slower
  // than a `PageList`.
  if (style.height === undefined && style.maxHeight === undefined) {
    return <PageList {...props} columns={columns} key={columns} />;
  }
  // React Native's list can't change its number of columns, so the key remounts it.
  return <NestedList key={columns} numColumns={columns} {...list} />;
}
