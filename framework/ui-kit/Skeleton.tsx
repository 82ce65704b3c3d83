import { useEffect, useRef, useState } from 'react';
import {
  Animated,
  type ColorValue,
  Easing,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useInView } from './state/useInView';

/** A placeholder for an image or a line of text, in points. */
type Bar = { top?: number; left?: number; width: number; height: number; radius?: number };

export type SkeletonProps = {
  bars: readonly Bar[];
  /** By default, large enough for the bars. */
  width?: number;
  height?: number;
  speed?: number;
  style?: StyleProp<ViewStyle>;
};

type Colors = {
  color: ColorValue;
  /** Fades in and out over `color`. */
  highlight: ColorValue;
};

const PERIOD_MS = 1200;

/**
 * Animates a value from 0 to 1 and back while the skeleton's view is visible. At half the speed, it takes twice as
 * long.
 */
function useShimmer(speed: number, findView: () => object | null | undefined): Animated.Value {
  const isInView = useInView(findView);
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isInView) return;
    const animateTo = (toValue: number) =>
      Animated.timing(progress, {
        duration: PERIOD_MS / speed / 2,
        easing: Easing.inOut(Easing.quad),
        toValue,
        // In a browser, lists would otherwise wait for the end of the animation before they render more rows.
        isInteraction: false,
        useNativeDriver: true,
      });
    const loop = Animated.loop(Animated.sequence([animateTo(1), animateTo(0)]));
    loop.start();
    return () => loop.stop();
  }, [isInView, progress, speed]);
  return progress;
}

/** A placeholder for content that is loading. It has the content's shape, to avoid a layout shift. */
export function Skeleton({ bars, color, highlight, speed = 1, style, ...size }: SkeletonProps & Colors) {
  const view = useRef<View>(null);
  const opacity = useShimmer(speed, () => view.current);
  const extent = {
    width: Math.max(...bars.map(({ left = 0, width }) => left + width)),
    height: Math.max(...bars.map(({ top = 0, height }) => top + height)),
  };
  const renderBars = (backgroundColor: ColorValue) =>
    bars.map(({ top = 0, left = 0, radius = 0, width, height }) => (
      <View
        key={`${left} ${top}`}
        style={[styles.bar, { backgroundColor, borderRadius: radius, height, left, top, width }]}
      />
    ));
  return (
    <View aria-busy importantForAccessibility="no-hide-descendants" ref={view} style={[extent, size, style]}>
      {renderBars(color)}
      {/* All in one view, because browsers re-render animated views on each frame. */}
      <Animated.View style={[StyleSheet.absoluteFill, { opacity }]}>{renderBars(highlight)}</Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({ bar: { position: 'absolute' } });
