import { FlatList } from 'react-native';
import type { HorizontalListProps } from './horizontalList.types';
import { RowInRow } from './rowInRow';

export function HorizontalList<T>({ onDragEnd, onDragStart, ...props }: HorizontalListProps<T>) {
  return (
    <RowInRow>
      <FlatList
        keyboardShouldPersistTaps="handled"
        // Otherwise a list around this one takes all its swipes.
        nestedScrollEnabled
        {...props}
        horizontal
        onScrollBeginDrag={({ nativeEvent }) => onDragStart?.(nativeEvent.contentOffset.x)}
        onScrollEndDrag={({ nativeEvent }) =>
          onDragEnd?.({ x: nativeEvent.contentOffset.x, velocity: nativeEvent.velocity?.x })
        }
      />
    </RowInRow>
  );
}
