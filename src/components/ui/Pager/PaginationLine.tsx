import { Animated, StyleSheet, View } from 'react-native';
import { usePalette } from '@/components/ui/Text/usePalette';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';

const HEIGHT = 2;

/** A line across the screen, with a segment for the visible page. */
export function PaginationLine({ length, progress }: { length: number; progress: Animated.Value }) {
  const { screenWidth } = useScreenDimensions();
  const { bordersPrimary, buttonInactive } = usePalette();
  const width = screenWidth / length;
  const left = Animated.multiply(progress, width);
  // On the way from the last page to the first, one segment leaves at the right while its copy enters at the left.
  return (
    <View style={[styles.track, { backgroundColor: buttonInactive, width: screenWidth }]}>
      {[left, Animated.subtract(left, screenWidth)].map((translateX, index) => (
        <Animated.View
          // biome-ignore lint/suspicious/noArrayIndexKey: there are always these two.
          key={index}
          testID="page-mark"
          style={[styles.segment, { backgroundColor: bordersPrimary, transform: [{ translateX }], width }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  track: { alignSelf: 'center', height: HEIGHT, overflow: 'hidden' },
  segment: { height: HEIGHT, left: 0, position: 'absolute', top: 0 },
});
