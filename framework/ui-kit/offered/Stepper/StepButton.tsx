import { Pressable } from '@platform/controls/pressable';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { style as sheet } from './styles';

type Props = {
  disabled: boolean;
  image: ImageSourcePropType;
  imageStyle: StyleProp<ImageStyle>;
  /** Set if the other button is directly before this one. */
  isNextToButton?: boolean;
  label: string;
  onPress: () => void;
  style: StyleProp<ViewStyle>;
};

const kButtonTouchabilityOpacity = 0.5;

/** Extends the press area, because the image is smaller than a finger. */
const AROUND = { bottom: 10, left: 10, right: 10, top: 10 };
const BESIDE = { ...AROUND, left: 0 };

export const StepButton = ({ disabled, image, imageStyle, isNextToButton, label, onPress, style }: Props) => (
  <Pressable
    accessibilityLabel={label}
    accessibilityRole="button"
    activeOpacity={kButtonTouchabilityOpacity}
    disabled={disabled}
    hitSlop={isNextToButton ? BESIDE : AROUND}
    onPress={onPress}
    style={style}
  >
    <Image source={image} style={[sheet.buttonImage, disabled && FAINT, imageStyle]} />
  </Pressable>
);

const FAINT = { opacity: 0.3 };
