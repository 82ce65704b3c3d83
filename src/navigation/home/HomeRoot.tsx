import { DevMenu } from '@framework/env/devMenu/DevMenu';
import { useReturnFocus } from '@platform/controls/returnFocus';
import { useIsFocused } from '@react-navigation/native';
import { useRef } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useTabBarMetrics } from '@/components/ui/tabBarMetrics';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { devScreens } from '@/core/devScreens/devScreens';
import { delay } from '@/core/utilities/timing';
import { usePrefetch } from '@/core/utilities/usePrefetch';
import { useBottomTabVisibility } from '@/navigation/tabBar/bottomTabVisibility';
import { predictTabBarMetrics } from '@/navigation/tabBar/useTabBarMetricsUpdater';
import { prefetchScreen } from '@/navigation/tabScreens';
import { allowKlaviyoForms } from '@/reports/marketing';
import { BottomTabNavigator } from './BottomTabNavigator';
import { PortalHost } from './Portal';

async function prefetchShop(): Promise<void> {
  await prefetchScreen('ShopHome');
  const { prefetchMenus } = await import('@/commerce/menus/shopCategories');
  const { pricingCountryQuery } = await import('@/commerce/storefront/pricingCountry');
  // Drawings need the currency for their prices, even while no store responds.
  await Promise.all([prefetchMenus(), pricingCountryQuery().prefetch()]);
}

/** Prefetches the shop's first screen, which most shoppers open next, and the currency of its prices. */
const useShopPrefetch = (): void => usePrefetch(prefetchShop, 2 * ONE_SECOND_IN_MS);

/** The maximum duration of momentum scrolling after a touch. */
const MAX_SCROLL_MS = 3 * ONE_SECOND_IN_MS;

/**
 * Allows marketing forms when nobody is scrolling, since a phone freezes briefly while it loads its web view for them.
 * Returns the props for the view that shoppers scroll.
 */
function useMarketingForms(): ViewProps {
  const idleAt = useRef(0);
  const allowWhenIdle = async () => {
    while (performance.now() < idleAt.current) await delay(idleAt.current - performance.now());
    await allowKlaviyoForms();
  };
  usePrefetch(allowWhenIdle, 5 * ONE_SECOND_IN_MS);
  const handleTouch = () => {
    idleAt.current = performance.now() + MAX_SCROLL_MS;
  };
  return { onTouchStart: handleTouch };
}

predictTabBarMetrics();

/** Home: the tabs with their bar, and the layer for views over them. */
export default function HomeRoot() {
  useShopPrefetch();
  const touchProps = useMarketingForms();
  // Home is covered while a modal is open.
  useReturnFocus(!useIsFocused());
  const isBarVisible = useBottomTabVisibility();
  const { safeAreaBottom, tabBarHeight } = useTabBarMetrics();
  return (
    <>
      <View {...touchProps} style={styles.tabs}>
        <BottomTabNavigator />
      </View>
      <View
        pointerEvents="box-none"
        // Overlaps the tab bar by one point, so that there is no gap between them.
        style={[StyleSheet.absoluteFill, { bottom: isBarVisible ? tabBarHeight - 1 : safeAreaBottom }]}
      >
        <PortalHost />
      </View>
      <DevMenu screens={devScreens} style={{ marginBottom: tabBarHeight }} />
    </>
  );
}

const styles = StyleSheet.create({ tabs: { flex: 1 } });
