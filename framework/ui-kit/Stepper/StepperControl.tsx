import { images } from '@framework/ui-kit/images/images';
import type { ReactNode } from 'react';
import {
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  TextInput,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { readTypedCount } from './readTypedCount';
import { StepButton } from './StepButton';
import { style as sheet } from './styles';

/** Draws something in a button's place, and may do what the button would. */
type RenderButton = (count: number, press: () => void) => ReactNode;

export type StepperControlProps = {
  /** Without one, there is no way up. */
  countUpperLimit?: number;
  prefix?: string;
  /** "horizontalCenter" unless it is "horizontalLeft" or "vertical". */
  format?: string;
  /** These two take the place of the format's own styles. */
  stepperStyle?: StyleProp<ViewStyle>;
  counterStyle?: StyleProp<TextStyle>;
  /** The count can be typed. */
  editable?: boolean;
  decreaseButtonImage?: ImageSourcePropType;
  increaseButtonImage?: ImageSourcePropType;
  renderDecreaseButton?: RenderButton;
  renderIncreaseButton?: RenderButton;
  renderText?: (text: string, style: StyleProp<TextStyle>, count: number) => ReactNode;
  onDecreaseButtonPress?: (count: number) => void;
  onIncreaseButtonPress?: (count: number) => void;
  /** Whichever way the count changes. */
  onChange?: (count: number) => void;
};

type Props = Omit<StepperControlProps, 'onChange' | 'onDecreaseButtonPress' | 'onIncreaseButtonPress'> & {
  buttonStyle?: StyleProp<ViewStyle>;
  count: number;
  imageStyle?: StyleProp<ImageStyle>;
  isHighest: boolean;
  isLowest: boolean;
  onDecrease: () => void;
  onIncrease: () => void;
  onType: (count: number) => void;
  /** The count where it can't be typed. */
  renderCount: (text: string, style: StyleProp<TextStyle>) => ReactNode;
};

function getLook(format: string | undefined) {
  if (format === 'vertical') return [sheet.stepperVerticalContainer, sheet.counterVertical];
  const isLeft = format === 'horizontalLeft';
  return [
    sheet.stepperHorizontalContainer,
    isLeft ? sheet.counterHorizontalLeft : sheet.counterHorizontalCenter,
  ];
}

/** Two buttons and what they count: what both steppers look like. */
export function StepperControl({
  buttonStyle,
  count,
  countUpperLimit,
  decreaseButtonImage = images.decrease,
  editable = false,
  format,
  imageStyle,
  increaseButtonImage = images.increase,
  isHighest,
  isLowest,
  onDecrease,
  onIncrease,
  onType,
  prefix,
  renderCount,
  renderDecreaseButton,
  renderIncreaseButton,
  renderText,
  ...styles
}: Props) {
  const isVertical = format === 'vertical';
  const isLeft = format === 'horizontalLeft';
  const [containerLook, counterLook] = getLook(format);
  const { counterStyle = counterLook, stepperStyle = containerLook } = styles;
  const text = prefix ? `${prefix} ${count}` : String(count);

  const type = (typed: string) => {
    const next = readTypedCount(typed, { prefix, upperLimit: countUpperLimit });
    if (next !== undefined) onType(next);
  };
  const drawCount = () => {
    if (renderText) return renderText(text, counterStyle, count);
    if (!editable) return renderCount(text, counterStyle);
    return (
      <TextInput
        accessibilityLabel="Quantity"
        keyboardType="phone-pad"
        onChangeText={type}
        // It can't be emptied, so what is typed first has to take the old count's place.
        selectTextOnFocus
        style={counterStyle}
        value={text}
      />
    );
  };
  const decrease = renderDecreaseButton ? (
    renderDecreaseButton(count, onDecrease)
  ) : (
    <StepButton
      disabled={isLowest}
      image={decreaseButtonImage}
      imageStyle={imageStyle}
      label="Decrease"
      onPress={onDecrease}
      style={buttonStyle}
    />
  );
  const increase = renderIncreaseButton ? (
    renderIncreaseButton(count, onIncrease)
  ) : (
    <StepButton
      disabled={isHighest}
      image={increaseButtonImage}
      imageStyle={[isLeft && sheet.buttonIncreaseHorizontalLeft, imageStyle]}
      isNextToButton={isLeft}
      label="Increase"
      onPress={onIncrease}
      style={buttonStyle}
    />
  );
  return (
    <View style={stepperStyle}>
      {isLeft && drawCount()}
      {isVertical ? increase : decrease}
      {!isLeft && drawCount()}
      {isVertical ? decrease : increase}
    </View>
  );
}
