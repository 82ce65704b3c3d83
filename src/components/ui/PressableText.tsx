import type { ComponentProps } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Pressable, type PressableProps } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';

type Props = Pick<PressableProps, 'accessibilityLabel' | 'accessibilityRole' | 'onPress'> &
  Omit<ComponentProps<typeof Text>, 'onPress'> & { containerStyle?: StyleProp<ViewStyle> };

/** A text that is pressed as a whole, by default a link. On Android, a keyboard can't press `Text` itself. */
export const PressableText = ({
  accessibilityLabel,
  accessibilityRole = 'link',
  containerStyle,
  onPress,
  ...text
}: Props) => (
  <Pressable
    accessibilityLabel={accessibilityLabel}
    accessibilityRole={accessibilityRole}
    onPress={onPress}
    style={containerStyle}
  >
    <Text {...text} />
  </Pressable>
);
