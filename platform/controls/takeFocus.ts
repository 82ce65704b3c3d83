import { getElement } from '@platform/layout/getElement';
import type { View } from 'react-native';

/**
 * Moves focus to a control that replaces a removed one, so that keyboard users don't have to start at the top again.
 * Pass this as the control's `ref`.
 */
export function takeFocus(view: View | null): void {
  const control = getElement(view);
  if (!control || document.activeElement !== document.body) return;
  control.focus({ preventScroll: true });
  // Scrolls for the keyboard only, not for a finger.
  if (control.matches(':focus-visible')) control.scrollIntoView({ block: 'nearest' });
}
