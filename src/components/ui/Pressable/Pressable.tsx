import { Pressable as PlatformPressable } from '@platform/pressable';
import type { ReactNode, Ref } from 'react';
import type { PressableProps as PlatformProps, StyleProp, View, ViewStyle } from 'react-native';

export type PressableProps = Omit<PlatformProps, 'children' | 'style'> & {
  /** While it is pressed. 1 for what stays still: a ground behind a sheet, a picture that is swiped. */
  activeOpacity?: number;
  children?: ReactNode;
  /** What it shows beside its label: on a phone, a screen reader tells the label in place of all texts. */
  details?: readonly (string | false | null | undefined)[];
  ref?: Ref<View>;
  style?: StyleProp<ViewStyle>;
};

/** Whatever can be pressed: it answers the finger at once, in the same way everywhere. */
export const Pressable = ({ activeOpacity = 0.7, details, style, ...props }: PressableProps) => (
  <PlatformPressable
    // Without a text, be it an empty one, a phone would go on telling the last details.
    accessibilityValue={details && { text: details.filter(Boolean).join(', ') }}
    {...props}
    style={({ pressed }) => [style, pressed && { opacity: activeOpacity }]}
  />
);
