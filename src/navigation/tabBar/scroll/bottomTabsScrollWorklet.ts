import type { SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { ScrollEvent } from '@/components/ui/ScrollView/ScrollWorklet';

/** The scroll distance in one direction after which the bar changes, in layout points. */
const SCROLL_THRESHOLD = 120;

/** The values that a scroll handler stores between events. `acc` is the distance scrolled in one direction. */
export type ScrollContext = { lastY?: number; acc?: number; prevDirection?: number };

/**
 * Hides the tab bar while the shopper scrolls down and shows it while they scroll up. Runs for every scroll event, on
 * the UI thread.
 */
export function bottomTabsScrollWorklet(
  { contentOffset: { y }, contentSize, layoutMeasurement }: ScrollEvent,
  context: ScrollContext,
  visibleValue: Pick<SharedValue<boolean>, 'get'>,
  toggleBottomTabs: (visible: boolean) => void,
): void {
  'worklet';
  const { lastY = 0, prevDirection = 0 } = context;
  context.lastY = y;
  const end = contentSize.height - layoutMeasurement.height;
  // Ignores the bounce at both ends of a list.
  if (end <= 0 || y <= 0 || y >= end) return;

  const delta = y - lastY;
  const direction = Math.sign(delta);
  if (direction !== 0 && direction !== prevDirection) {
    context.acc = 0;
    context.prevDirection = direction;
  }
  const sum = (context.acc ?? 0) + delta;
  context.acc = Math.min(Math.max(sum, -SCROLL_THRESHOLD), SCROLL_THRESHOLD);
  const isVisible = visibleValue.get();
  const isFarEnough = isVisible ? context.acc >= SCROLL_THRESHOLD : context.acc <= -SCROLL_THRESHOLD;
  if (!isFarEnough) return;
  context.acc = 0;
  scheduleOnRN(toggleBottomTabs, !isVisible);
}
