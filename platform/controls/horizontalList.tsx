import { StyleSheet } from 'react-native';
import type { HorizontalListProps } from './horizontalList.types';
import { ListInList } from './listInList';

/** A browser moves the list by itself, and has it stop at its items. */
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
  // The first item keeps its distance from the edge, and two fingers enlarge what is in the list.
  const moving: object = { scrollPaddingLeft: paddingLeft, touchAction: 'pan-x pan-y' };
  return (
    <ListInList
      {...props}
      contentContainerStyle={contentContainerStyle}
      horizontal
      pagingEnabled={Boolean(snapToInterval)}
      style={[style, moving]}
    />
  );
}
