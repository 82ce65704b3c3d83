import { Text } from '@platform/media/text';
import { useState } from 'react';
import type { ImageSourcePropType, ImageStyle, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { StepperControl, type StepperControlProps } from './StepperControl';

export type StepperProps = StepperControlProps & {
  /** The initial count. Later, any value except 0 replaces the count, so pass the values that `onChange` reports. */
  count?: number;
  countLowerLimit?: number;
  prefixStyle?: StyleProp<TextStyle>;
  qtyStyle?: StyleProp<TextStyle>;
  /** Replaces the decrease image when the next press leads to the lowest count. */
  removeButtonImage?: ImageSourcePropType;
  qtyChangeButtonStyle?: StyleProp<ViewStyle>;
  qtyChangeImageStyle?: StyleProp<ImageStyle>;
};

/** Two buttons that increase and decrease a quantity. */
export function Stepper({
  count: countProp,
  countLowerLimit = 0,
  onChange,
  onDecreaseButtonPress,
  onIncreaseButtonPress,
  prefixStyle,
  qtyChangeButtonStyle,
  qtyChangeImageStyle,
  qtyStyle,
  removeButtonImage,
  ...control
}: StepperProps) {
  const [count, setCount] = useState(countProp || 0);
  if (countProp && countProp !== count) setCount(countProp);

  const change = (next: number, onPress?: (count: number) => void) => {
    setCount(next);
    onPress?.(next);
    onChange?.(next);
  };
  const { countUpperLimit = 0, decreaseButtonImage, prefix } = control;
  const isNextLowest = count <= countLowerLimit + 1;
  return (
    <StepperControl
      {...control}
      buttonStyle={qtyChangeButtonStyle}
      count={count}
      decreaseButtonImage={(isNextLowest && removeButtonImage) || decreaseButtonImage}
      imageStyle={qtyChangeImageStyle}
      isHighest={countUpperLimit === 0 || count >= countUpperLimit}
      isLowest={count <= countLowerLimit}
      onDecrease={() => change(count - 1, onDecreaseButtonPress)}
      onIncrease={() => change(count + 1, onIncreaseButtonPress)}
      onType={change}
      renderCount={(_text, style) => (
        <Text style={style}>
          {prefix && <Text style={prefixStyle}>{prefix}</Text>}
          <Text style={qtyStyle}>{count}</Text>
        </Text>
      )}
    />
  );
}
