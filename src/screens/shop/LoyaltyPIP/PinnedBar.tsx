import { moveWithList } from '@platform/layout/moveWithList';
import { ReadAt } from '@platform/layout/readingPlace';
import type { ReadAtProps } from '@platform/layout/readingPlace.types';
import { type RefObject, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import type { ListHandle } from '@/components/ui/RecyclingList/RecyclingList';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { createStyles, useStyles } from '@/theme/styles';

type Scrolled = {
  list?: RefObject<ListHandle | null>;
  scrollY: SharedValue<number>;
};

/** Moves a view up with a list, from `distance` points below its place until it is there. */
function useMoveWithList({ list, scrollY }: Scrolled, distance: number) {
  const ref = useRef<View>(null);
  useEffect(() => moveWithList(ref.current, list?.current?.getScrollableNode(), distance), [distance, list]);
  const style = useAnimatedStyle(() => ({
    transform: [{ translateY: Math.max(distance - scrollY.get(), 0) }],
  }));
  return [ref, style] as const;
}

type Props = Scrolled &
  ReadAtProps & {
    /** The scroll position at which the bar reaches the top, where it stays. */
    offset: number;
  };

/** Lies over a list and scrolls with it, until it would leave the screen. The style is that of the bar itself. */
export function PinnedBar({ children, offset, place, style, ...scrolled }: Props) {
  const { styles } = useStyles(stylesFactory);
  const { topInset } = useScreenDimensions();
  const [bar, barPlace] = useMoveWithList(scrolled, offset);
  /** Lies on top of the bar, and so covers the inset at the top of the screen once the bar has reached it. */
  const [cover, coverPlace] = useMoveWithList(scrolled, offset);
  return (
    <ReadAt place={place} style={styles.layer}>
      <View pointerEvents="none" style={[styles.top, { height: topInset }]}>
        <Animated.View ref={cover} style={[styles.cover, { height: topInset }, coverPlace]} />
      </View>
      <Animated.View ref={bar} style={[{ marginTop: topInset }, style, barPlace]}>
        {children}
      </Animated.View>
    </ReadAt>
  );
}

const stylesFactory = createStyles(({ systemBackgroundPrimary }) => ({
  // The list is drawn after the bar, since the Tab key comes to the bar first.
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none', zIndex: 1 },
  top: { left: 0, overflow: 'hidden', position: 'absolute', right: 0, top: 0 },
  cover: { backgroundColor: systemBackgroundPrimary },
}));
