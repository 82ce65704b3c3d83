/*
 * Draws a progress ring with the counts as text. The two counts become a ratio, the ratio is the
 * target of one animated value, and that value moves the dash offset of a circle drawn over a
 * half-opaque one of the same shape. The same counts form the label, whose font size shrinks as it
 * gets longer.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { Circle, Svg, type SvgProps } from 'react-native-svg';
import { Text } from '@/components/ui/Text/Text';
import { usePalette } from '@/theme/styles';
import { getProgressRatio } from './getProgressRatio';

type Props = SvgProps & {
  color: string;
  currentProgress?: number;
  requiredProgress?: number;
  width: number;
  height: number;
};

const ANIMATION_MS = 1000;
/** The visible part of an empty ring: a dot at the top. */
const DOT = 0.01;

const AnimatedCircle = Animated.createAnimatedComponent(Circle);

/** A ring that fills clockwise from the top, with the counts in its center. */
export function CircularProgress(props: Props) {
  const { color, currentProgress, requiredProgress, width, height, ...svgProps } = props;
  const { textButtonLabelPrimary } = usePalette();
  const ratio = getProgressRatio(currentProgress, requiredProgress);
  // The initializer runs once, so the value keeps its position between renders, and a new ratio
  // animates from where the ring stands instead of from 0.
  const [filled] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const easing = Easing.out(Easing.ease);
    Animated.timing(filled, {
      toValue: ratio,
      duration: ANIMATION_MS,
      easing,
      useNativeDriver: true,
    }).start();
  }, [filled, ratio]);

  const side = Math.min(width, height);
  // With a side of 100 the radius is 33 and the stroke is 20 wide, so the ring reaches 43 from the
  // center and isn't cut off at 50.
  const radius = 0.33 * side;
  const length = 2 * Math.PI * radius;
  const ring = {
    cx: width / 2,
    cy: height / 2,
    fill: 'none',
    r: radius,
    stroke: color,
    strokeWidth: 0.2 * side,
  };
  // A missing or zero required count gives an empty label. A missing current count reads as 0, as
  // in "0/5".
  const label = requiredProgress ? `${currentProgress ?? 0}/${requiredProgress}` : '';
  // The dash is as long as the whole circle, and the offset hides its end: at a ratio of 0.6 the
  // offset is 0.4 of the length, which leaves 60% visible.
  const offset = filled.interpolate({ inputRange: [0, 1], outputRange: [length, 0] });

  return (
    <View style={styles.container}>
      <Svg height={height} viewBox={`0 0 ${width} ${height}`} width={width} {...svgProps}>
        <Circle {...ring} strokeOpacity={0.5} />
        <AnimatedCircle
          {...ring}
          strokeDasharray={length}
          strokeDashoffset={ratio === 0 ? length * (1 - DOT) : offset}
          strokeLinecap="round"
          transform={`rotate(-90 ${width / 2} ${height / 2})`}
        />
      </Svg>
      <View style={styles.label}>
        <Text
          adjustsFontSizeToFit
          color={textButtonLabelPrimary}
          // Makes a long count fit into the ring.
          fontSize={Math.min(8, (0.7 * side) / Math.max(label.length, 1))}
          letterSpacing={label.length > 3 ? 0 : 2}
          numberOfLines={1}
          type="proxima-bold-3xs"
        >
          {label}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  label: { inset: 0, position: 'absolute', alignItems: 'center', justifyContent: 'center' },
});
