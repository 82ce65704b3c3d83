import { Text } from '@platform/media/text';
import { StepperControl, type StepperControlProps } from './StepperControl';

type Props = StepperControlProps & { count: number };

/** A controlled stepper, which only reports each new count. At 0, its buttons do nothing. */
export function StatelessStepper({
  count,
  onChange,
  onDecreaseButtonPress,
  onIncreaseButtonPress,
  renderDecreaseButton,
  renderIncreaseButton,
  renderText,
  ...control
}: Props) {
  const report = (next: number, onPress?: (count: number) => void) => {
    if (count === 0 || next === 0) return;
    onPress?.(next);
    onChange?.(next);
  };
  const { countUpperLimit = 0 } = control;
  return (
    <StepperControl
      {...control}
      {...(count !== 0 && { renderDecreaseButton, renderIncreaseButton, renderText })}
      count={count}
      isHighest={countUpperLimit === 0 || (count !== 0 && count >= countUpperLimit)}
      isLowest={count < 0}
      onDecrease={() => report(count - 1, onDecreaseButtonPress)}
      onIncrease={() => report(count + 1, onIncreaseButtonPress)}
      onType={(typed) => onChange?.(typed)}
      renderCount={(text, style) => <Text style={style}>{text}</Text>}
    />
  );
}
