import { useRef } from 'react';
import { Animated, type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useShimmer } from './useShimmer';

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
