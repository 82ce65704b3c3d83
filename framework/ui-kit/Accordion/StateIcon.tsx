import { Text } from '@platform/media/text';
import {
  Animated,
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
} from 'react-native';

export type StateIconProps = {
  /** "arrow", or "image" if there is an image. Any other value shows a plus or minus sign. */
  iconFormat?: string;
  arrowIconImage?: ImageSourcePropType;
  arrowIconStyle?: StyleProp<ImageStyle>;
  /** The arrow's rotation while the section is open, and while it is closed. */
  arrowRange?: [open: string, closed: string];
  openIconImage?: ImageSourcePropType;
  closedIconImage?: ImageSourcePropType;
  openIconStyle?: StyleProp<ImageStyle>;
  closedIconStyle?: StyleProp<ImageStyle>;
  plusMinusStyle?: StyleProp<TextStyle>;
};

type Props = StateIconProps & {
  isOpen: boolean;
  /** The arrow's animation: -90 while the section is open, 90 while it is closed. */
  rotation: Animated.Value;
};

/** The icon that shows whether a section is open. */
export function StateIcon({
  arrowIconImage,
  arrowIconStyle,
  arrowRange = ['-90deg', '90deg'],
  closedIconImage,
  closedIconStyle,
  iconFormat,
  isOpen,
  openIconImage,
  openIconStyle,
  plusMinusStyle,
  rotation,
}: Props) {
  if (iconFormat === 'arrow') {
    const rotate = rotation.interpolate({ inputRange: [-90, 90], outputRange: arrowRange });
    return (
      <Animated.Image
        source={arrowIconImage}
        style={[styles.arrowImage, arrowIconStyle, { transform: [{ rotate }] }]}
      />
    );
  }
  if (iconFormat === 'image' && (openIconImage || closedIconImage)) {
    const source = isOpen ? openIconImage : closedIconImage;
    return (
      source && <Image source={source} style={[styles.iconImage, isOpen ? openIconStyle : closedIconStyle]} />
    );
  }
  return (
    <Text aria-hidden style={[styles.plusMinus, plusMinusStyle]}>
      {isOpen ? '–' : '+'}
    </Text>
  );
}

const styles = StyleSheet.create({
  arrowImage: { height: 20, width: 12 },
  iconImage: { height: 15, width: 15 },
  // Gives the plus and minus signs the same width.
  plusMinus: { fontSize: 20, fontWeight: 'bold', lineHeight: 20, minWidth: 17, textAlign: 'center' },
});
