import { requireNativeModule } from 'expo';
import { AccessibilityInfo, findNodeHandle, type View } from 'react-native';

/** See `native/ReadingOrder.kt`. */
type ReadingOrder = { scrollIntoView(view: number): Promise<void> };

async function moveFocus(view: View): Promise<void> {
  const id = findNodeHandle(view);
  // Scrolls for a screen reader only, not for a finger.
  if (!id || !(await AccessibilityInfo.isScreenReaderEnabled())) return;
  await requireNativeModule<ReadingOrder>('ReadingOrder').scrollIntoView(id);
  AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
}

/** For the `ref` of a control that replaces a removed one: moves the screen reader's focus to it. */
export function takeFocus(view: View | null): void {
  // The native view does not exist before the next frame.
  if (view) requestAnimationFrame(() => void moveFocus(view).catch(console.warn));
}
