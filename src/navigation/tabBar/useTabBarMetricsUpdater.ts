import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { useContext, useEffect } from 'react';
import { initialWindowMetrics, useSafeAreaInsets } from 'react-native-safe-area-context';
import { setTabBarMetrics } from '@/components/ui/tabBarMetrics/tabBarMetrics';

/** The height that the navigator gives the bar, above the bottom inset. */
const BAR_HEIGHT = 49;

/**
 * Shares the height that the tab bar is about to have. If it were known only once the bar is measured, all tabs would
 * be rendered twice at the start.
 */
export function predictTabBarMetrics(): void {
  const safeAreaBottom = initialWindowMetrics?.insets.bottom ?? 0;
  setTabBarMetrics({ tabBarHeight: BAR_HEIGHT + safeAreaBottom, safeAreaBottom });
}

/** Shares the measured height of the tab bar with the rest of the app. Must be called inside a tab. */
export function useTabBarMetricsUpdater(): void {
  const tabBarHeight = useContext(BottomTabBarHeightContext);
  const { bottom: safeAreaBottom } = useSafeAreaInsets();
  useEffect(() => {
    if (tabBarHeight !== undefined) setTabBarMetrics({ tabBarHeight, safeAreaBottom });
  }, [tabBarHeight, safeAreaBottom]);
}
