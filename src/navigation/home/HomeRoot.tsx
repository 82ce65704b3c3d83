import { DevMenu } from '@framework/env';
import { PortalHost } from '@gorhom/portal';
import { StyleSheet, View } from 'react-native';
import { useTabBarMetrics } from '@/components/ui/tabBarMetrics/tabBarMetrics';
import { isAndroid } from '@/core/constants';
import { devScreens } from '@/core/devScreens/devScreens';
import { ModalProvider } from '@/navigation/modals/ModalProvider';
import {
  BottomTabVisibilityProvider,
  useBottomTabVisibility,
} from '@/navigation/tabBar/BottomTabVisibilityProvider';
import { foretellTabBarMetrics } from '@/navigation/tabBar/useTabBarMetricsUpdater';
import { BottomTabNavigator } from './BottomTabNavigator';
import { useShopAhead } from './useShopAhead';

foretellTabBarMetrics();

/** Home: the tabs with their bar, and the layer for modals over them. */
export function HomeRoot() {
  return (
    <BottomTabVisibilityProvider>
      <HomeRootContent />
    </BottomTabVisibilityProvider>
  );
}

export default HomeRoot;

function HomeRootContent() {
  useShopAhead();
  const isBarVisible = useBottomTabVisibility();
  const { safeAreaBottom, tabBarHeight } = useTabBarMetrics();
  const bottomBelowBar = isAndroid ? safeAreaBottom : 0;
  return (
    <ModalProvider>
      <BottomTabNavigator />
      <View
        pointerEvents="box-none"
        // Overlaps the tab bar by one point, so that no gap shows between the two.
        style={[StyleSheet.absoluteFill, { bottom: isBarVisible ? tabBarHeight - 1 : bottomBelowBar }]}
      >
        <PortalHost name="home-overlays" />
      </View>
      <DevMenu screens={devScreens} style={{ marginBottom: tabBarHeight }} />
    </ModalProvider>
  );
}
