import { useState } from 'react';
import {
  type GestureResponderEvent,
  type Insets,
  type PressableProps,
  Pressable as ToolkitPressable,
} from 'react-native';
import { HitArea, toInsets } from './hitArea';
import './keptFocus';

function isBeside(event: GestureResponderEvent, around: Required<Insets>): boolean {
  const { currentTarget, nativeEvent } = event;
  const { pageX, pageY } = nativeEvent;
  const control: unknown = currentTarget;
  if (!(control instanceof Element)) return false;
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

/**
 * The base of all buttons in a browser. Like on a phone, a control no longer looks pressed once the finger has left it,
 * and its `hitSlop` extends the touch area, which the toolkit ignores in browsers.
 */
export function Pressable({ children, focusable, hitSlop, onPressIn, style, ...props }: PressableProps) {
  const around = toInsets(hitSlop);
  const [hasLeft, setLeft] = useState(false);
  const { accessibilityRole: role, 'aria-selected': isSelected } = props;
  // Browsers report the selection of a button only by `aria-pressed`, and the toolkit does not treat picture buttons as
  // buttons.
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
      onPressMove={(event) => setLeft(isBeside(event, around))}
      // The toolkit's own way to skip a control with the Tab key.
      tabIndex={focusable === false ? -1 : undefined}
      style={typeof style === 'function' ? ({ pressed }) => style({ pressed: pressed && !hasLeft }) : style}
    >
      {(state) => (
        <>
          {Boolean(hitSlop) && <HitArea {...around} />}
          {typeof children === 'function' ? children(state) : children}
        </>
      )}
    </ToolkitPressable>
  );
}
