import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { useContext, useEffect } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { setTabBarMetrics } from '@/components/ui/tabBarMetrics/tabBarMetrics';

/** Keeps the shared metrics at what the tab bar measures; for a component inside the tabs. */
export function useTabBarMetricsUpdater(): void {
  const tabBarHeight = useContext(BottomTabBarHeightContext);
  const { bottom: safeAreaBottom } = useSafeAreaInsets();
  useEffect(() => {
    if (tabBarHeight !== undefined) setTabBarMetrics({ tabBarHeight, safeAreaBottom });
  }, [tabBarHeight, safeAreaBottom]);
}
