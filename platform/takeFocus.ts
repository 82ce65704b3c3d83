import type { View } from 'react-native';

/** As the `ref` of a control: it takes the focus over from what has gone, and so whoever goes by keyboard keeps their place. */
export function takeFocus(view: View | null): void {
  const control: unknown = view;
  // Tests of components have no page.
  if (typeof HTMLElement === 'undefined' || !(control instanceof HTMLElement)) return;
  if (document.activeElement !== document.body) return;
  control.focus({ preventScroll: true });
  // For a finger, nothing moves.
  if (control.matches(':focus-visible')) control.scrollIntoView({ block: 'nearest' });
}
