import { DevMenu } from '@framework/env';
import { useReturnFocus } from '@platform/controls/returnFocus';
import { useIsFocused } from '@react-navigation/native';
import { useRef } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useTabBarMetrics } from '@/components/ui/tabBarMetrics/tabBarMetrics';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { devScreens } from '@/core/devScreens/devScreens';
import { delay } from '@/core/utilities/timing';
import { usePrefetch } from '@/core/utilities/usePrefetch';
import { ModalProvider } from '@/navigation/modals/ModalProvider';
import {
  BottomTabVisibilityProvider,
  useBottomTabVisibility,
} from '@/navigation/tabBar/BottomTabVisibilityProvider';
import { predictTabBarMetrics } from '@/navigation/tabBar/useTabBarMetricsUpdater';
import { getTabScreen } from '@/navigation/tabScreens';
import { allowKlaviyoForms } from '@/reports/marketing/marketing';
import { BottomTabNavigator } from './BottomTabNavigator';
import { PortalHost } from './Portal';

async function prefetchShop(): Promise<void> {
  await getTabScreen('ShopHome').component.prefetch();
  const { prefetchMenus } = await import('@/commerce/menus/shopCategories');
  await prefetchMenus();
}

/** Prepares the shop's first screen before its tab is pressed, which most shoppers do next. */
const useShopPrefetch = (): void => usePrefetch(prefetchShop, 2 * ONE_SECOND_IN_MS);

/** The maximum duration of momentum scrolling after a touch. */
const SCROLL_MS = 3 * ONE_SECOND_IN_MS;

/**
 * Allows marketing forms after Home has been idle, since a phone freezes briefly while it loads its browser for them.
 * Returns the props of the view that reports touches.
 */
function useForms(): ViewProps {
  const restsAt = useRef(0);
  const allowAtRest = async () => {
    while (performance.now() < restsAt.current) await delay(restsAt.current - performance.now());
    await allowKlaviyoForms();
  };
  usePrefetch(allowAtRest, 5 * ONE_SECOND_IN_MS);
  const noteTouch = () => {
    restsAt.current = performance.now() + SCROLL_MS;
  };
  return { onTouchStart: noteTouch };
}

predictTabBarMetrics();

/** Home: the tabs with their bar, and the layer for modals over them. */
export default function HomeRoot() {
  return (
    <BottomTabVisibilityProvider>
      <HomeRootContent />
    </BottomTabVisibilityProvider>
  );
}

function HomeRootContent() {
  useShopPrefetch();
  const touches = useForms();
  // Modals cover it.
  useReturnFocus(!useIsFocused());
  const isBarVisible = useBottomTabVisibility();
  const { safeAreaBottom, tabBarHeight } = useTabBarMetrics();
  return (
    <ModalProvider>
      <View {...touches} style={styles.tabs}>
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
    </ModalProvider>
  );
}

const styles = StyleSheet.create({ tabs: { flex: 1 } });
