import { createExternalState } from '@framework/state/createExternalState';
import { type RefObject, useEffect } from 'react';
import type { View } from 'react-native';

type Button = RefObject<View | null>;

/** The last pressed button. Toasts are often about it, and may be a reason to press it again. */
let lastPressedButton: Button | undefined;

export function rememberPressedButton(button: Button): void {
  lastPressedButton = button;
}

/** The buttons at the bottom of a screen without a tab bar. */
const [useBottomButtons, bottomButtons] = createExternalState<Button | undefined>(undefined);

export { useBottomButtons };

/** Keeps all toasts from covering these buttons, also a toast that is older than their screen. */
export function usePreventToastOverlap(buttons: Button): void {
  useEffect(() => {
    bottomButtons.setState(buttons);
    return () => bottomButtons.setState(undefined);
  }, [buttons]);
}

const GAP = 16;

/** The height of a toast with three lines. */
const TOAST_HEIGHT = 80;

/** Calls `onOffset` with the offset above the buttons, if a toast at the usual offset would cover them. */
export function findFreeOffset(
  window: View | null,
  currentBottomButtons: Button | undefined,
  usualOffset: number,
  onOffset: (offset: number) => void,
): void {
  const button = (currentBottomButtons ?? lastPressedButton)?.current;
  if (!button || !window) return;
  window.measureInWindow((_left, windowTop, _width, windowHeight) => {
    button.measureInWindow((_buttonLeft, top, _buttonWidth, height) => {
      const offsetAboveButton = windowTop + windowHeight - top;
      const isCovered =
        offsetAboveButton > usualOffset && offsetAboveButton - height < usualOffset + TOAST_HEIGHT;
      if (isCovered) onOffset(offsetAboveButton + GAP);
    });
  });
}
