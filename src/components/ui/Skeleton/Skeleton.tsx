import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { createStyles, useStyles } from '@/theme/styles';
import { useShimmer } from './useShimmer';

/** A grey block where a picture or a line of text will be, in layout points. */
export type Bar = { top?: number; left?: number; width: number; height: number; radius?: number };

type Props = {
  bars: readonly Bar[];
  width?: number;
  height?: number;
  speed?: number;
  style?: StyleProp<ViewStyle>;
};

/** Stands where content is on its way, in the content's own shape, so that nothing jumps when it comes. */
export function Skeleton({ bars, speed = 1, style, ...size }: Props) {
  const { styles } = useStyles(stylesFactory);
  const opacity = useShimmer(speed);
  const extent = {
    width: Math.max(...bars.map(({ left = 0, width }) => left + width)),
    height: Math.max(...bars.map(({ top = 0, height }) => top + height)),
  };
  return (
    <View aria-busy importantForAccessibility="no-hide-descendants" style={[extent, size, style]}>
      {bars.map(({ top = 0, left = 0, radius = 0, width, height }) => (
        <View key={`${left} ${top}`} style={[styles.bar, { borderRadius: radius, height, left, top, width }]}>
          <Animated.View style={[StyleSheet.absoluteFill, styles.highlight, { opacity }]} />
        </View>
      ))}
    </View>
  );
}

const stylesFactory = createStyles(({ systemBackgroundHover, systemBackgroundSecondary }) => ({
  bar: { backgroundColor: systemBackgroundSecondary, overflow: 'hidden', position: 'absolute' },
  highlight: { backgroundColor: systemBackgroundHover },
}));
