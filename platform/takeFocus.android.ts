import { AccessibilityInfo, type View } from 'react-native';

/** As the `ref` of a control: a screen reader goes on from it, since what it was on has gone. */
export function takeFocus(view: View | null): void {
  if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
}
