import { color } from '@framework/ui-kit/style/palette';
import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import { Pressable } from '@platform/controls/pressable';
import { Text } from '@platform/media/text';
import {
  type GestureResponderEvent,
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

export type StepProps = {
  title: string;
  completed?: boolean;
  /** Shown once the step is completed. */
  completedIcon?: ImageSourcePropType;
  completedIconStyle?: StyleProp<ImageStyle>;
  titleStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  /** Only a completed step can be pressed. */
  onPress?: (press: GestureResponderEvent) => void;
};

/** A step in a row of boxes. */
export function Step({
  completed,
  completedIcon,
  completedIconStyle,
  onPress,
  style,
  title,
  titleStyle,
}: StepProps) {
  const text = <Text style={[styles.title, titleStyle]}>{title}</Text>;
  if (!completed) return <View style={[styles.box, style]}>{text}</View>;
  return (
    <Pressable
      accessibilityLabel={`${title}, ${kitI18n.string(translationKeys.tarvik.step.announcements.stepCompleted)}`}
      accessibilityRole="button"
      onPress={onPress}
      style={[styles.box, style]}
    >
      {text}
      {completedIcon && <Image source={completedIcon} style={[styles.icon, completedIconStyle]} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: {
    alignContent: 'center',
    alignItems: 'center',
    borderColor: color.black,
    borderWidth: 1,
    flexBasis: 0,
    flexDirection: 'row',
    flexGrow: 1,
    flexShrink: 1,
    flexWrap: 'wrap',
    minHeight: 44,
    padding: 5,
  },
  icon: { height: 32, width: 32 },
  // If the box is too narrow, the icon wraps below the title. A word that is too long for the box breaks.
  title: { flexBasis: 60, flexGrow: 1, flexShrink: 1, minWidth: 0 },
});
