import { images } from '@offered/framework/ui-kit/images/images';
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
import { parseTypedCount } from './parseTypedCount';
import { StepButton } from './StepButton';
import { style as sharedStyles } from './styles';

/** Replaces a button. It can call `press` to change the count. */
type RenderButton = (count: number, press: () => void) => ReactNode;

export type StepperControlProps = {
  /** Without an upper limit, the count cannot be increased. */
  countUpperLimit?: number;
  prefix?: string;
  /** "horizontalLeft" or "vertical". Any other value means "horizontalCenter". */
  format?: string;
  /** These two override the styles of the format. */
  stepperStyle?: StyleProp<ViewStyle>;
  counterStyle?: StyleProp<TextStyle>;
  /** Whether the shopper can type the count. */
  editable?: boolean;
  decreaseButtonImage?: ImageSourcePropType;
  increaseButtonImage?: ImageSourcePropType;
  renderDecreaseButton?: RenderButton;
  renderIncreaseButton?: RenderButton;
  renderText?: (text: string, style: StyleProp<TextStyle>, count: number) => ReactNode;
  onDecreaseButtonPress?: (count: number) => void;
  onIncreaseButtonPress?: (count: number) => void;
  /** Called after each change of the count. */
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
  /** Renders the count if it is not editable. */
  renderCount: (text: string, style: StyleProp<TextStyle>) => ReactNode;
};

function getDefaultStyles(format: string | undefined) {
  if (format === 'vertical') return [sharedStyles.stepperVerticalContainer, sharedStyles.counterVertical];
  const isLeft = format === 'horizontalLeft';
  return [
    sharedStyles.stepperHorizontalContainer,
    isLeft ? sharedStyles.counterHorizontalLeft : sharedStyles.counterHorizontalCenter,
  ];
}

/** The layout of `Stepper` and `StatelessStepper`: two buttons and the count. */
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
  const [defaultContainerStyle, defaultCounterStyle] = getDefaultStyles(format);
  const { counterStyle = defaultCounterStyle, stepperStyle = defaultContainerStyle } = styles;
  const text = prefix ? `${prefix} ${count}` : String(count);

  const handleChangeText = (typed: string) => {
    const next = parseTypedCount(typed, { prefix, upperLimit: countUpperLimit });
    if (next !== undefined) onType(next);
  };
  const renderCountText = () => {
    if (renderText) return renderText(text, counterStyle, count);
    if (!editable) return renderCount(text, counterStyle);
    return (
      <TextInput
        accessibilityLabel="Quantity"
        keyboardType="phone-pad"
        onChangeText={handleChangeText}
        // The field cannot be emptied, so the first typed digit must replace the old count.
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
      imageStyle={[isLeft && sharedStyles.buttonIncreaseHorizontalLeft, imageStyle]}
      isNextToButton={isLeft}
      label="Increase"
      onPress={onIncrease}
      style={buttonStyle}
    />
  );
  return (
    <View style={stepperStyle}>
      {isLeft && renderCountText()}
      {isVertical ? increase : decrease}
      {!isLeft && renderCountText()}
      {isVertical ? decrease : increase}
    </View>
  );
}
