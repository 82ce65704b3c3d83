import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useId, useRef, useState } from 'react';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import type { ScrollEvent } from '@/components/ui/ScrollView/ScrollWorklet';
import { useMinimumInterval } from '@/components/ui/useMinimumInterval/useMinimumInterval';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { TAB_BAR_ANIMATION_DURATION } from '@/navigation/tabBar/AnimatedBottomTabBar';
import {
  getBottomTabVisibility,
  releaseBottomTabs,
  setBottomTabVisibility,
  takeBottomTabs,
} from '@/navigation/tabBar/bottomTabVisibility';
import { bottomTabsScrollWorklet, type ScrollContext } from './bottomTabsScrollWorklet';

const MIN_INTERVAL_MS = 700;
/** The delay between a scroll and the change of the bar. */
const CHANGE_DELAY_MS = 130;

/**
 * Hides the tab bar when the shopper scrolls down, and shows it when they scroll up. For screens that extend under the
 * bar: call `scrollWorklet` for every scroll event, and put a spacer with `animatedBottomGapStyle` at the screen's
 * bottom. With `hideOnFocus`, the bar is hidden as soon as the screen opens.
 */
export function useBottomTabVisibilityOnScroll(hideOnFocus = false) {
  const { bottomInset, bottomTabsHeight } = useScreenDimensions();
  const { validateDelay } = useMinimumInterval(MIN_INTERVAL_MS);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const screenId = useId();
  const [isVisible, setVisible] = useState(() => !hideOnFocus && getBottomTabVisibility());
  useFocusEffect(
    useCallback(() => {
      const visible = !hideOnFocus && getBottomTabVisibility();
      takeBottomTabs(screenId, visible);
      setVisible(visible);
      return () => {
        clearTimeout(timer.current);
        releaseBottomTabs(screenId);
      };
    }, [hideOnFocus, screenId]),
  );
  const visibleValue = useSharedValue(isVisible);
  useEffect(() => visibleValue.set(isVisible), [isVisible, visibleValue]);

  const targetGap = isVisible ? bottomTabsHeight : bottomInset;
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
    timer.current = setTimeout(() => {
      setVisible(visible);
      setBottomTabVisibility(screenId, visible);
    }, CHANGE_DELAY_MS);
  };

  const scrollWorklet = (event: ScrollEvent, context: ScrollContext) => {
    'worklet';
    bottomTabsScrollWorklet(event, context, visibleValue, toggleBottomTabs);
  };
  const animatedBottomGapStyle = useAnimatedStyle(() => ({ height: gap.get() }));
  return { animatedBottomGapStyle, scrollWorklet };
}
