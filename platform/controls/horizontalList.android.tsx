import { FlatList } from 'react-native';
import type { HorizontalListProps } from './horizontalList.types';

export function HorizontalList<T>({ onDragEnd, onDragStart, ...props }: HorizontalListProps<T>) {
  return (
    <FlatList
      keyboardShouldPersistTaps="handled"
      {...props}
      horizontal
      onScrollBeginDrag={({ nativeEvent }) => onDragStart?.(nativeEvent.contentOffset.x)}
      onScrollEndDrag={({ nativeEvent }) =>
        onDragEnd?.({ x: nativeEvent.contentOffset.x, velocity: nativeEvent.velocity?.x })
      }
    />
  );
}
