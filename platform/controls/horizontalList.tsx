import { StyleSheet } from 'react-native';
import type { HorizontalListProps } from './horizontalList.types';
import { NestedList } from './nestedList';

/** Browsers scroll the list and snap to its items by themselves. */
export function HorizontalList<T>({
  contentContainerStyle,
  onDragEnd: _onDragEnd,
  onDragStart: _onDragStart,
  snapToInterval,
  style,
  ...props
}: HorizontalListProps<T>) {
  const { paddingHorizontal, paddingLeft = paddingHorizontal } =
    StyleSheet.flatten(contentContainerStyle) ?? {};
  // Keeps the first item's distance from the edge, and lets two fingers zoom the list's content.
  const scrollStyle: object = { scrollPaddingLeft: paddingLeft, touchAction: 'pan-x pan-y' };
  return (
    <NestedList
      {...props}
      contentContainerStyle={contentContainerStyle}
      horizontal
      pagingEnabled={Boolean(snapToInterval)}
      style={[style, scrollStyle]}
    />
  );
}
