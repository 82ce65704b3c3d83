import { useState } from 'react';
import { type GestureResponderEvent, type PressableProps, Pressable as ToolkitPressable } from 'react-native';

/** Whether the finger, or the mouse, has left the control that it pressed. */
function isBeside({ currentTarget, nativeEvent: { pageX, pageY } }: GestureResponderEvent): boolean {
  const control: unknown = currentTarget;
  if (!(control instanceof Element)) return false;
  const { bottom, left, right, top } = control.getBoundingClientRect();
  return pageX < left || pageX > right || pageY < top || pageY > bottom;
}

/**
 * The toolkit's browser form shows a press after 50 ms, and until the finger is lifted, wherever it goes. It gives a
 * picture's button no role, and leaves `aria-selected` to buttons, for which a browser tells only `aria-pressed`.
 */
export function Pressable({ style, ...props }: PressableProps) {
  const [isLeft, setLeft] = useState(false);
  const { accessibilityRole: role, 'aria-selected': isSelected } = props;
  const isButton = role === 'button' || role === 'imagebutton';
  const form = { ...(isButton && { 'aria-pressed': isSelected, role: 'button' as const }), delayPressIn: 0 };
  return (
    <ToolkitPressable
      {...props}
      {...form}
      onPressIn={(event) => {
        setLeft(false);
        props.onPressIn?.(event);
      }}
      onPressMove={(event) => setLeft(isBeside(event))}
      style={typeof style === 'function' ? ({ pressed }) => style({ pressed: pressed && !isLeft }) : style}
    />
  );
}
