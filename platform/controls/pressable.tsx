import { useId } from 'react';
import {
  // biome-ignore lint/style/noRestrictedImports: all other controls are built on this one.
  Pressable as ToolkitPressable,
  type ViewStyle,
} from 'react-native';
import type { PressableProps } from './pressable.types';
import './dragByMouse';
import './keptFocus';
import './pressByKey';

/** Otherwise a press shows only after 50 ms. */
const AT_ONCE = { delayPressIn: 0 };

/** Otherwise a mouse that moves during a click marks a text, and does not press. */
const UNMARKED: ViewStyle & { userSelect: 'none' } = { userSelect: 'none' };

/** The base of everything that can be pressed in a browser. */
export function Pressable({ activeOpacity = 0.2, children, focusable, style, ...props }: PressableProps) {
  const {
    accessibilityHint,
    accessibilityLabel,
    accessibilityRole: role,
    accessibilityValue,
    accessible,
    'aria-selected': isSelected,
  } = props;
  // The toolkit tells a browser of neither.
  const description = [accessibilityValue?.text, accessibilityHint]
    .filter((text) => text && text !== accessibilityLabel)
    .join(', ');
  const descriptionId = useId();
  // Whether a button is selected, a browser tells only by `aria-pressed`; and an image's button is none to the toolkit.
  const button = (role === 'button' || role === 'imagebutton') && {
    'aria-pressed': isSelected,
    role: 'button' as const,
  };
  return (
    <ToolkitPressable
      aria-describedby={description ? descriptionId : undefined}
      {...props}
      {...button}
      {...AT_ONCE}
      // The toolkit's own way to skip a control with the Tab key.
      tabIndex={(focusable ?? accessible) === false ? -1 : undefined}
      style={({ pressed }) => [UNMARKED, style, pressed && activeOpacity < 1 && { opacity: activeOpacity }]}
    >
      {description !== '' && <span hidden id={descriptionId} title={description} />}
      {children}
    </ToolkitPressable>
  );
}
