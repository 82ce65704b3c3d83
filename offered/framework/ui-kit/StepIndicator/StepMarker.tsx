import { palette } from '@framework/ui-kit/style/palette';
import { images } from '@offered/framework/ui-kit/images/images';
import { Text } from '@platform/media/text';
import type { ReactNode } from 'react';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getStepNumber, type StepState, type StepTitle } from './stepTitle';

/** Callers can style each type of marker, or render it. */
export type MarkerOverrides = {
  completedStyle?: StyleProp<ViewStyle>;
  currentStyle?: StyleProp<ViewStyle>;
  incompleteStyle?: StyleProp<ViewStyle>;
  renderComplete?: (step: StepTitle) => ReactNode;
  renderActive?: (step: StepTitle) => ReactNode;
  renderIncomplete?: (step: StepTitle) => ReactNode;
};

type Props = { state: StepState; step: StepTitle; markerOverrides: MarkerOverrides };

export function StepMarker({ markerOverrides, state, step }: Props) {
  const render = {
    active: markerOverrides.renderActive,
    complete: markerOverrides.renderComplete,
    incomplete: markerOverrides.renderIncomplete,
  }[state];
  return (
    <View style={styles.marker}>
      {render ? render(step) : <DefaultMarker markerOverrides={markerOverrides} state={state} step={step} />}
    </View>
  );
}

function DefaultMarker({ markerOverrides, state, step }: Props) {
  if (state === 'incomplete') return <View style={[styles.dot, markerOverrides.incompleteStyle]} />;
  if (state === 'complete') {
    return (
      <View style={[styles.circle, styles.complete, markerOverrides.completedStyle]}>
        <Image resizeMode="contain" source={images.check} style={styles.check} tintColor={palette.primary} />
      </View>
    );
  }
  return (
    <View style={styles.current}>
      <View style={[styles.circle, styles.active, markerOverrides.currentStyle]}>
        <Text style={styles.number}>{getStepNumber(step)}</Text>
      </View>
    </View>
  );
}

export const MARKER_SIZE = 30;
export const DOT_SIZE = 11;

const styles = StyleSheet.create({
  marker: {
    alignItems: 'center',
    height: MARKER_SIZE,
    justifyContent: 'center',
    width: MARKER_SIZE,
    zIndex: 1,
  },
  circle: {
    alignItems: 'center',
    borderRadius: MARKER_SIZE / 2,
    justifyContent: 'center',
    minHeight: MARKER_SIZE,
    minWidth: MARKER_SIZE,
  },
  complete: { backgroundColor: palette.background, borderColor: palette.primary, borderWidth: 1 },
  check: { height: 16, width: 16 },
  // A step without a number shows its title in the circle, which then expands over the line on both sides.
  current: { alignItems: 'center', left: -MARKER_SIZE, position: 'absolute', right: -MARKER_SIZE },
  active: { backgroundColor: palette.secondary, paddingHorizontal: 8 },
  number: {
    color: palette.onPrimary,
    fontSize: 15,
    fontWeight: 'bold',
    letterSpacing: 0.5,
    textAlign: 'center',
  },
  dot: {
    backgroundColor: palette.secondary,
    borderRadius: DOT_SIZE / 2,
    height: DOT_SIZE,
    width: DOT_SIZE,
  },
});
