import { getElement } from '@platform/layout/getElement';
import { useId, useState } from 'react';
import {
  type GestureResponderEvent,
  type Insets,
  // biome-ignore lint/style/noRestrictedImports: all other controls are built on this one.
  Pressable as ToolkitPressable,
  type ViewStyle,
} from 'react-native';
import { HitArea, toInsets } from './hitArea';
import type { PressableProps } from './pressable.types';
import './keptFocus';
import './pressByKey';

function isBeside(event: GestureResponderEvent, around: Required<Insets>): boolean {
  const { currentTarget, nativeEvent } = event;
  const { pageX, pageY } = nativeEvent;
  const control = getElement(currentTarget);
  if (!control) return false;
  const { bottom, left, right, top } = control.getBoundingClientRect();
  return (
    pageX < left - around.left ||
    pageX > right + around.right ||
    pageY < top - around.top ||
    pageY > bottom + around.bottom
  );
}

/** Otherwise a press shows only after 50 ms. */
const AT_ONCE = { delayPressIn: 0 };

/** Otherwise a mouse that moves during a click marks a text, and does not press. */
const UNMARKED: ViewStyle & { userSelect: 'none' } = { userSelect: 'none' };

/**
 * The base of everything that can be pressed in a browser. Like on a phone, a control no longer looks pressed once the
 * finger has left it, and its `hitSlop` extends the touch area, which the toolkit ignores in browsers.
 */
export function Pressable({
  activeOpacity = 0.2,
  children,
  focusable,
  hitSlop,
  onPressIn,
  style,
  ...props
}: PressableProps) {
  const around = toInsets(hitSlop);
  const [hasLeft, setLeft] = useState(false);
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
  // Whether a button is chosen, a browser tells only by `aria-pressed`; and a picture's button is none to the toolkit.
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
      onPressIn={(event) => {
        setLeft(false);
        onPressIn?.(event);
      }}
      onPressMove={(event) => setLeft(isBeside(event, around))}
      // The toolkit's own way to skip a control with the Tab key.
      tabIndex={(focusable ?? accessible) === false ? -1 : undefined}
      style={({ pressed }) => [
        UNMARKED,
        style,
        pressed && !hasLeft && activeOpacity < 1 && { opacity: activeOpacity },
      ]}
    >
      {Boolean(hitSlop) && <HitArea {...around} />}
      {description !== '' && <span hidden id={descriptionId} title={description} />}
      {children}
    </ToolkitPressable>
  );
}
