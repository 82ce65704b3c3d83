import { AccessibilityInfo, type View } from 'react-native';

/** As the `ref` of a control: a screen reader goes on from it, since what it was on has gone. */
export function takeFocus(view: View | null): void {
  // The system does not have the control before its next frame.
  if (view) requestAnimationFrame(() => AccessibilityInfo.sendAccessibilityEvent(view, 'focus'));
}
