import { palette } from '@framework/ui-kit/style/palette';
import { Text } from '@platform/media/text';
import { Fragment } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { DOT_SIZE, MARKER_SIZE, type MarkerOverrides, StepMarker } from './StepMarker';
import { getStepName, getStepState, type StepTitle } from './stepTitle';

export type StepLineProps = MarkerOverrides & {
  stepTitles: readonly StepTitle[];
  /** The index of the current step. Beyond the last index, all steps are completed. */
  currentStep: number;
  style?: StyleProp<ViewStyle>;
  defaultTextStyle?: StyleProp<TextStyle>;
  currentTextStyle?: StyleProp<TextStyle>;
};

/** Markers connected by a line, each with its title below. */
export function StepLine({
  currentStep,
  currentTextStyle,
  defaultTextStyle,
  stepTitles,
  style,
  ...markerOverrides
}: StepLineProps) {
  const last = stepTitles.length - 1;
  return (
    <View style={[styles.container, style]}>
      <View style={styles.row}>
        {stepTitles.map((step, index) => {
          const state = getStepState(index, currentStep);
          return (
            // biome-ignore lint/suspicious/noArrayIndexKey: steps are identified by their position.
            <Fragment key={index}>
              <StepMarker markerOverrides={markerOverrides} state={state} step={step} />
              <Text
                style={[
                  styles.title,
                  getTitlePosition(index, last),
                  defaultTextStyle,
                  state === 'active' && [styles.currentTitle, currentTextStyle],
                ]}
              >
                {getStepName(step)}
              </Text>
              {index < last && <View style={[styles.connector, connectors[state]]} />}
            </Fragment>
          );
        })}
      </View>
    </View>
  );
}

/** Centers a title below its marker. The title is as wide as the distance between two markers. */
function getTitlePosition(index: number, last: number) {
  const gaps = Math.max(1, last);
  const progress = index / gaps;
  // The row is one marker wider than the distances between its markers.
  const extraWidth = MARKER_SIZE / gaps;
  return {
    left: `${progress * 100}%`,
    marginLeft: MARKER_SIZE * (0.5 - progress),
    // The first and the last title reach to the edges.
    maxWidth: MARKER_SIZE + 2 * SIDE_PADDING + extraWidth,
    paddingHorizontal: 1 + extraWidth / 2,
    width: `${100 / gaps}%`,
  } as const;
}

const SIDE_PADDING = 40;
const DOT_MARGIN = (MARKER_SIZE - DOT_SIZE) / 2;

const styles = StyleSheet.create({
  connector: { backgroundColor: palette.secondary, flexGrow: 1, height: 1 },
  container: { flexGrow: 1, paddingBottom: 45, paddingHorizontal: SIDE_PADDING, paddingTop: 10 },
  currentTitle: { fontWeight: '600' },
  row: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
  title: {
    color: palette.secondary,
    fontSize: 13,
    fontWeight: '400',
    letterSpacing: 0.5,
    paddingTop: 6,
    position: 'absolute',
    textAlign: 'center',
    top: '100%',
    transform: [{ translateX: '-50%' }],
  },
});

/** Future dots are smaller than a marker. The line extends to them, and all markers keep their positions. */
const connectors = StyleSheet.create({
  complete: { flexBasis: 0 },
  active: { flexBasis: DOT_MARGIN, marginRight: -DOT_MARGIN },
  incomplete: { flexBasis: 2 * DOT_MARGIN, marginHorizontal: -DOT_MARGIN },
});
