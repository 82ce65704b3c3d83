import { Pressable } from '@platform/controls/pressable';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { style as styles } from './styles';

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
const HIT_SLOP = { bottom: 10, left: 10, right: 10, top: 10 };
const HIT_SLOP_BESIDE_BUTTON = { ...HIT_SLOP, left: 0 };

export const StepButton = ({ disabled, image, imageStyle, isNextToButton, label, onPress, style }: Props) => (
  <Pressable
    accessibilityLabel={label}
    accessibilityRole="button"
    activeOpacity={kButtonTouchabilityOpacity}
    disabled={disabled}
    hitSlop={isNextToButton ? HIT_SLOP_BESIDE_BUTTON : HIT_SLOP}
    onPress={onPress}
    style={style}
  >
    <Image source={image} style={[styles.buttonImage, disabled && DISABLED, imageStyle]} />
  </Pressable>
);

const DISABLED = { opacity: 0.3 };
