import { AccessibilityInfo, type View } from 'react-native';

/** For the `ref` of a control that replaces a removed one: a screen reader goes on from it. */
export function takeFocus(view: View | null): void {
  if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
}
