import { Pressable as PlatformPressable } from '@platform/pressable';
import type { ReactNode, Ref } from 'react';
import type { PressableProps as PlatformProps, StyleProp, View, ViewStyle } from 'react-native';

export type PressableProps = Omit<PlatformProps, 'children' | 'style'> & {
  /** The opacity while pressed. 1 is for areas that should not change, such as the background behind a sheet. */
  activeOpacity?: number;
  children?: ReactNode;
  /** The texts that it shows beside its label. On a phone, a screen reader tells the label in place of all texts. */
  details?: readonly (string | false | null | undefined)[];
  ref?: Ref<View>;
  style?: StyleProp<ViewStyle>;
};

/** The base of everything that can be pressed. It dims at once under the finger. */
export const Pressable = ({ activeOpacity = 0.7, details, style, ...props }: PressableProps) => (
  <PlatformPressable
    // Without a text, be it an empty one, a phone would go on telling the last details.
    accessibilityValue={details && { text: details.filter(Boolean).join(', ') }}
    {...props}
    style={({ pressed }) => [style, pressed && { opacity: activeOpacity }]}
  />
);
