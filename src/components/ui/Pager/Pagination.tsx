import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { type DerivedValue, interpolateColor, useAnimatedStyle } from 'react-native-reanimated';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { hexColorToRGBA } from '@/core/utilities/colors';
import { usePalette } from '@/theme/styles';
import { getPageOffset, wrapPosition } from './loop';

type LoopProps = {
  length: number;
  /** The position in the loop of pages, counted from the first. */
  position: DerivedValue<number>;
};

type Props = LoopProps & {
  /**
   * "dot-line" has a bar for the visible page, and dots for the others. By default all are dots, or a line if there are
   * too many for the screen.
   */
  type?: 'dot' | 'dot-line' | 'line';
  dotSize?: number;
  style?: StyleProp<ViewStyle>;
};

/** The page indicators of a `Pager`, which move with its pages. */
export function Pagination({ dotSize = 4, length, position, style, type = 'dot' }: Props) {
  const { screenWidth } = useScreenDimensions();
  const fitsScreen = 5 * dotSize * length <= screenWidth;
  const Mark = type === 'dot' ? Dot : Bar;
  return (
    <View pointerEvents="none" style={[styles.row, style]}>
      {type === 'line' || (type === 'dot' && !fitsScreen) ? (
        <Line length={length} position={position} />
      ) : (
        Array.from({ length }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: an indicator is identified by its index.
          <Mark index={index} key={index} length={length} position={position} size={dotSize} />
        ))
      )}
    </View>
  );
}

type MarkProps = LoopProps & { index: number; size: number };

function Dot({ index, length, position, size }: MarkProps) {
  const { bordersInactive, bordersPrimary } = usePalette();
  const style = useAnimatedStyle(() => {
    const isCurrent = wrapPosition(Math.round(position.get()), length) === index;
    return { backgroundColor: isCurrent ? bordersPrimary : bordersInactive };
  });
  return (
    <Animated.View
      style={[{ borderRadius: size, height: size, marginHorizontal: 2 * size, width: size }, style]}
      testID="page-mark"
    />
  );
}

/** A bar that shrinks to a dot as its page leaves. */
function Bar({ index, length, position, size }: MarkProps) {
  const { bordersPrimary, iconPrimary } = usePalette();
  const inactiveColor = hexColorToRGBA(iconPrimary, 0.5);
  const style = useAnimatedStyle(() => {
    const distance = Math.min(Math.abs(getPageOffset(index, position.get(), length)), 1);
    return {
      backgroundColor: interpolateColor(distance, [0, 1], [bordersPrimary, inactiveColor]),
      width: size * (10 - 9 * distance),
    };
  });
  return (
    <Animated.View
      style={[{ borderRadius: size, height: size, marginHorizontal: size / 2 + 1 }, style]}
      testID="page-mark"
    />
  );
}

/** A line across the screen, with a segment for the visible page. */
function Line({ length, position }: LoopProps) {
  const { screenWidth } = useScreenDimensions();
  const { bordersPrimary, buttonInactive } = usePalette();
  const width = screenWidth / length;
  const style = useAnimatedStyle(() => ({
    transform: [{ translateX: width * wrapPosition(position.get(), length) }],
  }));
  return (
    <View style={[styles.line, { backgroundColor: buttonInactive, width: screenWidth }]}>
      <Animated.View style={style} testID="page-mark">
        {/* On the way from the last page to the first, the second segment enters while the first one leaves. */}
        {[0, -screenWidth].map((left) => (
          <View key={left} style={[styles.segment, { backgroundColor: bordersPrimary, left, width }]} />
        ))}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  line: { height: 2, overflow: 'hidden' },
  segment: { height: 2, position: 'absolute' },
});
