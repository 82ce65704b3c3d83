import { Animated, View } from 'react-native';
import { usePalette } from '@/components/ui/Text/usePalette';
import { INDICATOR_SIZE, type PaginationItemProps } from './paginationItem';

/** Returns the interpolation of the filled dot's offset in its slot, in dot widths. */
function getOffsetRanges(index: number, length: number): { inputRange: number[]; outputRange: number[] } {
  const [before, after] = [index - 0.5, index + 0.5];
  if (index > 0) return { inputRange: [before, before, after, after], outputRange: [1, 0, 0, -1] };
  // After the last page comes the first one again.
  const last = length - 0.5;
  return { inputRange: [after, after, 1, 1, last, last], outputRange: [0, -1, -1, 1, 1, 0] };
}

/** Returns the width of a dot, with the space around it. */
export const getDotWidth = (indicatorSize = INDICATOR_SIZE): number => 5 * indicatorSize;

/** A slot that is filled while its page is visible. */
export function PaginationItemDot({
  index,
  length,
  progress,
  indicatorSize = INDICATOR_SIZE,
}: PaginationItemProps) {
  const { bordersInactive, bordersPrimary } = usePalette();
  const { inputRange, outputRange } = getOffsetRanges(index, length);
  const translateX = progress.interpolate({
    inputRange,
    outputRange: outputRange.map((offset) => offset * indicatorSize),
    extrapolate: 'clamp',
  });
  const circle = { borderRadius: indicatorSize, height: indicatorSize, width: indicatorSize };
  return (
    <View
      style={[
        circle,
        { backgroundColor: bordersInactive, marginHorizontal: 2 * indicatorSize, overflow: 'hidden' },
      ]}
    >
      <Animated.View
        testID="page-mark"
        style={[circle, { backgroundColor: bordersPrimary, transform: [{ translateX }] }]}
      />
    </View>
  );
}
