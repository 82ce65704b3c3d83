import type { Ref } from 'react';
import type { FlatList, FlatListProps } from 'react-native';

type DragEnd = {
  /** The list's scroll position when the finger lifts, in layout points. */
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
  /** Receives the list's scroll position. */
  onDragStart?: (x: number) => void;
  onDragEnd?: (end: DragEnd) => void;
};
