import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { useContext, useEffect } from 'react';
import { initialWindowMetrics, useSafeAreaInsets } from 'react-native-safe-area-context';
import { setTabBarMetrics } from '@/components/ui/tabBarMetrics';

/** The navigator's default height for the bar, without the bottom inset. */
const BAR_HEIGHT = 49;

/** Sets the tab bar's expected height. Otherwise all tabs would render again after the bar is measured. */
export function predictTabBarMetrics(): void {
  const safeAreaBottom = initialWindowMetrics?.insets.bottom ?? 0;
  setTabBarMetrics({ tabBarHeight: BAR_HEIGHT + safeAreaBottom, safeAreaBottom });
}

/** Updates the tab bar's measured height. Must be called inside a tab. */
export function useTabBarMetricsUpdater(): void {
  const tabBarHeight = useContext(BottomTabBarHeightContext);
  const { bottom: safeAreaBottom } = useSafeAreaInsets();
  useEffect(() => {
    if (tabBarHeight !== undefined) setTabBarMetrics({ tabBarHeight, safeAreaBottom });
  }, [tabBarHeight, safeAreaBottom]);
}
