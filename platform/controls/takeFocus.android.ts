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

/** Moves the screen reader's focus to a control that replaces a removed one. Pass this as the control's `ref`. */
export function takeFocus(view: View | null): void {
  // The native view does not exist before the next frame.
  if (view) requestAnimationFrame(() => void moveFocus(view).catch(console.warn));
}
