import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { createStyles, useStyles } from '@/theme/styles';

type Props = {
  children: ReactNode;
  /** The scroll position at which the bar reaches the top, where it stays. */
  offset: number;
  scrollY: SharedValue<number>;
};

/** Lies over a list and scrolls with it, until it would leave the screen. */
export function PinnedBar({ children, offset, scrollY }: Props) {
  const { styles } = useStyles(stylesFactory);
  const { topInset } = useScreenDimensions();
  const follow = useAnimatedStyle(() => ({
    transform: [{ translateY: Math.max(offset - scrollY.get(), 0) }],
  }));
  /** Covers the inset at the top of the screen as soon as the bar has reached it. */
  const cover = useAnimatedStyle(() => ({
    transform: [{ translateY: Math.max(offset + topInset - scrollY.get(), 0) }],
  }));
  return (
    <View pointerEvents="box-none" style={styles.layer}>
      <View pointerEvents="none" style={[styles.top, { height: topInset }]}>
        <Animated.View style={[styles.cover, { height: topInset }, cover]} />
      </View>
      <Animated.View style={[{ marginTop: topInset }, follow]}>{children}</Animated.View>
    </View>
  );
}

const stylesFactory = createStyles(({ systemBackgroundPrimary }) => ({
  // The list is drawn after the bar, since the Tab key comes to the bar first.
  layer: { ...StyleSheet.absoluteFill, zIndex: 1 },
  top: { left: 0, overflow: 'hidden', position: 'absolute', right: 0, top: 0 },
  cover: { backgroundColor: systemBackgroundPrimary },
}));
