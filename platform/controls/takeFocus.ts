import { getElement } from '@platform/layout/getElement';
import type { View } from 'react-native';

/**
 * For the `ref` of a control that replaces a removed one: moves the focus to it, so that keyboard users keep their
 * place.
 */
export function takeFocus(view: View | null): void {
  const control = getElement(view);
  if (!control || document.activeElement !== document.body) return;
  control.focus({ preventScroll: true });
  // Scrolls for the keyboard only, not for a finger.
  if (control.matches(':focus-visible')) control.scrollIntoView({ block: 'nearest' });
}
