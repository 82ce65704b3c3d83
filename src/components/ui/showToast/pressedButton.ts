import { type RefObject, useEffect } from 'react';
import type { View } from 'react-native';
import { createExternalState } from '@/core/externalState/createExternalState';

type Button = RefObject<View | null>;

/** The button that was pressed last. What a toast says is often about it, and may be a reason to press it again. */
let pressed: Button | undefined;

export function notePressed(button: Button): void {
  pressed = button;
}

/** The buttons at the lower edge of a screen without a tab bar. */
const [useLowerButtons, lowerButtons] = createExternalState<Button | undefined>(undefined);

export { useLowerButtons };

/** Has all toasts leave these buttons free while they are rendered, also a toast that is older than their screen. */
export function useFreeOfToasts(buttons: Button): void {
  useEffect(() => {
    lowerButtons.setState(buttons);
    return () => lowerButtons.setState(undefined);
  }, [buttons]);
}

const GAP = 16;

/** The height of a toast with three lines. */
const TOAST_HEIGHT = 80;

/**
 * Tells how far above the lower edge of its window a toast has to be to leave the pressed button free, or all those at
 * the lower edge, if it would cover them otherwise.
 */
export function findFreePlace(
  window: View | null,
  lower: Button | undefined,
  usual: number,
  onOffset: (offset: number) => void,
): void {
  const button = (lower ?? pressed)?.current;
  if (!button || !window) return;
  window.measureInWindow((_left, windowTop, _width, windowHeight) => {
    button.measureInWindow((_buttonLeft, top, _buttonWidth, height) => {
      const above = windowTop + windowHeight - top;
      const isCovered = above > usual && above - height < usual + TOAST_HEIGHT;
      if (isCovered) onOffset(above + GAP);
    });
  });
}
