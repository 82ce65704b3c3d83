import type { RefObject } from 'react';
import type { View } from 'react-native';

type Button = RefObject<View | null>;

/** The button that was pressed last. What a toast says is often about it, and may be a reason to press it again. */
let pressed: Button | undefined;

export function notePressed(button: Button): void {
  pressed = button;
}

const GAP = 16;

/** The height of a toast with three lines. */
const TOAST_HEIGHT = 80;

/**
 * Tells how far above the lower edge of its window a toast has to be to leave the pressed button free, if it would cover
 * that otherwise.
 */
export function findFreePlace(window: View | null, usual: number, tell: (offset: number) => void): void {
  const button = pressed?.current;
  if (!button || !window) return;
  window.measureInWindow((_left, windowTop, _width, windowHeight) => {
    button.measureInWindow((_buttonLeft, top, _buttonWidth, height) => {
      const above = windowTop + windowHeight - top;
      // In a browser, the button of a hidden screen has no height.
      const isCovered = height > 0 && above > usual && above - height < usual + TOAST_HEIGHT;
      if (isCovered) tell(above + GAP);
    });
  });
}
