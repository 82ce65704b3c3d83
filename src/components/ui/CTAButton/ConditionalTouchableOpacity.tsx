import { TouchableOpacity, type TouchableOpacityProps, View } from 'react-native';

type Props = TouchableOpacityProps & { condition: boolean };

/** A container that can be pressed only while the condition holds, and looks the same either way. */
export function ConditionalTouchableOpacity({ condition, onPress, ...props }: Props) {
  return condition ? <TouchableOpacity onPress={onPress} {...props} /> : <View {...props} />;
}
