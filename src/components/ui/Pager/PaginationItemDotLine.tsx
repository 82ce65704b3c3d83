import { Animated } from 'react-native';
import { usePalette } from '@/components/ui/Text/usePalette';
import { hexColorToRGBA } from '@/core/utilities/colors';
import { INDICATOR_SIZE, type PaginationItemProps } from './paginationItem';

/** A bar that is long for the visible page and shrinks to a dot for the others. */
export function PaginationItemDotLine({
  index,
  length,
  progress,
  indicatorSize = INDICATOR_SIZE,
  activeWidth,
  spacing,
}: PaginationItemProps) {
  const { bordersPrimary, iconPrimary } = usePalette();
  // The pages are a loop: the last one is next to the first.
  const distance = Animated.modulo(Animated.subtract(index, progress), length);
  const inputRange = length > 2 ? [0, 1, length - 1, length] : [0, 1, 2];
  const createOutputRange = <T,>(active: T, inactive: T): T[] =>
    inputRange.map((steps) => (steps % length === 0 ? active : inactive));
  return (
    <Animated.View
      testID="page-mark"
      style={{
        backgroundColor: distance.interpolate({
          inputRange,
          outputRange: createOutputRange(bordersPrimary, hexColorToRGBA(iconPrimary, 0.5)),
        }),
        borderRadius: indicatorSize,
        height: indicatorSize,
        marginHorizontal: spacing ?? indicatorSize - 2,
        width: distance.interpolate({
          inputRange,
          outputRange: createOutputRange(activeWidth ?? 10 * indicatorSize, indicatorSize),
        }),
      }}
    />
  );
}
