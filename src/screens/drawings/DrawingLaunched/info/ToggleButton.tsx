/*
 * Shows a switch whose state belongs to the caller. A press only reports the opposite of `isOn`,
 * and the knob moves once the new `isOn` comes back as a prop. One animated value, 0 for off and 1
 * for on, drives both the knob's place and the colours.
 */
import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { Pressable } from '@/components/ui/Pressable';
import { createStyles, useStyles } from '@/theme/styles';

type Props = {
  isOn: boolean;
  onPress: (isOn: boolean) => void;
  accessibilityLabel: string;
  disabled: boolean;
};

const KNOB_SIZE = 25;
const TRACK_WIDTH = 50;
const BORDER_WIDTH = 1;

/** A switch between two options, with their names on either side. */
export function ToggleButton({ accessibilityLabel, disabled, isOn, onPress }: Props) {
  const { palette, styles } = useStyles(stylesFactory);
  // Made once, at the place of the first `isOn`, so a switch that starts on doesn't slide there
  // when it appears.
  const [position] = useState(() => new Animated.Value(Number(isOn)));
  useEffect(() => {
    // `left` is a layout property, which the native driver can't animate.
    Animated.spring(position, { bounciness: 0, toValue: Number(isOn), useNativeDriver: false }).start();
  }, [isOn, position]);
  // The knob travels 50 - 25 - 2 × 1 = 23, as the track's border takes 1 on either side.
  const left = position.interpolate({
    inputRange: [0, 1],
    outputRange: [0, TRACK_WIDTH - KNOB_SIZE - 2 * BORDER_WIDTH],
  });
  const backgroundColor = position.interpolate({
    inputRange: [0, 1],
    outputRange: [palette.buttonTertiary, palette.systemBackgroundPrimary],
  });
  return (
    <Pressable
      accessibilityLabel={accessibilityLabel}
      accessibilityRole="switch"
      aria-checked={isOn}
      disabled={disabled}
      hitSlop={10}
      onPress={() => onPress(!isOn)}
    >
      <Animated.View style={[styles.track, { backgroundColor }]}>
        <Animated.View style={[styles.knob, { borderColor: backgroundColor, left }]} />
      </Animated.View>
    </Pressable>
  );
}

const stylesFactory = createStyles(({ iconPrimary }) => ({
  track: {
    borderColor: iconPrimary,
    borderRadius: 16,
    borderWidth: BORDER_WIDTH,
    marginHorizontal: 11,
    width: TRACK_WIDTH,
  },
  knob: {
    backgroundColor: iconPrimary,
    borderRadius: 16,
    borderWidth: BORDER_WIDTH,
    height: KNOB_SIZE,
    width: KNOB_SIZE,
  },
}));
