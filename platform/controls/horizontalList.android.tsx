import type { HorizontalListProps } from './horizontalList.types';
import { NestedList } from './nestedList';

export const HorizontalList = <T,>({ onDragEnd, onDragStart, ...props }: HorizontalListProps<T>) => (
  <NestedList
    {...props}
    horizontal
    onScrollBeginDrag={({ nativeEvent }) => onDragStart?.(nativeEvent.contentOffset.x)}
    onScrollEndDrag={({ nativeEvent }) =>
      onDragEnd?.({ x: nativeEvent.contentOffset.x, velocity: nativeEvent.velocity?.x })
    }
  />
);
