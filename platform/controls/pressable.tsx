import { useId } from 'react';
import {
  // biome-ignore lint/style/noRestrictedImports: all other controls are built on this one.
  Pressable as ToolkitPressable,
  type ViewStyle,
} from 'react-native';
import type { PressableProps } from './pressable.types';
import './dragByMouse';
import './preserveFocus';
import './pressByKey';

/** Removes the default delay of 50 ms before a press shows. */
const NO_DELAY = { delayPressIn: 0 };

/** Otherwise a mouse that moves during a click selects text instead of pressing. */
const NO_TEXT_SELECTION: ViewStyle & { userSelect: 'none' } = { userSelect: 'none' };

/** The base of all pressable controls in browsers. */
export function Pressable({ activeOpacity = 0.2, children, focusable, style, ...props }: PressableProps) {
  const {
    accessibilityHint,
    accessibilityLabel,
    accessibilityRole: role,
    accessibilityValue,
    accessible,
    'aria-selected': isSelected,
  } = props;
  // react-native-web passes neither the value nor the hint to the browser.
  const description = [accessibilityValue?.text, accessibilityHint]
    .filter((text) => text && text !== accessibilityLabel)
    .join(', ');
  const descriptionId = useId();
  // Browsers announce a button as selected only by `aria-pressed`, and react-native-web does not treat "imagebutton" as
  // a button.
  const button = (role === 'button' || role === 'imagebutton') && {
    'aria-pressed': isSelected,
    role: 'button' as const,
  };
  return (
    <ToolkitPressable
      aria-describedby={description ? descriptionId : undefined}
      {...props}
      {...button}
      {...NO_DELAY}
      // In react-native-web, this makes the Tab key skip a control.
      tabIndex={(focusable ?? accessible) === false ? -1 : undefined}
      style={({ pressed }) => [
        NO_TEXT_SELECTION,
        style,
        pressed && activeOpacity < 1 && { opacity: activeOpacity },
      ]}
    >
      {description !== '' && <span hidden id={descriptionId} title={description} />}
      {children}
    </ToolkitPressable>
  );
}
