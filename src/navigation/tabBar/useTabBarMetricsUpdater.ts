import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { useContext, useEffect } from 'react';
import { initialWindowMetrics, useSafeAreaInsets } from 'react-native-safe-area-context';
import { setTabBarMetrics } from '@/components/ui/tabBarMetrics/tabBarMetrics';

/** The height that the navigator gives the bar, above the bottom inset. */
const BAR_HEIGHT = 49;

/**
 * Publishes the tab bar's expected height. If it were known only after the bar is measured, all tabs would render twice
 * at the start.
 */
export function predictTabBarMetrics(): void {
  const safeAreaBottom = initialWindowMetrics?.insets.bottom ?? 0;
  setTabBarMetrics({ tabBarHeight: BAR_HEIGHT + safeAreaBottom, safeAreaBottom });
}

/** Publishes the tab bar's measured height. Must be called inside a tab. */
export function useTabBarMetricsUpdater(): void {
  const tabBarHeight = useContext(BottomTabBarHeightContext);
  const { bottom: safeAreaBottom } = useSafeAreaInsets();
  useEffect(() => {
    if (tabBarHeight !== undefined) setTabBarMetrics({ tabBarHeight, safeAreaBottom });
  }, [tabBarHeight, safeAreaBottom]);
}
