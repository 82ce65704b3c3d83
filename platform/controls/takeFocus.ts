import { getElement } from '@platform/layout/getElement';
import type { View } from 'react-native';

/**
 * For the `ref` of a control that replaces a removed one: it takes over the focus, so that a shopper who uses the
 * keyboard keeps their place.
 */
export function takeFocus(view: View | null): void {
  const control = getElement(view);
  if (!control || document.activeElement !== document.body) return;
  control.focus({ preventScroll: true });
  // The page scrolls for the keyboard only, not for a finger.
  if (control.matches(':focus-visible')) control.scrollIntoView({ block: 'nearest' });
}
