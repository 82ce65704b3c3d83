import { TouchableHighlightLink } from '@offered/framework/ui-kit/TouchableLink/TouchableLink';
import { Text } from '@platform/media/text';
import type { ReactNode } from 'react';
import {
  type AccessibilityRole,
  type ColorValue,
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { style as styles } from './styles';

export type CategoryLineProps = {
  title?: string;
  href?: string;
  image?: ImageSourcePropType;
  showImage?: boolean;
  /** An image at the end of the line, for example an arrow. */
  accessorySrc?: ImageSourcePropType;
  showAccessory?: boolean;
  /** Rendered after the accessory. */
  renderAccessory?: () => ReactNode;
  /** Receives the line's props. */
  onPress?: (props: CategoryLineProps) => void;
  accessibilityLabel?: string;
  accessibilityRole?: AccessibilityRole;
  underlayColor?: ColorValue;
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  titleStyle?: StyleProp<TextStyle>;
  accessoryStyle?: StyleProp<ImageStyle>;
};

/** A category as a line of a list. */
export function CategoryLine(props: CategoryLineProps) {
  const { accessorySrc, showAccessory = true, showImage = true, title, underlayColor = '#eee' } = props;
  const image = showImage && props.image;
  return (
    <TouchableHighlightLink
      accessibilityLabel={props.accessibilityLabel ?? title}
      accessibilityRole={props.accessibilityRole ?? 'link'}
      href={props.href}
      onPress={() => props.onPress?.(props)}
      style={[styles.container, props.style]}
      underlayColor={underlayColor}
    >
      <View style={styles.rowInner}>
        {image && <Image source={image} style={props.imageStyle} />}
        <Text style={[styles.buttonText, !image && { marginLeft: 0 }, props.titleStyle]}>{title}</Text>
        {accessorySrc && showAccessory && (
          <Image resizeMode="contain" source={accessorySrc} style={props.accessoryStyle} />
        )}
        {props.renderAccessory?.()}
      </View>
    </TouchableHighlightLink>
  );
}
