import { Pressable } from '@platform/controls/pressable';
import { Text } from '@platform/media/text';
import {
  type GestureResponderEvent,
  Image,
  type ImageSourcePropType,
  type StyleProp,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { style as styles } from './styles';

type Props = {
  /** Without an icon, the button is not rendered, but its space remains. */
  icon?: ImageSourcePropType;
  label: string;
  onPress?: (press: GestureResponderEvent) => void;
  style?: StyleProp<ViewStyle>;
  /** A text below the icon. */
  text?: string;
  textStyle?: StyleProp<TextStyle>;
};

export const IconButton = ({ icon, label, onPress, style, text, textStyle }: Props) => (
  <View>
    {icon && (
      <Pressable
        accessibilityHint={text}
        accessibilityLabel={label}
        accessibilityRole="button"
        hitSlop={7}
        onPress={onPress}
        style={style}
      >
        <Image resizeMode="contain" source={icon} style={styles.icon} />
        {text && <Text style={[styles.distance, textStyle]}>{text}</Text>}
      </Pressable>
    )}
  </View>
);
