import type { Ref } from 'react';
import type { FlatList, FlatListProps } from 'react-native';

/** The position at which the finger leaves the list, in layout points. */
export type DragEnd = {
  x: number;
  /** The finger's speed in points per millisecond, negative to the left. */
  velocity?: number;
};

/** A virtualized horizontal list. With `snapToInterval` it only stops at multiples of that. */
export type HorizontalListProps<T> = Omit<
  FlatListProps<T>,
  'horizontal' | 'onScrollBeginDrag' | 'onScrollEndDrag'
> & {
  ref?: Ref<FlatList<T>>;
  onDragStart?: (x: number) => void;
  onDragEnd?: (end: DragEnd) => void;
};
