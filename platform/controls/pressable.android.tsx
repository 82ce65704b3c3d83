import {
  // biome-ignore lint/style/noRestrictedImports: all other controls are built on this one.
  Pressable as ToolkitPressable,
} from 'react-native';
import { isView } from './isView';
import { lastPress } from './lastPress';
import type { PressableProps } from './pressable.types';

/** The base of all pressable controls. It dims as soon as it is touched. */
export const Pressable = ({ activeOpacity = 0.2, onPress, style, ...props }: PressableProps) => (
  <ToolkitPressable
    // TalkBack also stops at focusable views.
    focusable={props.accessible}
    {...props}
    onPress={
      onPress &&
      ((event) => {
        // Component tests press without an event.
        const control = event?.currentTarget;
        if (isView(control)) lastPress.control = control;
        onPress(event);
      })
    }
    style={({ pressed }) => [style, pressed && activeOpacity < 1 && { opacity: activeOpacity }]}
  />
);
