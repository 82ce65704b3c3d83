// biome-ignore lint/style/noRestrictedImports: all other controls are built on this one.
import { Pressable as ToolkitPressable } from 'react-native';
import type { PressableProps } from './pressable.types';

/** The base of everything that can be pressed. It dims at once under the finger. */
export const Pressable = ({ activeOpacity = 0.2, style, ...props }: PressableProps) => (
  <ToolkitPressable
    // TalkBack also stops at what takes the keyboard's focus.
    focusable={props.accessible}
    {...props}
    style={({ pressed }) => [style, pressed && activeOpacity < 1 && { opacity: activeOpacity }]}
  />
);
