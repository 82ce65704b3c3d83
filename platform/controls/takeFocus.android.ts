import { AccessibilityInfo, type HostInstance } from 'react-native';

/** For the `ref` of a control that replaces a removed one: a screen reader goes on from it. */
export function takeFocus(view: HostInstance | null): void {
  // The system does not have the control before its next frame.
  if (view) requestAnimationFrame(() => AccessibilityInfo.sendAccessibilityEvent(view, 'focus'));
}
