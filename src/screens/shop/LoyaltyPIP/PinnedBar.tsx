import { ReadAfter } from '@platform/layout/readingOrder';
import type { ReadAfterProps } from '@platform/layout/readingOrder.types';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { createStyles, useStyles } from '@/theme/styles';

/** Returns a style that moves a view up with a list, from `distance` points below its final position. */
function useMoveWithList(scrollY: SharedValue<number>, distance: number) {
  return useAnimatedStyle(() => ({
    transform: [{ translateY: Math.max(distance - scrollY.get(), 0) }],
  }));
}

type Props = ReadAfterProps & {
  scrollY: SharedValue<number>;
  /** The scroll position at which the bar reaches the top and stays there. */
  offset: number;
};

/** A sticky bar over a list: it scrolls with the list until it reaches the top. `style` applies to the bar itself. */
export function PinnedBar({ children, offset, anchor, scrollY, style }: Props) {
  const { styles } = useStyles(stylesFactory);
  const { topInset } = useScreenDimensions();
  const scrollStyle = useMoveWithList(scrollY, offset);
  return (
    <ReadAfter anchor={anchor} style={styles.layer}>
      <View pointerEvents="none" style={[styles.top, { height: topInset }]}>
        <Animated.View style={[styles.cover, { height: topInset }, scrollStyle]} />
      </View>
      <Animated.View style={[{ marginTop: topInset }, style, scrollStyle]}>{children}</Animated.View>
    </ReadAfter>
  );
}

const stylesFactory = createStyles(({ systemBackgroundPrimary }) => ({
  // The bar comes before the list in the tree, so that it is first in the tab order.
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none', zIndex: 1 },
  top: { left: 0, overflow: 'hidden', position: 'absolute', right: 0, top: 0 },
  cover: { backgroundColor: systemBackgroundPrimary },
}));
