import { requireNativeModule } from 'expo';
import { AccessibilityInfo, findNodeHandle, type View } from 'react-native';

/** See `native/ReadingOrder.kt`. */
type ReadingOrder = { bringIntoSight(view: number): Promise<void> };

async function lead(view: View): Promise<void> {
  const id = findNodeHandle(view);
  // The page scrolls for a screen reader only, not for a finger.
  if (!id || !(await AccessibilityInfo.isScreenReaderEnabled())) return;
  await requireNativeModule<ReadingOrder>('ReadingOrder').bringIntoSight(id);
  AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
}

/** For the `ref` of a control that replaces a removed one: a screen reader goes on from it. */
export function takeFocus(view: View | null): void {
  // The system does not have the control before its next frame.
  if (view) requestAnimationFrame(() => void lead(view).catch(console.warn));
}
