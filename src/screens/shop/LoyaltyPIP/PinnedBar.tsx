import { ReadAt } from '@platform/layout/readingPlace';
import type { ReadAtProps } from '@platform/layout/readingPlace.types';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { createStyles, useStyles } from '@/theme/styles';

/** Moves a view up with a list, from `distance` points below its place until it is there. */
function useMoveWithList(scrollY: SharedValue<number>, distance: number) {
  return useAnimatedStyle(() => ({
    transform: [{ translateY: Math.max(distance - scrollY.get(), 0) }],
  }));
}

type Props = ReadAtProps & {
  scrollY: SharedValue<number>;
  /** The scroll position at which the bar reaches the top, where it stays. */
  offset: number;
};

/** Lies over a list and scrolls with it, until it would leave the screen. The style is that of the bar itself. */
export function PinnedBar({ children, offset, place, scrollY, style }: Props) {
  const { styles } = useStyles(stylesFactory);
  const { topInset } = useScreenDimensions();
  const movedPlace = useMoveWithList(scrollY, offset);
  return (
    <ReadAt place={place} style={styles.layer}>
      <View pointerEvents="none" style={[styles.top, { height: topInset }]}>
        <Animated.View style={[styles.cover, { height: topInset }, movedPlace]} />
      </View>
      <Animated.View style={[{ marginTop: topInset }, style, movedPlace]}>{children}</Animated.View>
    </ReadAt>
  );
}

const stylesFactory = createStyles(({ systemBackgroundPrimary }) => ({
  // The list is rendered after the bar, since the Tab key comes to the bar first.
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none', zIndex: 1 },
  top: { left: 0, overflow: 'hidden', position: 'absolute', right: 0, top: 0 },
  cover: { backgroundColor: systemBackgroundPrimary },
}));
