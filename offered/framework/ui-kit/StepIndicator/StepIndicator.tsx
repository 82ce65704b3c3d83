import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Step, type StepProps } from './Step';
import { StepLine, type StepLineProps } from './StepLine';
import { getNumberedStepName, getStepState } from './stepTitle';

export type StepIndicatorProps = StepLineProps &
  Pick<StepProps, 'completedIcon' | 'completedIconStyle'> & {
    /** Renders markers on a line instead of boxes. They cannot be pressed. */
    line?: boolean;
    /** Called when a completed step is pressed. */
    onStepPressed?: (index: number, title: string) => void;
    defaultStyle?: StyleProp<ViewStyle>;
    completedTextStyle?: StyleProp<TextStyle>;
  };

/** The steps of a flow, such as a checkout: the completed, current, and upcoming ones. */
export function StepIndicator({ line, ...props }: StepIndicatorProps) {
  const Layout = line ? StepLine : StepBoxes;
  return <Layout {...props} />;
}

function StepBoxes({
  completedIcon,
  completedIconStyle,
  currentStep,
  onStepPressed,
  stepTitles,
  style,
  ...stepStyles
}: StepIndicatorProps) {
  const stylesByState = {
    active: [stepStyles.currentStyle, stepStyles.currentTextStyle],
    complete: [stepStyles.completedStyle, stepStyles.completedTextStyle],
    incomplete: [stepStyles.defaultStyle, stepStyles.defaultTextStyle],
  } as const;
  return (
    <View style={[styles.row, style]}>
      {stepTitles.map((step, index) => {
        const title = getNumberedStepName(step);
        const state = getStepState(index, currentStep);
        const [boxStyle, titleStyle] = stylesByState[state];
        return (
          <Step
            completed={state === 'complete'}
            completedIcon={completedIcon}
            completedIconStyle={completedIconStyle}
            // biome-ignore lint/suspicious/noArrayIndexKey: steps are identified by their position.
            key={`step-indicator-step-${index}`}
            onPress={() => onStepPressed?.(index, title)}
            style={boxStyle}
            title={title}
            titleStyle={titleStyle}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ row: { alignSelf: 'stretch', flexDirection: 'row' } });
