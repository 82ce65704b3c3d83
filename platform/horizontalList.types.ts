import type { Ref } from 'react';
import type { FlatList, FlatListProps } from 'react-native';

/** Where the finger leaves the list, in points. */
export type DragEnd = {
  x: number;
  /** Of the finger, in points a millisecond: negative to the left. */
  velocity?: number;
};

/** A virtualised list that scrolls sideways. With `snapToInterval`, it comes to rest at a multiple of that only. */
export type HorizontalListProps<T> = Omit<
  FlatListProps<T>,
  'horizontal' | 'onScrollBeginDrag' | 'onScrollEndDrag'
> & {
  ref?: Ref<FlatList<T>>;
  onDragStart?: (x: number) => void;
  onDragEnd?: (end: DragEnd) => void;
};
