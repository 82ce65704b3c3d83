import { View } from 'react-native';
import { Pressable, type PressableProps } from '@/components/ui/Pressable';

type Props = PressableProps & { condition: boolean };

/** A container that can be pressed only while the condition is true. Its style doesn't depend on that. */
export function ConditionalTouchableOpacity({ condition, onPress, ...props }: Props) {
  return condition ? <Pressable onPress={onPress} {...props} /> : <View {...props} />;
}
