import { useState } from 'react';
import { type GestureResponderEvent, type PressableProps, Pressable as ToolkitPressable } from 'react-native';

function isBeside({ currentTarget, nativeEvent: { pageX, pageY } }: GestureResponderEvent): boolean {
  const control: unknown = currentTarget;
  if (!(control instanceof Element)) return false;
  const { bottom, left, right, top } = control.getBoundingClientRect();
  return pageX < left || pageX > right || pageY < top || pageY > bottom;
}

/** Otherwise a press shows only after 50 ms. */
const AT_ONCE = { delayPressIn: 0 };

/** As on a phone, a control counts as pressed no longer once the finger has left it. */
export function Pressable({ onPressIn, style, ...props }: PressableProps) {
  const [hasLeft, setLeft] = useState(false);
  const { accessibilityRole: role, 'aria-selected': isSelected } = props;
  // Whether a button is chosen, a browser tells only by `aria-pressed`; and a picture's button is none to the toolkit.
  const button = (role === 'button' || role === 'imagebutton') && {
    'aria-pressed': isSelected,
    role: 'button' as const,
  };
  return (
    <ToolkitPressable
      {...props}
      {...button}
      {...AT_ONCE}
      onPressIn={(event) => {
        setLeft(false);
        onPressIn?.(event);
      }}
      onPressMove={(event) => setLeft(isBeside(event))}
      style={typeof style === 'function' ? ({ pressed }) => style({ pressed: pressed && !hasLeft }) : style}
    />
  );
}
