import { Text } from '@platform/media/text';
import {
  type ColorValue,
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  TouchableHighlight,
  View,
  type ViewStyle,
} from 'react-native';
import { style as styles } from './styles';

export type CategoryBoxProps = {
  title?: string;
  image?: ImageSourcePropType;
  showImage?: boolean;
  /** Receives the box's props. */
  onPress?: (props: CategoryBoxProps) => void;
  underlayColor?: ColorValue;
  style?: StyleProp<ViewStyle>;
  /** Must set the size of a remote image, which has no natural size. */
  imageStyle?: StyleProp<ImageStyle>;
  titleStyle?: StyleProp<TextStyle>;
};

/** A category as a tile: its image above its title. */
export function CategoryBox(props: CategoryBoxProps) {
  const { image, showImage = true, underlayColor = '#eee' } = props;
  return (
    <TouchableHighlight
      // Android reads `accessibilityRole`, and a browser `role`.
      accessibilityRole="imagebutton"
      role="button"
      onPress={() => props.onPress?.(props)}
      style={[styles.boxOuter, props.style]}
      underlayColor={underlayColor}
    >
      <View style={styles.boxInner}>
        {image && showImage && <Image source={image} style={props.imageStyle} />}
        <Text style={[styles.boxText, props.titleStyle]}>{props.title}</Text>
      </View>
    </TouchableHighlight>
  );
}
