import type { HostInstance } from 'react-native';

/**
 * For the `ref` of a control that replaces a removed one: it takes over the focus, so that a shopper who uses the
 * keyboard keeps their place.
 */
export function takeFocus(view: HostInstance | null): void {
  const control: unknown = view;
  // Tests of components have no page.
  if (typeof HTMLElement === 'undefined' || !(control instanceof HTMLElement)) return;
  if (document.activeElement !== document.body) return;
  control.focus({ preventScroll: true });
  // The page scrolls for the keyboard only, not for a finger.
  if (control.matches(':focus-visible')) control.scrollIntoView({ block: 'nearest' });
}
