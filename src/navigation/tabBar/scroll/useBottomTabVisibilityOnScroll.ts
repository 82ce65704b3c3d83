import { useEffect, useRef } from 'react';
import {
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import type { ScrollEvent } from '@/components/ui/ScrollView/ScrollWorklet';
import { useMinimumDelay } from '@/components/ui/useMinimumDelay/useMinimumDelay';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { IOS_BOTTOM_TABS_DELAY, TAB_BAR_ANIMATION_DURATION } from '@/navigation/tabBar/constants';
import { bottomTabsScrollWorklet, type ScrollContext } from './bottomTabsScrollWorklet';
import { useFocusedBottomTabVisibilityController } from './useFocusedBottomTabVisibilityController';

const MIN_INTERVAL_MS = 700;

/**
 * Hides the tab bar when the shopper scrolls down, and shows it when they scroll up. For screens that extend under the
 * bar: call `scrollWorklet` for every scroll event, and put a spacer with `animatedBottomGapStyle` at the screen's
 * bottom.
 */
export function useBottomTabVisibilityOnScroll(hideOnFocus = false) {
  const { bottomInset, bottomTabsHeight } = useScreenDimensions();
  const { validateDelay } = useMinimumDelay(MIN_INTERVAL_MS);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const { isVisible: isBottomTabsVisible, setVisibility } = useFocusedBottomTabVisibilityController({
    hideOnFocus,
    onBlur: () => clearTimeout(timer.current),
  });
  const visibleValue = useSharedValue(isBottomTabsVisible);
  useEffect(() => visibleValue.set(isBottomTabsVisible), [isBottomTabsVisible, visibleValue]);

  const targetGap = isBottomTabsVisible ? bottomTabsHeight : bottomInset;
  const gap = useSharedValue(targetGap);
  const previousGap = useRef(targetGap);
  useEffect(() => {
    if (previousGap.current === targetGap) return;
    previousGap.current = targetGap;
    gap.set(withTiming(targetGap, { duration: TAB_BAR_ANIMATION_DURATION }));
  }, [gap, targetGap]);

  const toggleBottomTabs = (visible: boolean) => {
    if (!validateDelay()) return;
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setVisibility(visible), IOS_BOTTOM_TABS_DELAY);
  };

  const scrollWorklet = (event: ScrollEvent, context: ScrollContext) => {
    'worklet';
    bottomTabsScrollWorklet(event, context, visibleValue, toggleBottomTabs);
  };
  const scrollHandler = useAnimatedScrollHandler<ScrollContext>({
    onBeginDrag: (_event, context) => {
      context.lastY = 0;
      context.acc = 0;
      context.prevDirection = 0;
    },
    onEndDrag: scrollWorklet,
  });
  const animatedBottomGapStyle = useAnimatedStyle(() => ({ height: gap.get() }));
  return { animatedBottomGapStyle, isBottomTabsVisible, scrollHandler, scrollWorklet };
}
