import type { HorizontalListProps } from './horizontalList.types';
import { ListInList } from './listInList';

export const HorizontalList = <T,>({ onDragEnd, onDragStart, ...props }: HorizontalListProps<T>) => (
  <ListInList
    {...props}
    horizontal
    onScrollBeginDrag={({ nativeEvent }) => onDragStart?.(nativeEvent.contentOffset.x)}
    onScrollEndDrag={({ nativeEvent }) =>
      onDragEnd?.({ x: nativeEvent.contentOffset.x, velocity: nativeEvent.velocity?.x })
    }
  />
);
