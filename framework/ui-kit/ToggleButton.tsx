/*
 * Draws a switch that holds its own state and follows the `state` prop when that changes. A press
 * or a new prop sets `isOn`; an effect then moves `position` to 0 or 1, and both the track's
 * colour and the knob's place are interpolated from it. The sizes at the end fix how far the knob
 * travels.
 */
import { Pressable } from '@platform/controls/pressable';
import type { PressableProps } from '@platform/controls/pressable.types';
import { useEffect, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { grays, palette } from './style/palette';

/**
 * The omitted props are those the switch sets or redefines. The rest are spread last, so a
 * caller's `hitSlop` or role wins.
 */
type Props = Omit<PressableProps, 'children' | 'onPress' | 'style'> & {
  /** Whether the switch is on. A press changes it until the caller sets another state. */
  state?: boolean;
  /**
   * Gets the state after the press. A change through `state` doesn't call it.
   */
  onPress?: (isOn: boolean) => void;
  disableAnimation?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  containerActiveColor?: string;
  containerInactiveColor?: string;
};

/**
 * A plain component can't take the interpolated background colour.
 */
const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

/** A switch that is on or off. */
export function ToggleButton({
  containerActiveColor = palette.primary,
  containerInactiveColor = grays.five,
  containerStyle,
  disableAnimation = false,
  disabled = false,
  onPress,
  state = false,
  ...pressable
}: Props) {
  // The prop as last seen, kept apart from `isOn` because a press makes the two differ.
  const [previousState, setPreviousState] = useState(state);
  const [isOn, setOn] = useState(state);
  // Done while rendering, so the old state is never painted. Without the first setter the
  // condition would stay true and rendering would loop.
  if (state !== previousState) {
    setPreviousState(state);
    setOn(state);
  }
  // Starts where the switch stands, so one that is on at first doesn't slide there.
  const [position] = useState(() => new Animated.Value(Number(state)));
  useEffect(() => {
    const toValue = Number(isOn);
    // The spring can't use the native driver, which supports neither `left` nor a background
    // colour.
    if (disableAnimation) position.setValue(toValue);
    else Animated.spring(position, { bounciness: 0, toValue, useNativeDriver: false }).start();
  }, [disableAnimation, isOn, position]);

  const interpolate = (outputRange: [off: string, on: string]) =>
    position.interpolate({ inputRange: [0, 1], outputRange });
  return (
    <AnimatedPressable
      accessibilityRole="switch"
      activeOpacity={1}
      aria-checked={isOn}
      disabled={disabled}
      hitSlop={(44 - HEIGHT) / 2}
      onPress={() => {
        const next = !isOn;
        setOn(next);
        onPress?.(next);
      }}
      style={[
        styles.track,
        { backgroundColor: interpolate([containerInactiveColor, containerActiveColor]) },
        disabled && styles.disabled,
        containerStyle,
      ]}
      {...pressable}
    >
      <View style={styles.knobRange}>
        <Animated.View style={[styles.knob, { left: interpolate(['0%', '100%']) }]} />
      </View>
    </AnimatedPressable>
  );
}

/**
 * With 32 points, the press area grows by (44 - 32) / 2 = 6 on each side.
 */
const HEIGHT = 32;
const PADDING = 3;
/**
 * 32 - 2 * 3 = 26. In a track of 52, the padding leaves 46 and the knob's range is 46 - 26 = 20,
 * so at 100% the knob ends exactly at the padding.
 */
const KNOB = HEIGHT - 2 * PADDING;

const styles = StyleSheet.create({
  track: { borderRadius: HEIGHT / 2, height: HEIGHT, justifyContent: 'center', padding: PADDING, width: 52 },
  disabled: { opacity: 0.4 },
  /** The range of the knob's left edge, for any width of the track. */
  knobRange: { height: KNOB, marginRight: KNOB },
  knob: {
    backgroundColor: palette.background,
    borderRadius: KNOB / 2,
    height: KNOB,
    position: 'absolute',
    width: KNOB,
  },
});
