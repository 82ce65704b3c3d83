import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { useContext, useEffect } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { setTabBarMetrics } from '@/components/ui/tabBarMetrics/tabBarMetrics';

/** Shares the measured height of the tab bar with the rest of the app. Must be called inside a tab. */
export function useTabBarMetricsUpdater(): void {
  const tabBarHeight = useContext(BottomTabBarHeightContext);
  const { bottom: safeAreaBottom } = useSafeAreaInsets();
  useEffect(() => {
    if (tabBarHeight !== undefined) setTabBarMetrics({ tabBarHeight, safeAreaBottom });
  }, [tabBarHeight, safeAreaBottom]);
}
